/*
 * Lets a player ask for a win and loss statement of a year and then poll until it is ready. The
 * POST stores only the time of asking, under player and year; the GET works out the status from
 * that time and the world's clock, so no timer runs. The sums are taken afresh at each read, for
 * the report and the PDF alike. The sandbox route can turn a stored request into a failed one, and
 * a world reset forgets them all.
 */
import type { YearEndSummaryReportSchema } from '@varantis/my-account/yearEnd';
import type { Context, Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { isoTime, MINUTE_MS } from '../../world/clock';
import type { Account } from '../../world/player';
import { GLOBAL } from '../identity/paths';
import { yearEndStatement } from './papers';
import { totalsOf } from './playerTotals';

/** The texts promise 72 hours; nobody wants to wait for them here. */
const PREPARED_AFTER_MS = 2 * MINUTE_MS;

/**
 * No status is kept, as it follows from these two fields; `hasFailed` outweighs any time that has
 * passed.
 */
interface Request {
  requestedAt: number;
  hasFailed?: boolean;
}

const WIN_LOSS = `${GLOBAL}/win-loss/1/:universe/:playerId`;

export function yearEndRoutes(app: Hono, operator: Operator): void {
  const { world } = operator;
  const requests = new Map<string, Request>();
  operator.on('world.reset', () => requests.clear());

  const keyOf = (account: Account, year: number) => `${account.playerId}-${year}`;
  // The player in the path must be the one of the session. A mismatch gives undefined, just like a
  // missing session, so callers answer 401 to both.
  const ownAccount = (c: Context): Account | undefined => {
    const account = world.sessionOf(c.req.header('authorization'))?.account;
    return account?.playerId === c.req.param('playerId') ? account : undefined;
  };
  // `wonCents` changes its meaning here: it leaves as the net result. Stakes of 5000 and winnings
  // of 7000 give 2000, and a losing year gives a negative number.
  const totals = (account: Account, year: number) => {
    const sums = totalsOf(world, account, { from: `${year}-01-01`, to: `${year + 1}-01-01` });
    const { depositedCents, withdrawnCents, stakedCents, wonCents } = sums;
    return { depositedCents, withdrawnCents, wageredCents: stakedCents, wonCents: wonCents - stakedCents };
  };

  app.post(WIN_LOSS, async (c) => {
    const account = ownAccount(c);
    if (!account) return c.json({ message: 'no session' }, 401);
    const { year } = await checkedBody(c, z.strictObject({ year: z.int() }));
    // Asking again replaces the entry, which restarts the wait and also clears an earlier failure.
    requests.set(keyOf(account, year), { requestedAt: world.clock.now() });
    return c.json({ ok: true });
  });

  // The key is a year, or the id of a finished document.
  app.get(`${WIN_LOSS}/:key`, (c) => {
    const account = ownAccount(c);
    if (!account) return c.json({ message: 'no session' }, 401);
    const key = c.req.param('key');
    // Both "2024" and "statement-2024" give 2024. Any other key gives NaN, under which no request
    // can be stored, so it ends in the 404 below.
    const year = Number(/^(?:statement-)?(\d{4})$/.exec(key)?.[1]);
    const request = requests.get(keyOf(account, year));
    if (!request) return c.json({ message: 'not requested' }, 404);
    // Ready from exactly two minutes after asking, unless the request has failed.
    const isReady = !request.hasFailed && world.clock.now() - request.requestedAt >= PREPARED_AFTER_MS;
    const sums = totals(account, year);
    if (key.startsWith('statement-')) {
      if (!isReady) return c.json({ message: 'no such document' }, 404);
      return new Response(yearEndStatement(account, year, sums), { headers: { 'content-type': 'application/pdf' } });
    }
    return c.json({
      status: request.hasFailed ? 'errored' : isReady ? 'completed' : 'in_progress',
      requestedAt: isoTime(request.requestedAt),
      ...(isReady && {
        win_loss_id: `statement-${year}`,
        statement: {
          amount_deposited: sums.depositedCents,
          amount_withdrawn: sums.withdrawnCents,
          amount_wagered: sums.wageredCents,
          amount_won: sums.wonCents,
        },
      }),
    } satisfies z.input<typeof YearEndSummaryReportSchema>);
  });

  app.put('/sandbox/account/year-end', async (c) => {
    const { username, year } = await checkedBody(c, z.object({ username: z.string(), year: z.int() }));
    const account = world.accountByUsername(username);
    const request = account && requests.get(keyOf(account, year));
    if (!request) return c.json({ error: 'this player has not asked for a statement' }, 404);
    // This changes the object that the map holds, so it needs no second `set`.
    request.hasFailed = true;
    return c.json({ ok: true });
  });
}
