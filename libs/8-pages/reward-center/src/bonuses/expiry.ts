import { platformNow } from '@varantis/platform';

const UNITS = [
  [604_800, 'w'],
  [86_400, 'd'],
  [3_600, 'h'],
  [60, 'm'],
] as const;

const DAY_SECONDS = 86_400;

/** "3d left", and whether it is the last day. Nothing for a bonus without an end. */
export function timeLeft(expiresAt: string | undefined): { text: string; isLastDay: boolean } | undefined {
  const seconds = Math.floor((Date.parse(expiresAt ?? '') - platformNow()) / 1000);
  if (Number.isNaN(seconds)) return undefined;
  const unit = UNITS.find(([length]) => seconds >= length);
  const text = unit ? `${Math.floor(seconds / unit[0])}${unit[1]} left` : '<1m left';
  return { text, isLastDay: seconds < DAY_SECONDS };
}
