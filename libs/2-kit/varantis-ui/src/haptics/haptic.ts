import { observable } from '@varantis/state';
import { deviceFeedback } from './deviceFeedback';
import type { HapticKind } from './types';

/** The one switch of all haptics of the kit. */
const hapticsEnabled$ = observable(true);

export function setHapticsEnabled(enabled: boolean): void {
  hapticsEnabled$.set(enabled);
}

/** Plays the feedback without waiting for the device; a device without it stays silent. */
export function haptic(kind: HapticKind = 'selection'): void {
  if (!hapticsEnabled$.peek()) return;
  const play = Object.hasOwn(deviceFeedback, kind) ? deviceFeedback[kind] : undefined;
  play?.().catch(() => undefined);
}

const haptics = { haptic, setHapticsEnabled };

export function useHaptics(): typeof haptics {
  return haptics;
}
