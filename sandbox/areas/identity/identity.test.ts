/*
 * Tests three rules of the identity service with requests to a test platform: who may see a
 * wallet, whose global ids may be synced or merged, and when codes are sent again. Each test gets
 * its platform, a session for one player and a frozen clock from start, so a wait passes only when
 * the test advances the clock.
 */
import { createTestPlatform } from '../../testPlatform';
import { refuseForeignTopic, refusePlayer } from '../push/playerTopics';
import { openSession } from './sessions';

function start() {
  const { operator, fetch } = createTestPlatform();
  const { world } = operator;
  world.clock.freeze();
  const tina = world.accountByUsername('tina@sandbox.test')!;
  const { token } = openSession(operator, tina);
  // Without a body, JSON.stringify returns undefined, so a GET is sent with none.
  const call = (path: string, body?: object, method = body ? 'POST' : 'GET') =>
    fetch(`http://localhost${path}`, { method, headers: { authorization: token }, body: JSON.stringify(body) });
  return { world, tina, token, call };
}

it('shows a wallet only under its own state and player id, by request and by push', async () => {
  const { world, tina, token, call } = start();
  const own = `bq-ms/${tina.playerId}`;
  // Each wrong name differs from the right one in one part: the state, or the kind of id.
  for (const name of [own, `bq-nj/${tina.playerId}`, `bq-ms/${tina.externalId}`, `bq-ms/${tina.player.globalId}`]) {
    const { ok } = await call(`/regions/us/locations/ms/brands/bq/pam/wallets/v2/${name}/balance`);
    const admitted = [ok, !refusePlayer(world, name, token), !refuseForeignTopic(`PAM/v3/${name}/Wallet`, own)];
    // The name is compared along with the results, so that a failure shows which one it was.
    expect([name, admitted]).toEqual([name, Array(3).fill(name === own)]);
  }
});

it('syncs and merges only the global ids of the same person, and lets a merge be repeated', async () => {
  const { world, tina, call } = start();
  const profile = '/pam/global-accounts/account/profile';
  // A player id is no global id, and the other id belongs to someone else.
  for (const id of [tina.playerId, world.playerByUsername('vera@sandbox.test')!.globalId]) {
    const sync = await call(`${profile}/sync`, { patch: { email: 'a@b.test' }, globalIds: [id] }, 'PATCH');
    const merge = await call(`${profile}/merge`, { globalIds: [id] });
    expect([sync.status, merge.status]).toEqual([400, 400]);
  }
  const globalIds = [tina.player.globalId, ...tina.player.identity!.matches!];
  const merge = async () => (await call(`${profile}/merge`, { globalIds })).status;
  // The first merge moves the ids from matches to merged; the second passes because they are
  // looked up there too.
  expect([await merge(), await merge()]).toEqual([200, 200]);
});

it('sends codes again when the wait that it named is over', async () => {
  const { world, call } = start();
  const ask = () => call('/pam/identity/v2/mfa/push', { mobileNumber: '6015550199' });
  // Five is the default limit, so the next request is the one that starts the wait.
  for (let code = 0; code < 5; code += 1) await ask();
  expect(await (await ask()).json()).toMatchObject({ RateLimitExceeded: { retryAfterSeconds: 300 } });
  world.clock.advance(299_000);
  // The refusal in between has not moved the end of the wait: 300 - 299 leaves 1 second.
  expect(await (await ask()).json()).toMatchObject({ RateLimitExceeded: { retryAfterSeconds: 1 } });
  world.clock.advance(1000);
  expect((await ask()).status).toBe(200);
});
