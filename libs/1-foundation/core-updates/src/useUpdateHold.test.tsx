/*
 * Mounts two views that hold for one reason in the real UpdatesManager and lets them go one by
 * one.
 */
import { renderHook } from '@testing-library/react-native';
import { UpdateReadinessStatus } from './UpdateReadinessStatus';
import { UpdatesManager } from './UpdatesManager';
import { useUpdateHold } from './useUpdateHold';

it('holds until the last view with that reason lets go', async () => {
  const first = renderHook(({ active }: { active: boolean }) => useUpdateHold(active, 'betslip-in-progress'), {
    initialProps: { active: true },
  });
  const second = renderHook(() => useUpdateHold(true, 'betslip-in-progress'));
  // Two holds, one entry: the reason is a map key with a count of 2.
  expect(UpdatesManager.getReasonsToWait()).toEqual(['betslip-in-progress']);
  // The effect's cleanup lets go, which leaves a count of 1.
  first.rerender({ active: false });
  expect(UpdatesManager.getReasonsToWait()).toEqual(['betslip-in-progress']);
  second.unmount();
  expect(UpdatesManager.getReasonsToWait()).toEqual([]);
  expect(UpdateReadinessStatus[await UpdatesManager.applyUpdateIfAvailable()]).toBe('IDLE');
});
