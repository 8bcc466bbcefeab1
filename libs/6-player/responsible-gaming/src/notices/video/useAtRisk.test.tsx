/*
 * Plays three runs of the app against one sandbox operator to show that an owed report outlives a
 * failed attempt. Each run has its own query cache, while the device's storage carries over, so
 * what a later run knows of the debt comes from there. The operator's own record of the player
 * shows whether the report was accepted.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { authService, PamAuthAdapter } from '@varantis/core-auth';
import { hydratePersistedJurisdiction, jurisdiction$ } from '@varantis/core-jurisdiction';
import { createTestPlatform } from '../../../../../../sandbox/testPlatform';
import { useAtRisk } from './useAtRisk';

const ADA = 'ada@sandbox.test';

/**
 * Moves the fake clock, then lets real turns pass so that requests and storage settle. With 0 ms a
 * retry that waits on the clock doesn't fire.
 */
async function pass(ms = 0) {
  await act(() => jest.advanceTimersByTimeAsync(ms));
  await act(async () => {
    for (let turn = 0; turn < 20; turn += 1) await new Promise<void>((resolve) => setImmediate(resolve));
  });
}

it('owes New Jersey the report of a film that was watched until it is accepted, in the next run too', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const platform = createTestPlatform();
  const { world } = platform.operator;
  const ada = world.playerByUsername(ADA)!;
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  await hydratePersistedJurisdiction();
  await authService.init(new PamAuthAdapter());
  await act(async () => void (await authService.login({ username: ADA, password: 'Sandbox1!' })));
  // The hook sends reports for this state alone.
  act(() => jurisdiction$.jurisdictionCode.set('nj'));
  // A new client has no cached decision and no finished report query, so both are asked afresh.
  const start = () => {
    const client = new QueryClient();
    return renderHook(() => useAtRisk(), {
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    });
  };
  const reports = () => platform.sent('/at-risk-user').filter(({ method }) => method === 'POST').length;

  const down = platform.rule({ path: '/at-risk-user', method: 'POST', status: 503 });
  const first = start();
  await pass();
  expect(first.result.current.isDue).toBe(true);
  act(() => first.result.current.markViewed());
  await pass();
  // The one attempt was refused, so the player still counts as at risk.
  expect([reports(), ada.isAtRisk]).toEqual([1, true]);
  first.unmount();

  platform.operator.controls.remove(down);
  start();
  await pass();
  // Nothing was marked in this run: the stored debt alone sent the second report.
  expect([reports(), ada.isAtRisk]).toEqual([2, false]);
  start();
  await pass();
  // Acceptance removed the debt, so the third run sends nothing.
  expect(reports()).toBe(2);
});
