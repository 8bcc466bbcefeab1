/*
 * Answers a player's questions about bets that are already placed, and takes their cash-outs. The
 * player routes turn the session headers into an account, look up its bets in the world's book
 * and, for histories, draw them with `betCard`. The one state kept here is the map of shared bets:
 * `bet.shared` fills it, `world.reset` empties it, and the possible-bets route looks there before
 * it asks the book. Possible bets and the sandbox's own history route need no login.
 */
import type * as Wire from '@varantis/betslip-data/bets';
import type { Context } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import type { Bet } from '../../world/betting/Bet';
import { isoTime } from '../../world/clock';
import { mayPlay } from '../../world/mayPlay';
import type { Account } from '../../world/player';
import type { SharedBet } from '../share';
import { betCard } from '../betting/betCards';
import { possibleBets } from './possibleBets';

declare module '../../world/bus' {
  interface SandboxEvents {
    /** From now on their values are pushed. */
    'cashOut.registered': { betIds: string[] };
  }
}

const BASE = '/regions/:country/locations/:code/brands/:brand/sb';

const CashOut = z.object({ betId: z.string(), cashOutValue: z.int() });
const History = z.strictObject({ username: z.string(), settled: z.int().min(1).max(5000) });

/**
 * Keyed by the book's refusal reason. The same key in capitals becomes the error code, so
 * `settled` is sent as SETTLED, and renaming a key changes what the app receives.
 */
const REFUSALS = {
  settled: 'This bet has already been settled.',
  suspended: 'Cash out is suspended for this bet at the moment.',
  notOffered: 'This bet can’t be cashed out.',
};

const refusal = (message: string, code: string, newValue?: number) => ({
  errors: [{ message, code, details: newValue === undefined ? undefined : { newValue } }],
});

/** `placedBefore` is exclusive, so bets of one moment stay on one page. */
function settledPage(bets: Bet[], placedBefore: string | undefined, size: number): Bet[] {
  // Compares ISO strings as text, which orders them by time as long as both are written in the
  // same form.
  const older = bets.filter(({ placedAt }) => !placedBefore || isoTime(placedAt) < placedBefore);
  // Needs the newest bet first. With size 2 and bets placed at 50, 40, 40 and 30, `last` is the
  // first 40, so three bets are returned; a cut after two would lose the other 40, because the
  // next page asks for bets before 40. With fewer bets than the size, the list goes out whole.
  const last = older[size - 1];
  return last ? older.filter(({ placedAt }) => placedAt >= last.placedAt) : older;
}

