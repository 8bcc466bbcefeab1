import type { Sandbox } from '../../sandbox/server';
import type { BOOSTS } from '../../sandbox/world/bonuses/Bonuses';
import { VERA } from './player';
import { steer } from './steer';

/** Has bonus bets of $10 and $25, both boosts and 5,000 reward credits. */
export const BONNIE = 'bonnie@sandbox.test';
/** Has $25,000. From $1,000 on a bet goes to a trader. */
export const VICTOR = 'victor@sandbox.test';

/** The one path of placements, which others begin with. */
const PLACEMENTS = '/v2/bets$/';
const QUOTES = '/v2/bets/details';

/** The book of a test's sandbox. Prices and results are `sportsbookOf`'s. */
export function bettingOf(sandbox: Sandbox) {
  const { world, controls, requests } = sandbox.operator;
  const accountOf = (username: string) => {
    const account = world.accountByUsername(username);
    if (!account) throw new Error(`There is no player ${username}`);
    return account;
  };
  const bodies = (end: string) =>
    requests.list(end).flatMap(({ path, body }) => (path.endsWith(end) ? (JSON.parse(body) as unknown) : []));
  return {
    /** The newest first. */
    bets: (username = VERA) => world.bets.betsOf(accountOf(username)),
    /** Places a straight bet past the app, which learns of it with its next request. */
    placeStraight(selectionId: string, cents: number, username = VERA) {
      const [eventId = '', code] = selectionId.split('-');
      const leg = { eventId, marketId: `${eventId}-${code}`, selectionId };
      const wanted = { kind: 'straight', code: 'SGL', stakePerLineCents: cents, legs: [leg] } as const;
      return world.bets.place(accountOf(username), `${selectionId} ${cents}`, [{ ...wanted, legs: [leg] }]).bets![0]!;
    },
    balanceCents: (username = VERA) => world.ledger.balanceCents(accountOf(username)),
    /** What the app sent, oldest first. */
    quotesSent: () => bodies(QUOTES),
    placementsSent: () => bodies('/v2/bets'),

    /** The offer changes between the player's press and the book's look at the bet. */
    changeBeforePlacement: (id: string, change: { american?: number; line?: number; active?: boolean }) =>
      steer(sandbox, 'POST', 'betting/before-placement', { id, ...change }),
    /** Holds quotes until the rule that it returns is removed from the operator's controls. */
    holdQuotes: () => controls.add({ path: QUOTES, hold: true }),
    delayNextQuote: (delayMs: number) => controls.add({ path: QUOTES, times: 1, delayMs }),
    refuseNextQuote: (message: string) =>
      controls.add({ path: QUOTES, times: 1, status: 400, body: { errors: [{ message }] } }),
    garbleNextQuote: () => controls.add({ path: QUOTES, times: 1, status: 200, body: { singles: null } }),
    refuseNextPlacement: (code: string, message?: string) =>
      controls.add({ path: PLACEMENTS, times: 1, status: 400, body: { errors: [{ code, message }] } }),
    /** The bet is placed, but the app can't know. */
    loseNextReceipt: () => controls.add({ path: PLACEMENTS, times: 1, dropResponse: true }),

    referNext: () => void (world.bets.refersNext = true),
    /** On each bet, beside its stake. The app shows it with the flag "ff_enableBetTax". */
    taxBets: (cents: number) => void (world.bets.wagerTaxCents = cents),
    grantFreeBet: (cents: number, username = VERA) => world.bonuses.grantFreeBet(accountOf(username), cents),
    grantBoost: (kind: keyof typeof BOOSTS, username = VERA) => world.bonuses.grantBoost(accountOf(username), kind),
    grantCredits: (credits: number, username = VERA) => world.bonuses.grantCredits(accountOf(username), credits),
  };
}
