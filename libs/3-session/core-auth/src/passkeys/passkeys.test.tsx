/*
 * Tests the passkey hooks through a fake identity API and a mocked device adapter, and the label,
 * error, account and byte helpers directly. Each test starts with a signed-in player, a fresh API
 * whose calls all succeed, and an empty list of analytics events. A test then overrides the one
 * answer it is about and checks what the caller, the analytics and the toast get to see.
 */
import { monitoring } from '@varantis/core-monitoring';
import { RequestFailedError } from '@varantis/core-networking';
import { act } from '@testing-library/react-native';
import { playerScope } from '@varantis/platform';
import { showToast } from '@varantis/ui/Toast';
import { registerAuthAnalytics, type AuthEvent } from '../facade/analytics';
import { PasskeyCredentialsResponseSchema } from '../identity/passkeySchemas';
import { renderWithApi } from '../mfa/testing/renderWithApi';
import { authState } from '../state/authState';
import { toBase64url, toBytes } from './base64url';
import { generatePasskeyLabel } from './generatePasskeyLabel';
import { hasPennsylvaniaAccount } from './hasPennsylvaniaAccount';
import { passkeyState } from './passkeyAdapter';
import { isPasskeyLimitError, passkeyErrorMessage } from './passkeyErrors';
import { useDeletePasskey, useRegisterPasskey } from './usePasskeyMutations';
import { toCreationOptions } from './webAuthnOptions';

/**
 * Resolves with a credential that has an id, which register insists on. The arrow in the mock
 * below calls it late, so a test can change its answer after the adapter has been built.
 */
const mockCreate = jest.fn(async (): Promise<object> => ({ id: 'credential' }));
jest.mock('./createPasskeyAdapter', () => ({
  createPasskeyAdapter: () => ({ isSupported: async () => true, create: () => mockCreate(), get: async () => ({}) }),
}));

jest.mock('@varantis/ui/Toast', () => ({ showToast: jest.fn() }));

const named = (name: string) => Object.assign(new Error(name), { name });
/**
 * Shaped like a refused request: a status as the message and the reason in the body.
 */
const refusal = (body: unknown) => Object.assign(new Error('HTTP 409'), { body });
const duplicate = refusal({ PasskeyDuplicateLabel: { message: 'Taken' } });
/**
 * The body is JSON text here and a record in the line above, so both forms are covered.
 */
const limit = refusal(JSON.stringify({ PasskeyLimitReached: { message: 'Too many' } }));

let events: AuthEvent[];
let api: Record<string, jest.Mock>;
beforeEach(() => {
  jest.mocked(showToast).mockClear();
  events = [];
  // The callback closes over the variable, not the array, and so follows each new list.
  registerAuthAnalytics({ logEvent: (event) => events.push(event) });
  api = {
    passkeyRegisterOptions: jest.fn(async () => ({ publicKey: {} })),
    passkeyRegisterComplete: jest.fn(async () => ({ credentialId: 'c', createdAt: '', label: '' })),
    deletePasskeyCredential: jest.fn(async () => undefined),
    getPasskeyCredentials: jest.fn(async () => []),
  };
  authState.assign({ sessionToken: 'token', playerId: '42' });
});
// The state is shared by the whole module, so the session is taken out again at the end.
afterAll(() => authState.assign({ sessionToken: null, playerId: null }));

test('a label that is taken is tried once more with the second', async () => {
  // Only the first attempt is refused; the second falls back to the default answer.
  api.passkeyRegisterComplete!.mockRejectedValueOnce(duplicate);
  const { result } = renderWithApi(useRegisterPasskey, api);
  await act(() => result.current.mutateAsync());
  const labels = api.passkeyRegisterComplete!.mock.calls.map(([, { label }]) => label as string);
  expect(labels).toHaveLength(2);
  // The labels come from the real clock, so only their lengths are compared: the seconds add three
  // characters, such as ":09".
  expect(labels[1]!.length).toBeGreaterThan(labels[0]!.length);
  expect(events).toEqual([{ name: 'passkey_added', parameters: {} }]);
});

// Columns: the expected event, the device's error, the platform's error, and the result monitoring
// should get, where null means that nothing is captured. The last row is a label that is refused
// on both attempts.
test.each<[string, unknown, unknown, string | null]>([
  ['passkey_add_cancelled', named('NotAllowedError'), null, null],
  ['passkey_add_cancelled', new Error('UserCancelled'), null, null],
  ['passkey_add_duplicate', named('InvalidStateError'), null, 'Failed-BusinessRules'],
  ['passkey_limit_reached', null, limit, 'Failed-BusinessRules'],
  ['passkey_add_failed', null, duplicate, 'Failure'],
])('%s is told once', async (name, onDevice, onPlatform, result) => {
  const captureError = jest.spyOn(monitoring, 'captureError');
  if (onDevice) mockCreate.mockRejectedValueOnce(onDevice);
  // Refuses every call, not just one, since the retry with the second in its label would otherwise
  // succeed.
  if (onPlatform) api.passkeyRegisterComplete!.mockRejectedValue(onPlatform);
  const hook = renderWithApi(useRegisterPasskey, api);
  // toBe asks for the very same object: the hook must hand on the error unwrapped, or callers
  // could no longer sort it.
  await act(() => expect(hook.result.current.mutateAsync()).rejects.toBe(onDevice ?? onPlatform));
  expect(events.map((event) => event.name)).toEqual([name]);
  expect(captureError.mock.calls.map(([, attributes]) => attributes.result)).toEqual(result ? [result] : []);
  // The flag must be cleared after a failed ceremony too.
  expect(passkeyState.ceremonyInProgress.peek()).toBe(false);
});

