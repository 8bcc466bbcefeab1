/*
 * Drives the query and the mutation hook together over mocked gateway calls and the shared query
 * client. Each test signs a player in, waits for the first read, queues an edit and moves the fake
 * timers on until the save has run. The first test checks where a failed save is told, and the
 * second checks which record the edit is applied to.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { authState, AuthStatus } from '@varantis/core-auth';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, RequestFailedError } from '@varantis/core-networking';
import { unmadeChange$ } from '@varantis/responsible-gaming/outcomes';
import { queryClient } from '@varantis/sportsbook-shared';
import { createElement, type ReactNode } from 'react';
import { cascadeReducer } from './cascadeReducer';
import { useEmailPreferencesQuery, usePreferencesMutation } from './useEmailPreferences';

const record = { emailMarketingActivated: true, emailLoginActivated: true, hasOptedOutAllMarketing: false };
const wrapper = ({ children }: { children: ReactNode }) =>
  createElement(QueryClientProvider, { client: queryClient }, children);

it.each([
  ['on the page, which says it itself', false],
  ['wherever they are, once they have left the page', true],
])('a player hears that their choice was not saved: %s', async (_where, hasLeft) => {
  setCurrentJurisdiction('ms');
  authState.assign({ status: AuthStatus.AUTHENTICATED, playerId: '101' });
  unmadeChange$.set(null);
  // Each call needs a new Response, because a body can be read only once and both the page and the
  // first edit of a burst read the record.
  jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async () => new Response(JSON.stringify(record)));
  const patch = jest.spyOn(ApiGatewayClient, 'patch').mockRejectedValue(new RequestFailedError());
  // spyOn returns the spy that is already in place, so calls from the case before could otherwise
  // count towards the single call expected below.
  patch.mockClear();
  const page = renderHook(() => [useEmailPreferencesQuery(), usePreferencesMutation()] as const, { wrapper });
  await waitFor(() => expect(page.result.current[0].data).toEqual(record));

  act(() => page.result.current[1].enqueue((held) => ({ ...held, hasOptedOutAllMarketing: true })));
  // Unmounting flushes the queue at once and clears its timer, so the save is still sent only
  // once.
  if (hasLeft) page.unmount();
  // 1000 ms is well past the 500 ms batch window.
  await act(async () => void (await jest.advanceTimersByTimeAsync(1000)));
  expect(patch).toHaveBeenCalledTimes(1);
  if (hasLeft) {
    expect(unmadeChange$.peek()?.title).toBe('Your notification preferences may not be saved');
  } else {
    expect(unmadeChange$.peek()).toBeNull();
    expect(page.result.current[1].isError).toBe(true);
  }
});

it('consent that was withdrawn elsewhere stays withdrawn when another switch is tapped', async () => {
  setCurrentJurisdiction('ms');
  authState.assign({ status: AuthStatus.AUTHENTICATED, playerId: '101' });
  // Plays the server's record: get answers with it and patch merges into it, so the test can
  // change it behind the page.
  let held = record;
  jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async () => Response.json(held));
  jest.spyOn(ApiGatewayClient, 'patch').mockImplementation(async (_url, body) => {
    held = { ...held, ...(JSON.parse(String(body)) as typeof record) };
    return Response.json(held);
  });
  const page = renderHook(() => [useEmailPreferencesQuery(), usePreferencesMutation()] as const, { wrapper });
  await waitFor(() => expect(page.result.current[0].data).toEqual(record));
  // The cache still shows marketing as on. An edit applied to that copy would send
  // emailMarketingActivated true and undo the withdrawal.
  held = { ...record, emailMarketingActivated: false, hasOptedOutAllMarketing: true };
  act(() =>
    page.result.current[1].enqueue((shown) => cascadeReducer(shown, { type: 'TAP_ACCOUNT_ACCESS', next: false })),
  );
  await act(async () => void (await jest.advanceTimersByTimeAsync(1000)));
  expect(held).toEqual({ emailMarketingActivated: false, emailLoginActivated: false, hasOptedOutAllMarketing: true });
});
