const MINUTE_MS = 60_000;

/** The two largest units: "12d 4h", "3h 20m". Nothing once it is over. */
export function formatTimeLeft(endDate: string | null, now: number): string | undefined {
  const minutes = Math.ceil((Date.parse(endDate ?? '') - now) / MINUTE_MS);
  if (!(minutes > 0)) return undefined;
  const [days, hours] = [Math.floor(minutes / 1440), Math.floor((minutes % 1440) / 60)];
  if (days > 0) return `${days}d ${hours}h left`;
  return hours > 0 ? `${hours}h ${minutes % 60}m left` : `${minutes}m left`;
}