test('a passkey without a readable name or date is still there, and can be removed', () => {
  // A numeric date and a null label are replaced, not refused, since one odd entry must not cost
  // the player the whole list.
  const answer = { credentials: [{ credentialId: 'c', createdAt: 1_700_000_000_000, label: null }] };
  const { credentials } = PasskeyCredentialsResponseSchema.parse(answer);
  expect(credentials).toEqual([{ credentialId: 'c', createdAt: '', label: 'Passkey' }]);
});

test('a passkey whose removal got no answer counts as removed once the platform lists it no more', async () => {
  // Set before the hook renders, so that the waits between the checks run on the fake clock.
  jest.useFakeTimers();
  api.deletePasskeyCredential!.mockRejectedValue(new RequestFailedError());
  // The first look still finds the passkey; later ones get the default empty list, which proves
  // the removal.
  api.getPasskeyCredentials!.mockResolvedValueOnce([{ credentialId: 'c', createdAt: '', label: '' }]);
  const { result } = renderWithApi(useDeletePasskey, api);
  const removed = result.current.mutateAsync({ credentialId: 'c' });
  // Long enough for the checks to reach the empty list.
  await act(() => jest.advanceTimersByTimeAsync(3000));
  await expect(removed).resolves.toBeUndefined();
  expect(events.map(({ name }) => name)).toEqual(['passkey_removed']);
  jest.useRealTimers();
});

// Each row gives what happens after the page is left and how many toasts are then expected.
test.each([
  ['who has left the page reads that a passkey is still there', () => {}, 1],
  ['the next player reads nothing of it', () => playerScope.change(), 0],
])('%s', async (_who, leave, toasts) => {
  let refuse = (_error: Error) => {};
  // The promise runs its function at once, so refuse is the real reject before the hook starts.
  // The request stays open until the test calls it.
  api.deletePasskeyCredential!.mockReturnValue(new Promise((_resolve, reject) => (refuse = reject)));
  const { result, unmount } = renderWithApi(useDeletePasskey, api);
  const removed = result.current.mutateAsync({ credentialId: 'c' });
  // Lets the mutation get as far as the open request before the page goes away.
  await act(async () => {});
  // Must come before the refusal: a page that is still shown gets no toast.
  unmount();
  leave();
  refuse(new Error('refused'));
  await expect(removed).rejects.toThrow();
  expect(showToast).toHaveBeenCalledTimes(toasts);
});

test('without a session nothing is asked', async () => {
  authState.sessionToken.set(null);
  const { result } = renderWithApi(useDeletePasskey, api);
  await act(() =>
    expect(result.current.mutateAsync({ credentialId: 'c' })).rejects.toThrow('No session token available'),
  );
  // The token is read before the request is built, so the platform is never called.
  expect(api.deletePasskeyCredential).not.toHaveBeenCalled();
});

test('the wording of a failure is the platform’s, else the error’s, else the screen’s', () => {
  expect(isPasskeyLimitError(limit)).toBe(true);
  expect(passkeyErrorMessage(limit, 'x')).toBe('Too many');
  // "HTTP 409" is the error's own message, and it is withheld.
  expect(passkeyErrorMessage(refusal('no json'), 'x')).toBe('x');
  expect(passkeyErrorMessage(new Error('This device has no screen lock'), 'x')).toBe('This device has no screen lock');
  expect(passkeyErrorMessage(null, 'x')).toBe('x');
});

test('labels name the device and the time', () => {
  // Months count from zero, so 2 is March.
  const now = new Date(2025, 2, 5, 15, 7, 9);
  // Some runtimes put a narrow no-break space before PM; every kind of space is made a plain one.
  const label = (attempt: number) => generatePasskeyLabel(attempt, now).replace(/\s/g, ' ');
  expect(label(0)).toBe('Android device · Mar 5, 2025, 3:07 PM');
  expect(label(1)).toBe('Android device · Mar 5, 2025, 3:07:09 PM');
});

test('an account in Pennsylvania is known by the last part of its universe', () => {
  const user = (universe: string) => ({ multiverse: [{ universe, playerId: '1' }] });
  expect(hasPennsylvaniaAccount(user('bq-pa'))).toBe(true);
  // "pa" in front does not count: the last part here is "nj".
  expect(hasPennsylvaniaAccount(user('pa-nj'))).toBe(false);
  expect(hasPennsylvaniaAccount(null)).toBe(false);
});

test('the browser gets bytes, and nothing where the platform says null', () => {
  // These bytes give both characters in which base64url differs from base64, "-" and "_". Four
  // bytes make six characters, without padding.
  const bytes = Uint8Array.from([251, 255, 0, 62]);
  expect(toBase64url(bytes)).toBe('-_8APg');
  expect([...toBytes('-_8APg')]).toEqual([...bytes]);
  const options = toCreationOptions({
    rp: { name: 'Operator', id: null },
    user: { id: 'AQ', name: 'n', displayName: 'd' },
    challenge: '-_8APg',
    pubKeyCredParams: [{ type: 'public-key', alg: -7 }],
    timeout: null,
    excludeCredentials: [{ type: 'public-key', id: 'Ag', transports: null }],
    attestation: null,
  });
  expect(options).not.toHaveProperty('timeout');
  expect(options).not.toHaveProperty('attestation');
  expect(options.rp).toEqual({ name: 'Operator' });
  // "Ag" decodes to the single byte 2, and the null transports are gone from inside the array too.
  expect(options.excludeCredentials).toEqual([{ type: 'public-key', id: Uint8Array.from([2]) }]);
});
