/*
 * Runs the bridge against the sandbox platform on a faked clock, and follows one player through a
 * single long sequence: a status that is unknown at first, a cool-off made and ended by hand, one
 * that runs out, and self-exclusions that are over or in force. Each step starts from the state
 * and the clock that the last one left, so steps can't be reordered freely.
 */
import { focusManager, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { authService, authState, PamAuthAdapter, pamDiffusionState } from '@varantis/core-auth';
import { coolOffState$ } from '@varantis/betslip-data/store';
import { hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';
import { areSafeguardsRunning } from '@varantis/platform';
import { useCoolOffConfig, useCreateCoolOff, useDeleteCoolOff } from '@varantis/responsible-gaming/coolOff';
import { queryClient } from '@varantis/sportsbook-shared';
import type { ReactNode } from 'react';
import { createTestPlatform } from '../../../../../sandbox/testPlatform';
import { CoolOffBridge } from './CoolOffBridge';

const answer = () =>
  act(async () => {
    // One reply may start the next request, hence many turns. The real setImmediate lets pending
    // promises run, and the faked clock moves 1 ms a turn, so each pass() takes 20 ms more than it
    // was asked for.
    for (let turn = 0; turn < 20; turn += 1) {
      await new Promise<void>((resolve) => setImmediate(resolve));
      await jest.advanceTimersByTimeAsync(1);
    }
  });

/** Lets the time pass, and the requests that it starts be answered. */
async function pass(ms = 0) {
  await act(() => jest.advanceTimersByTimeAsync(ms));
  await answer();
}

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>
    <CoolOffBridge />
    {children}
  </QueryClientProvider>
);

it('keeps the betslip closed until it is known, during a cool-off, and no longer', async () => {
  // These three stay real: with a faked setImmediate, the loop in answer() would wait for a
  // callback that nobody fires.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const platform = createTestPlatform();
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // React Query pauses interval refetching while the app is out of focus, and the later steps rely
  // on polls.
  focusManager.setFocused(true);
  await hydratePersistedJurisdiction();
  await authService.init(new PamAuthAdapter());
  // Only the first status request fails, so the player logs in with an unknown status and a later
  // try succeeds.
  platform.rule({ path: '/excluded-players/', status: 500, times: 1 });

  const { result } = renderHook(
    () => ({ config: useCoolOffConfig(), create: useCreateCoolOff(), end: useDeleteCoolOff() }),
    { wrapper },
  );
  await act(async () => void (await authService.login({ username: 'vera@sandbox.test', password: 'Sandbox1!' })));
  await pass();
  // Unknown is not the same as active: no cool-off is set, yet the missing safeguard holds bets
  // back.
  expect([areSafeguardsRunning(), coolOffState$.isActive.peek()]).toEqual([false, false]);
  await pass(5000);
  expect([areSafeguardsRunning(), coolOffState$.isActive.peek()]).toEqual([true, false]);

  // 28 lengths, from 3 at index 0 to 30 at index 27.
  expect(result.current.config.data).toEqual(Array.from({ length: 28 }, (_, index) => index + 3));
  await act(async () => result.current.create.mutate('P3D'));
  await pass();
  expect(coolOffState$.isActive.peek()).toBe(true);
  await act(async () => result.current.end.mutate());
  await pass();
  expect(coolOffState$.isActive.peek()).toBe(false);

  // Its end is no event: the record stays as it is, and the clock alone tells.
  platform.operator.world.accountByUsername('vera@sandbox.test')!.player.coolOffEndsAt = Date.now() + 150_000;
  // 60 of the 150 seconds are gone, so the cool-off still holds.
  await pass(60_000);
  expect(coolOffState$.isActive.peek()).toBe(true);
  // The platform's clock, for the phone's can be set forward.
  const date = new Date(Date.now() + 60_000).toUTCString();
  platform.rule({ path: '/excluded-players/', headers: { date }, times: 1 });
  // By the phone's clock the end is now long past. The header was worked out before the jump and
  // puts the platform at about 120 of the 150 seconds, so the cool-off must still hold.
  jest.setSystemTime(Date.now() + 3_600_000);
  await pass(60_000);
  expect(coolOffState$.isActive.peek()).toBe(true);
  // The third minute makes about 180 seconds, which is past the end.
  await pass(60_000);
  expect(coolOffState$.isActive.peek()).toBe(false);

  // One that is over locks nobody out; one that holds, made on another device, ends this session too.
  const vera = platform.operator.world.playerByUsername('vera@sandbox.test')!;
  // With the cool-off gone, only the exclusions below can make the state active.
  vera.coolOffEndsAt = undefined;
  const exclude = (endsAt?: number) =>
    (vera.exclusions = [{ type: 'temporary', period: 'P6M', createdAt: '2026-01-01T00:00:00Z', endsAt }]);
  exclude(Date.now() - 1000);
  await pass(60_000);
  expect([coolOffState$.isActive.peek(), authState.user.peek()?.id]).toEqual([false, expect.any(String)]);
  // 1e9 ms is more than eleven days ahead, so this exclusion is in force at the next poll.
  exclude(Date.now() + 1e9);
  await pass(60_000);
  expect([authState.user.peek(), pamDiffusionState.logoutReason.peek()]).toEqual([null, 'self-excluded']);
});
