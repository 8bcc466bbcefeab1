export interface MeasuringWindow {
  startedAt: number;
  hangs: number;
  longestHangMs: number;
  hitchMs: number;
}

/** The slowest screens in use; a faster one only shows fewer hitches than it has. */
const FRAME_MS = 1000 / 60;

export const createWindow = (startedAt: number): MeasuringWindow => ({
  startedAt,
  hangs: 0,
  longestHangMs: 0,
  hitchMs: 0,
});

/** A ping that comes late by more than the threshold means that nothing else ran either. */
export function recordPing(window: MeasuringWindow, lateByMs: number, thresholdMs: number): void {
  if (lateByMs <= thresholdMs) return;
  window.hangs += 1;
  window.longestHangMs = Math.max(window.longestHangMs, lateByMs);
}

/** Counts whole frames that were missed, so that the jitter of the clock adds up to nothing. */
export function recordFrame(window: MeasuringWindow, durationMs: number): void {
  const missed = Math.round(durationMs / FRAME_MS) - 1;
  if (missed > 0) window.hitchMs += missed * FRAME_MS;
}

/** The share of the window in which the picture stood still though it should have moved on. */
export function hitchRatio(window: MeasuringWindow, now: number): number {
  const length = now - window.startedAt;
  return length > 0 ? Math.min(1, Math.round((window.hitchMs / length) * 1000) / 1000) : 0;
}
