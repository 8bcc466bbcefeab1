/*
 * Checks which player the live chat holds as logins, logouts and signature answers cross. The chat
 * is loaded once, with an auth state that the tests set and a provider whose `clearUser` is a
 * mock. Each signature request hangs until a test calls `answer`, so the test decides whether the
 * reply comes before or after the next change of player. `settle` lets pending promises run on
 * before the state is read.
 */
import type { AuthState } from '@varantis/core-auth';
import { resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import { loadLiveChat } from '../loadLiveChat';
import { sprinklrProvider } from '../service/sprinklrProvider';
import { liveChatState$ } from '../state/liveChatState';

const signatureOf = (name: string) => ({
  id: `global-${name}`,
  firstName: name,
  lastName: 'Sample',
  email: `${name}@sandbox.test`,
  phoneNo: '+16015550101',
  hash: `hash-${name}`,
  hashCreationTime: 1,
});

const auth$ = observable({ status: 'unauthenticated', user: null } as unknown as AuthState);
const clearUser = jest.fn();
/**
 * Belongs to the latest request alone: each call of `get` puts a new function here, so a test that
 * needs an older one must keep it.
 */
let answer: (body: object, status?: number) => Promise<void>;
let get: jest.SpyInstance;

/**
 * Ten turns let chains of several awaits finish; timers do not run in between.
 */
const settle = async () => {
  for (let turn = 0; turn < 10; turn += 1) await Promise.resolve();
};
/** As the auth library does it: the scope first, then the new state. */
function become(status: string, name?: string) {
  const user = name ? { globalId: `global-${name}` } : null;
  // The scope changes only when the id does, so setting the same player again resets nothing.
  if (auth$.user.globalId.peek() !== user?.globalId) playerScope.change();
  auth$.set({ status, user } as unknown as AuthState);
}
const identity = () => [liveChatState$.globalId.peek(), liveChatState$.signature.peek()?.hash ?? null];

loadLiveChat({ provider: { ...sprinklrProvider, clearUser }, authState$: auth$ });

beforeEach(() => {
  resetJurisdictionForTests();
  become('unauthenticated');
  get = jest.spyOn(ApiGatewayClient, 'get').mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = async (body, status = 200) => {
          resolve(Response.json(body, { status }));
          await settle();
        };
      }),
  );
});

it('asks for the signature of whoever logs in and keeps its seven fields', async () => {
  become('authenticated', 'vera');
  await settle();
  const [url, headers] = get.mock.calls[0] as [string, object];
  expect(url).toMatch(/[^/]\/pam\/global-accounts\/integrations\/sprinklr\/signature$/);
  expect(headers).toEqual({ 'X-Sprinklr-App-Id': expect.stringMatching(/^[0-9a-f]{24}_app_\d{7}$/) });
  // `balance` must not reach the state, while a null `hashCreationTime` is accepted and kept.
  await answer({ ...signatureOf('vera'), hashCreationTime: null, balance: 5 });
  expect(liveChatState$.signature.peek()).toEqual({ ...signatureOf('vera'), hashCreationTime: null });
  expect(liveChatState$.jurisdictionFullName.peek()).toBe('Mississippi');

  // Counts from zero, so that the one call below belongs to the logout.
  clearUser.mockClear();
  become('unauthenticated');
  expect(identity()).toEqual([null, null]);
  expect(clearUser).toHaveBeenCalledTimes(1);
});

it('never gives one player the identity of another', async () => {
  become('authenticated', 'vera');
  await settle();
  // Kept now, because the next login's request replaces `answer`.
  const late = answer;
  become('unauthenticated');
  become('authenticated', 'lisa');
  await settle();
  // The first player's reply comes while the second's request is still open. It must be dropped,
  // or the new id would stand beside a foreign hash.
  await late(signatureOf('vera'));
  expect(identity()).toEqual(['global-lisa', null]);
  await answer(signatureOf('lisa'));
  expect(identity()).toEqual(['global-lisa', 'hash-lisa']);

  // Straight from one to the other, with a request that fails.
  become('authenticated', 'nick');
  // Read before `settle`: the old hash has to go in the same step as the change of player, not
  // when the next answer comes.
  expect(identity()).toEqual(['global-nick', null]);
  await settle();
  await answer({ message: 'no' }, 500);
  expect(identity()).toEqual(['global-nick', null]);
});

it('leaves the player a guest without hash or jurisdiction', async () => {
  become('authenticated', 'vera');
  await settle();
  // JSON leaves out undefined, so the reply has no hash at all. The id stays, but no signature is
  // kept.
  await answer({ ...signatureOf('vera'), hash: undefined });
  expect(identity()).toEqual(['global-vera', null]);

  become('unauthenticated');
  setCurrentJurisdiction(null);
  // The first login of this test has called `get` already, and only calls made without a
  // jurisdiction may count below.
  get.mockClear();
  become('authenticated', 'vera');
  await settle();
  expect(get).not.toHaveBeenCalled();
  expect(identity()).toEqual(['global-vera', null]);
});
