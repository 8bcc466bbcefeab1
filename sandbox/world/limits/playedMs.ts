/** How long somebody was logged in since a moment. Two devices at once count once. */
export function playedMs(
  sessions: readonly { startedAt: number; endedAt?: number }[],
  since: number,
  now: number,
): number {
  let total = 0;
  let countedTo = since;
  for (const { startedAt, endedAt = now } of sessions.toSorted((one, other) => one.startedAt - other.startedAt)) {
    const from = Math.max(startedAt, countedTo);
    if (endedAt <= from) continue;
    total += endedAt - from;
    countedTo = endedAt;
  }
  return total;
}
