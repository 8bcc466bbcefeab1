/*
 * Keeps one flag on the device for the slider's tooltip. Only the exact text 'true' means
 * dismissed, so a missing entry or a failed read shows it again.
 */
import { createPersistentStorage } from '@varantis/storage';
import { quietly } from './preferenceStorage';

const KEY = 'tooltipDismissed';
const storage = createPersistentStorage('betslip_slider_');

export const isFlexSliderTooltipDismissed = async (): Promise<boolean> =>
  (await quietly(storage.get(KEY), undefined)) === 'true';
export const dismissFlexSliderTooltip = (): Promise<void> => quietly(storage.set(KEY, 'true'), undefined);
export const resetFlexSliderTooltip = (): Promise<void> => quietly(storage.remove(KEY), undefined);
