import { deviceFeedback } from './deviceFeedback';
import type { HapticKind } from './types';

/** Plays the feedback without waiting for the device; a device without it stays silent. */
export function haptic(kind: HapticKind = 'selection'): void {
  const play = Object.hasOwn(deviceFeedback, kind) ? deviceFeedback[kind] : undefined;
  play?.().catch(() => undefined);
}
