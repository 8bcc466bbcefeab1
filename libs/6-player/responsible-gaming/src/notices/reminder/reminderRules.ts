const DAY_MS = 24 * 3_600_000;
/** So many whole days an acknowledgement counts. */
const RG_ACKNOWLEDGEMENT_PERIOD_DAYS = 28;

/** One in the future counts as recent; one that can't be read as none. */
export function isAcknowledgedRecently(acknowledgedAt: string | null | undefined, now: number): boolean {
  const days = Math.floor((now - Date.parse(acknowledgedAt ?? '')) / DAY_MS);
  return days <= RG_ACKNOWLEDGEMENT_PERIOD_DAYS;
}