/** What a player sees of their bets after placing them: history, cash-out, shared bets, rules. */
export const area: Area = {
  name: 'bets',
  routes(app, operator) {
    const { world } = operator;
    const shared = new Map<string, SharedBet>();
    operator.on('world.reset', () => shared.clear());
    operator.on('bet.shared', (bet) => void shared.set(bet.shortCode, bet));

    /** The account of the session, if the header names the same one. */
    const accountOf = (c: Context): Account | undefined => {
      const account = world.sessionOf(c.req.header('Authorization'))?.account;
      return account && account.externalId === c.req.header('PlayerId') ? account : undefined;
    };
    // Wraps a handler so that it runs only with an account; otherwise the answer is 401. The
    // `await` lets handlers return a plain object or a promise.
    const withAccount = (answer: (c: Context, account: Account) => Promise<object> | object) => async (c: Context) => {
      const account = accountOf(c);
      if (!account) return c.json({ errors: [{ message: 'Log in to see your bets' }] }, 401);
      return c.json(await answer(c, account));
    };
    const cards = (bets: Bet[]) => bets.map((bet) => betCard(bet, world, operator.origin()));
    // Bets from the accounts the world lists for the same player, newest first as `settledPage`
    // needs. `flatMap` makes a new array, so the sort leaves the book's order alone.
    const everywhere = (account: Account) =>
      world
        .accountsOf(account.player)
        .flatMap((one) => world.bets.betsOf(one))
        .sort((one, other) => other.placedAt - one.placedAt);
    // Whatever is not open counts as settled here, void and push included.
    const isOpen = ({ status }: Bet) => status === 'open';
    const pageSize = (c: Context) => Number(c.req.query('page_size') ?? 10);

    app.get(
      `${BASE}/v2/bets/history`,
      withAccount((c, account) => {
        const bets = world.bets.betsOf(account);
        if (c.req.query('status') === 'settled')
          return {
            bets: cards(
              settledPage(
                bets.filter((bet) => !isOpen(bet)),
                c.req.query('placed_before'),
                pageSize(c),
              ),
            ),
          };
        const page = Number(c.req.query('page_number') ?? 1);
        const wanted = c.req.query('status') === 'open' ? bets.filter(isOpen) : bets;
        // With 25 bets and a size of 10, page 2 holds bets 11 to 20, and 20 < 25 gives a `next`
        // for page 3; page 3 reaches 30 and gives none. The link keeps the other query parameters.
        const url = new URL(c.req.url);
        url.searchParams.set('page_number', String(page + 1));
        const hasMore = page * pageSize(c) < wanted.length;
        return {
          bets: cards(wanted.slice((page - 1) * pageSize(c), page * pageSize(c))),
          next: hasMore ? url.pathname + url.search : undefined,
        };
      }),
    );
    app.get(
      `${BASE}/v2/global/bets/settled/history`,
      withAccount((c, account) => {
        const settled = everywhere(account).filter((bet) => !isOpen(bet));
        return { bets: cards(settledPage(settled, c.req.query('placed_before'), pageSize(c))) };
      }),
    );
    app.get(
      `${BASE}/v2/global/stats`,
      withAccount((c, account) => {
        const eventId = c.req.query('eventId');
        const open = everywhere(account).filter(
          (bet) => isOpen(bet) && (!eventId || bet.legs.some(({ event }) => event.id === eventId)),
        );
        const referencesOf = (universe: string, isRetail: boolean) =>
          open
            .filter((bet) => bet.account.universe === universe && Boolean(bet.retailVenue) === isRetail)
            .map((bet) => ({ betId: bet.id, placedAt: isoTime(bet.placedAt) }));
        const universes = [...new Set(open.map((bet) => bet.account.universe))];
        return {
          universes: Object.fromEntries(
            universes.map((universe) => [
              universe,
              { sportsbookBets: referencesOf(universe, false), retailBets: referencesOf(universe, true) },
            ]),
          ),
        } satisfies z.input<typeof Wire.GlobalBetStatsAPIResponseSchema>;
      }),
    );
    app.post(
      `${BASE}/v2/global/bets/:status/history`,
      withAccount(async (c, account) => {
        const ids = await checkedBody(c, z.array(z.string()));
        // Ids that are not the player's own are left out without an error, and the answer is
        // ordered by time, not by the request.
        return { bets: cards(everywhere(account).filter(({ id }) => ids.includes(id))) };
      }),
    );

    app.post(`${BASE}/v2/bets/cashout-registration`, async (c) => {
      const account = accountOf(c);
      if (!account) return c.json(refusal('Log in to cash out', 'UNAUTHORIZED'), 401);
      const betIds = await checkedBody(c, z.array(z.string()));
      const own = new Set(world.bets.betsOf(account).map(({ id }) => id));
      operator.emit('cashOut.registered', { betIds: betIds.filter((id) => own.has(id)) });
      return c.json({ registered: betIds.length });
    });
    app.post(`${BASE}/bets/cashout`, async (c) => {
      const account = accountOf(c);
      const session = world.sessionOf(c.req.header('Authorization'));
      if (!account || !session) return c.json(refusal('Log in to cash out', 'UNAUTHORIZED'), 401);
      const { betId, cashOutValue } = await checkedBody(c, CashOut);
      // Looked up among the account's own bets, so another player's id gets the same 404 as an
      // unknown one.
      const bet = world.bets.betsOf(account).find(({ id }) => id === betId);
      if (!bet) return c.json(refusal('We don’t know this bet.', 'UNKNOWN_BET'), 404);
      if (!mayPlay(world, session).isAllowed)
        return c.json(refusal('We could not verify your location.', 'LOCATION'), 403);
      // Three outcomes: paid, with the cents paid; unpaid with cents, which is the value that now
      // applies and goes back in `newValue`; or no cents and a reason that picks the text in
      // `REFUSALS`.
      const outcome = world.bets.cashOut(bet, cashOutValue);
      c.header('correlation-id', c.req.header('correlation-id') ?? `cash-out-${bet.id}`);
      if (outcome.isPaid && outcome.cents !== undefined) {
        return c.json({ id: bet.id, payout: outcome.cents, settled: true });
      }
      if (outcome.cents !== undefined) {
        return c.json(refusal('The cash out value has changed.', 'VALUE_CHANGED', outcome.cents), 409);
      }
      return c.json(refusal(REFUSALS[outcome.refusal], outcome.refusal.toUpperCase()), 409);
    });

    app.get(`${BASE}/v2/possible-bets`, (c) => {
      const shortCode = c.req.query('shortCode') ?? '';
      // A shared bet wins over a bet in the book with that code. Only a link brings requested
      // lines; a bet from the book gives its selections alone.
      const link = shared.get(shortCode);
      const own = link ? undefined : world.bets.find(shortCode);
      const asked = c.req.query('selectionIds')?.split(',').filter(Boolean) ?? [];
      const known = link?.selectionIds ?? own?.legs.map(({ selection }) => selection.id) ?? [];
      return c.json(possibleBets(world, [...new Set([...asked, ...known])], link?.requestedLines));
    });

    app.post('/sandbox/bets/history', async (c) => {
      const { username, settled } = await checkedBody(c, History);
      const account = world.accountByUsername(username);
      if (!account) return c.json({ error: `There is no player "${username}"` }, 404);
      world.bets.recallPast(account, settled);
      // The count is of the account's whole list afterwards, not just of the number asked for.
      return c.json({ bets: world.bets.betsOf(account).length });
    });
  },
};
