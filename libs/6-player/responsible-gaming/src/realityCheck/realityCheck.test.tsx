/*
 * Runs the reminder hooks against a simulated operator with a fake clock, then checks the paging
 * of casino wagers on its own. The first test is one long story: the sessions, the query client
 * and the rendered hook carry over from step to step, so moving a step or changing a wait shifts
 * the boundaries that later steps expect. Network answers are replaced by rules on the platform,
 * and the second test mocks the client's GET directly.
 */
import { ApiGatewayClient } from '@varantis/core-networking';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { authService, PamAuthAdapter } from '@varantis/core-auth';
import { hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';
import type { ReactNode } from 'react';
import { createTestPlatform } from '../../../../../sandbox/testPlatform';
import { useRealityCheckDuration } from './useRealityCheckInterval';
import { fetchWagerTotal } from './realityCheckApi';
import { useRealityCheckNotification } from './useRealityCheckNotification';

const MINUTE_MS = 60_000;

/**
 * Moves the fake clock, then gives promise chains twenty turns of the real setImmediate to settle.
 * With that one faked as well, the loop would wait for ever.
 */
async function pass(ms: number) {
  await act(() => jest.advanceTimersByTimeAsync(ms));
  await act(async () => {
    for (let turn = 0; turn < 20; turn += 1) await new Promise<void>((resolve) => setImmediate(resolve));
  });
}

it('reminds at whole intervals of the session, and shows no player what another one has staked', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const platform = createTestPlatform();
  const { world } = platform.operator;
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  await hydratePersistedJurisdiction();
  await authService.init(new PamAuthAdapter());
  const logIn = (username: string) =>
    act(async () => void (await authService.login({ username, password: 'Sandbox1!' })));
  await logIn('vera@sandbox.test');
  // The hook is mounted 47 minutes into the session, so three intervals of 15 are already over and
  // the next boundary is at 60.
  await pass(47 * MINUTE_MS);

  const client = new QueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { result } = renderHook(() => useRealityCheckNotification(15), { wrapper });
  const body = [
    { transactionType: 'BetPlaced', amount: -2500 },
    { transactionType: 'betplaced', amount: '1000' },
    { transactionType: 'BetSettled', amount: 9000 },
  ];
  const rule = platform.rule({ path: '/transaction-history/', status: 200, body });
  // 47 + 12.9 is 59.9 minutes, just short of the boundary; the next 0.2 crosses it.
  await pass(12.9 * MINUTE_MS);
  expect(result.current.isOpen).toBe(false);
  await pass(0.2 * MINUTE_MS);
  // 2500 + 1000 cents make $35.00: the sign, the letter case and the text form of an amount don't
  // matter, and the settled bet is left out.
  expect(result.current).toMatchObject({ isOpen: true, amountWagered: '$35.00' });
  expect(platform.sent('/player/igaming')).toEqual([]);

  // Left open past the next boundary, it comes back at the one after its end.
  await pass(18 * MINUTE_MS);
  act(() => result.current.onClose());
  // The second close finds the notice shut already, so a single acknowledgement is expected below.
  act(() => result.current.onClose());
  // Now at about 89.1 minutes. The boundary at 75 went by while the notice was open, and the one
  // at 90 is still ahead.
  await pass(11 * MINUTE_MS);
  expect(result.current.isOpen).toBe(false);
  expect(platform.sent('/reality-check/v1/ack').map(({ body: sent }) => JSON.parse(sent))).toMatchObject([{ sId: '' }]);
  platform.operator.controls.remove(rule);
  platform.rule({ path: '/transaction-history/', status: 500 });
  await pass(2 * MINUTE_MS);
  expect(result.current).toMatchObject({ isOpen: true, amountWagered: '' });

  await act(() => authService.logout());
  expect(result.current.isOpen).toBe(false);
  await logIn('lisa@sandbox.test');
  await pass(16 * MINUTE_MS);
  expect(result.current).toMatchObject({ isOpen: true, amountWagered: '' });
  expect(world.sessions.size).toBe(1);

  // A player's own reminder is not lost for the session when it can't be read at its start.
  platform.rule({ path: '/reality-check/v1/interval/', status: 500, times: 2 });
  await act(() => authService.logout());
  await logIn('rory@sandbox.test');
  const own = renderHook(useRealityCheckDuration, { wrapper }).result;
  await pass(5000);
  expect(own.current.activeDuration).toBeNull();
  await pass(MINUTE_MS);
  expect(own.current.activeDuration).toBe(15);
});

// In the first case the second page has no further cursor, so 2 + 1 dollars give 300 cents. In the
// second it repeats the cursor it was asked with and is dropped, which leaves 200.
it.each([
  ['each page of an evening in the casino', '2026-01-01T20:00:00Z', null, 300],
  ['a page that is sent again only once', '2026-01-01T20:00:00Z', '2026-01-01T20:00:00Z', 200],
])('counts %s', async (_what, first, second, cents) => {
  const page = (amount: number, paginationDateTime: string | null) =>
    Response.json({ dataset: [{ transactionType: 'Bet', amount }], paginationDateTime });
  // The order of these answers matters: the sportsbook is read to the end before the first casino
  // page is asked for.
  jest
    .spyOn(ApiGatewayClient, 'get')
    .mockResolvedValueOnce(Response.json([]))
    .mockResolvedValueOnce(page(-2, first))
    .mockResolvedValueOnce(page(-1, second));
  expect(await fetchWagerTotal('nj', 'bq-nj', '7', 0)).toBe(cents);
});
