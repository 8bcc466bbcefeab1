/*
 * Drives the hub through a fake socket that records the frames sent to it and lets a test speak as
 * the app. One test covers who may open a player session, the other what a late selector hears and
 * how pings fall silent.
 */
import { World } from '../../world/world';
import { refuseForeignTopic, refusePlayer } from './playerTopics';
import { PushHub } from './PushHub';

function connect(hub: PushHub, path = '/pam') {
  const told: Record<string, unknown>[] = [];
  const listeners: Record<string, (data?: unknown) => void> = {};
  const socket = {
    send: (data: string) => void told.push(JSON.parse(data)),
    close: () => listeners.close?.(),
    terminate: () => listeners.close?.(),
    on: (event: string, listener: (data?: unknown) => void) => void (listeners[event] = listener),
  };
  hub.accept(socket, path);
  return { told, say: (frame: unknown) => listeners.message!(JSON.stringify(frame)) };
}

const base64 = (text: string) => Buffer.from(text).toString('base64');

it('opens a player session for that player and a valid token only', () => {
  const world = new World();
  const [vera, nick] = world.players.flatMap((player) => world.accountsOf(player));
  world.sessions.set('s', { id: 's', token: 'good', player: vera!.player, account: vera!, startedAt: 0 });
  const hub = new PushHub({
    refuse: (_path, principal, token) => refusePlayer(world, principal, token),
    refuseTopic: refuseForeignTopic,
  });
  // Four openings must fail: a bad token, another player's id, an external id instead of the
  // player id, and no credentials at all.
  const answers = [
    { principal: `bq-ms/${vera!.playerId}`, credentials: base64('bad') },
    { principal: `bq-ms/${nick!.playerId}`, credentials: base64('good') },
    { principal: `bq-ms/${vera!.externalId}`, credentials: base64('good') },
    {},
    { principal: `bq-ms/${vera!.playerId}`, credentials: base64('good') },
  ].map((opening) => {
    const { told, say } = connect(hub);
    say({ type: 'open', ...opening });
    // Sent after a refusal too: an unopened session ignores it, so 'refused' stays the only
    // answer. The accepted session gets 'failed', since the topic is the other player's.
    say({ type: 'select', id: 1, topic: `PAM/v3/bq-ms/${nick!.playerId}/Wallet` });
    return told.map(({ type }) => type);
  });
  expect(answers).toEqual([['refused'], ['refused'], ['refused'], ['refused'], ['opened', 'failed']]);
});

it('keeps the last value for whoever selects later, and can fall silent', () => {
  const hub = new PushHub();
  const { told, say } = connect(hub, '/regions/us');
  hub.publish('a/b', 1);
  hub.publish('a/b', 2);
  say({ type: 'open' });
  say({ type: 'select', id: 1, topic: '?a/b' });
  hub.setPings(false);
  say({ type: 'ping', id: 2 });
  // Valid JSON, but a string and not an object, so the hub drops it without an answer.
  say('rubbish');
  expect(hub.publish('a/b', 3)).toBe(1);
  // Skips the 'opened' frame. Of the values 1 and 2 only the last was kept, and ping 2 has no
  // 'done'.
  expect(told.slice(1)).toEqual([
    { type: 'done', id: 1 },
    { type: 'value', topic: 'a/b', value: 2 },
    { type: 'value', topic: 'a/b', value: 3 },
  ]);
  expect(hub.list()).toMatchObject([{ selections: ['?a/b'], asked: { '?a/b': 1 } }]);
});
