/*
 * Drives a referred bet from its placing to its end, over a fake socket and the area's HTTP
 * routes. `start` creates an operator, signs the player in, places the bet and only then opens the
 * socket. What the server sends gathers in `frames`, from which `told` parses the messages
 * addressed to the player. Tests move time on with `world.clock.advance`.
 */
import { BetReferralResponseSchema } from '@varantis/betslip-data/referral';
import { Hono } from 'hono';
import { createOperator, type UpgradeHandler } from '../../operator';
import { EVENTS, linesOf } from '../../world/sports/fixtures';
import { area } from '.';

const VICTOR = 'victor@sandbox.test';
const { home } = linesOf(EVENTS.in23Hours).moneyline;

/** A player who waits for the traders' word on a bet of $1,000. */
function start() {
  // Filled in when the area registers its socket route, so `area.routes` must run before the
  // handler is called below.
  let upgrade: UpgradeHandler | undefined;
  const operator = createOperator(
    { frozen: true },
    { origin: () => 'http://localhost', onUpgrade: (_, handler) => (upgrade = handler) },
  );
  const { world } = operator;
  const app = new Hono();
  area.routes(app, operator);
  const account = world.accountByUsername(VICTOR)!;
  const session = { id: 's', token: 'good', account, player: account.player, startedAt: 0 };
  world.sessions.set('s', session);
  world.locations.judge('s', 'sportsbook', 'ms', world.clock.now());

  // A selection id starts with the event id and the market's code, and these two joined by a dash
  // are the market id.
  const [eventId, code] = home.split('-');
  const leg = { eventId: eventId!, marketId: `${eventId}-${code}`, selectionId: home };
  world.bets.place(account, 'key', [{ kind: 'straight', code: 'SGL', legs: [leg], stakePerLineCents: 100_000 }]);

  // Holds sent frames in order, and the word 'closed' where the server hung up.
  const frames: string[] = [];
  let say = (_: string) => {};
  const on = (event: string, listener: (data: string) => void) => void (event === 'message' && (say = listener));
  upgrade!(
    { send: (frame: string) => frames.push(frame), close: () => frames.push('closed'), on } as never,
    {} as never,
  );
  const post = (path: string, body?: object, headers?: Record<string, string>) =>
    app.request(path, { method: 'POST', body: body && JSON.stringify(body), headers });
  return {
    world,
    account,
    frames,
    // Looks `say` up at call time, because the variable is replaced when the handler registers its
    // message listener.
    say: (frame: string) => say(frame),
    // In Socket.IO, "42" marks an event message: 4 for a message, 2 for an event.
    subscribe() {
      say('42["auth","good"]');
      say(`42["subscribe","${account.playerId}:RefBet"]`);
    },
    steer: (step: string, body: object = {}) => post(`/sandbox/traders/${step}`, { username: VICTOR, ...body }),
    // The routes know the player by `externalId`; a test passes another id to be turned away.
    answer: (answer: 'accept' | 'reject', playerId = account.externalId) =>
      post(`/regions/us/locations/ms/brands/vrn/sb/bets/referral/${answer}`, undefined, {
        authorization: 'Bearer good',
        PlayerId: playerId,
      }),
    /** As the app's schema reads them. */
    told: () =>
      frames
        .filter((frame) => frame.startsWith(`42["${account.playerId}:`))
        .map((frame) => BetReferralResponseSchema.parse(JSON.parse(frame.slice(2))[1])),
    cash: () => world.ledger.balanceCents(account).cash,
  };
}

it('tells only the player whose bet it is, and also one who comes late', () => {
  const { frames, say, subscribe, told } = start();
  // `splice(0)` also empties the list, so the next check sees new frames only. "0" opens the
  // connection and "40" confirms the namespace.
  expect(frames.splice(0)).toEqual([expect.stringMatching(/^0\{/), '40']);
  // A ping "2" is answered by a pong "3", while a bad token closes the socket.
  say('2');
  say('42["auth","bad"]');
  expect(frames.splice(0)).toEqual(['3', 'closed']);
  subscribe();
  expect(told()).toMatchObject([
    { header: { type: 'RECEIVED' }, body: { referredBetslip: { bets: [{ totalStake: 100_000 }] } } },
  ]);
});

it('places what the player accepted, once, and not for anybody else', async () => {
  const { steer, subscribe, told, answer, cash, world, account } = start();
  const before = cash();
  subscribe();
  // Nothing has been offered yet, so there is nothing to accept.
  expect((await answer('accept')).status).toBe(409);
  await steer('offer', { stakePerLineCents: 50_000, prices: { [home]: -200 } });
  expect(told().at(-1)).toMatchObject({
    header: { type: 'OFFER' },
    body: { referredBetslip: { offers: [{ totalStake: 50_000, legs: [{ price: { americanOdds: '-200' } }] }] } },
  });
  expect((await answer('accept', account.playerId)).status).toBe(401);
  expect((await answer('accept')).status).toBe(200);
  expect((await answer('accept')).status).toBe(409);
  // The offer's stake of $500 is taken, not the $1,000 first asked for, and the second accept
  // takes nothing.
  expect(cash()).toBe(before - 50_000);
  expect(world.bets.betsOf(account)).toHaveLength(1);
});

it.each([
  ['the trader has had enough time', 0, 'TIMED_OUT'],
  ['the player has', 1, 'OFFER_EXPIRED'],
])('ends without a bet once %s', async (_, offers, type) => {
  const { steer, subscribe, told, answer, world, account } = start();
  subscribe();
  await steer(offers ? 'offer' : 'review');
  // 100 seconds outlast both the trader's wait and the player's.
  world.clock.advance(100_000);
  expect(told().at(-1)!.header).toMatchObject({ type });
  expect((await answer('accept')).status).toBe(409);
  expect(world.bets.betsOf(account)).toEqual([]);
});

it('decides by itself when nobody steers it', () => {
  const { subscribe, told, world } = start();
  subscribe();
  world.clock.advance(10_000);
  // The first message, sent on subscribing, is skipped. The decision may be any of three, so the
  // test only checks that it is one of them.
  const [, review, decision] = told().map(({ header }) => header!.type);
  expect(review).toBe('IN_REVIEW');
  expect(['ACCEPTED', 'OFFER', 'REJECTED']).toContain(decision);
});
