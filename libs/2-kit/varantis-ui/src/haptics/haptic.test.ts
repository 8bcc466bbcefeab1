/*
 * Checks which feedback reaches the device, with `expo-haptics` replaced by functions that note
 * each call in a shared list. The switch is module state, so it is turned on again before each
 * case.
 */
import { renderHook } from '@testing-library/react-native';
import { haptic, setHapticsEnabled, useHaptics } from './haptic';

const played: string[] = [];
jest.mock('expo-haptics', () => ({
  ImpactFeedbackStyle: { Light: 'light', Medium: 'medium', Heavy: 'heavy' },
  NotificationFeedbackType: { Success: 'success', Warning: 'warning', Error: 'error' },
  selectionAsync: async () => void played.push('selection'),
  impactAsync: async (style: string) => void played.push(`impact ${style}`),
  notificationAsync: (type: string) => {
    played.push(`notification ${type}`);
    // The call is noted before it fails, so the case shows both that it was played and that the
    // rejection is swallowed.
    return Promise.reject(new Error('no vibrator'));
  },
}));

beforeEach(() => {
  played.length = 0;
  setHapticsEnabled(true);
});

it('plays the feedback of each kind, selection by default, and survives a device that refuses', async () => {
  haptic();
  haptic('light');
  haptic('error');
  // Inherited by every object, so it must not be mistaken for a kind and called.
  haptic('toString' as never);
  await Promise.resolve();
  expect(played).toEqual(['selection', 'impact light', 'notification error']);
});

it('is silent while switched off', () => {
  const { result: haptics } = renderHook(useHaptics);
  haptics.current.setHapticsEnabled(false);
  haptic('heavy');
  haptics.current.setHapticsEnabled(true);
  haptics.current.haptic('heavy');
  expect(played).toEqual(['impact heavy']);
});
