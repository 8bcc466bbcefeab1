/*
 * Serves an account's history over HTTP: payments and bets by page number, casino rounds by a time
 * cursor, and a single round as an HTML page. These routes find the account through the session in
 * the authorization header, take its rows from historyOf or casinoHistoryOf and narrow them by the
 * query or path. One more route, under /sandbox/, names a player in its body and gives them a
 * longer past.
 */
import type { CasinoTransactionsSchema } from '@varantis/my-account/history';
import type { Context, Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { findGame, type Motif } from '../../world/casino/games';
import { writeCents } from '../../world/money';
import { drawMotif } from '../casino/artwork';
import { REGION } from '../identity/paths';
import { casinoHistoryOf, historyOf } from './historyRows';

const HISTORY = `${REGION}/ui-gateway/transaction-history/api`;
const PastSchema = z.object({ username: z.string(), rows: z.int().min(1).max(20_000) });

export function historyRoutes(app: Hono, { world }: Operator): void {
  /** Both bounds belong to the range, and count in whole seconds: "2025-03-01T05:00:00". */
  function inRange(c: Context): (row: { transactionDateTime: string }) => boolean {
    // Nineteen characters reach to the seconds, so a fraction or zone after them plays no part and
    // the times compare as text. A missing from becomes '' and sets no lower bound, while a
    // missing to becomes '' and lets no row through.
    const secondsOf = (time = '') => time.slice(0, 19);
    const [from, to] = [secondsOf(c.req.query('from')), secondsOf(c.req.query('to'))];
    return ({ transactionDateTime }) => {
      const at = secondsOf(transactionDateTime);
      return at >= from && at <= to;
    };
  }

  const payments = (c: Context) => {
    const account = world.sessionOf(c.req.header('authorization'))?.account;
    // The session must belong to the very player and universe in the path; another player's id
    // gets the same 401 as no session.
    if (!account || account.playerId !== c.req.param('playerId') || account.universe !== c.req.param('universe'))
      return c.json({ message: 'no session' }, 401);
    const { page = '1', perPage = '1000', action } = c.req.query();
    // A comma-separated list of transaction types; without it, rows of every type stay.
    const types = action?.split(',');
    const rows = historyOf(world, account)
      .filter(inRange(c))
      .filter(({ transactionType }) => !types || types.includes(transactionType));
    // Pages count from 1: page 2 with 25 per page takes rows 25 to 49. A page past the end is an
    // empty list.
    return c.json(rows.slice((Number(page) - 1) * Number(perPage), Number(page) * Number(perPage)));
  };
  // Some callers end the path with a slash.
  app.get(`${HISTORY}/v0/:universe/player/:playerId`, payments);
  app.get(`${HISTORY}/v0/:universe/player/:playerId/`, payments);

  app.get(`${HISTORY}/v1/player/igaming`, (c) => {
    const account = world.sessionOf(c.req.header('authorization'))?.account;
    if (!account) return c.json({ message: 'no session' }, 401);
    const { pageSize = '25', transactionDateTime } = c.req.query();
    // The transactionDateTime query is the cursor: only rows strictly earlier than it follow.
    const rows = casinoHistoryOf(world, account)
      .filter(inRange(c))
      .filter((row) => !transactionDateTime || row.transactionDateTime < transactionDateTime);
    // With 60 rows left and a pageSize of 25, 25 go out and the time of the last becomes
    // paginationDateTime. Once everything fits, that is null, which ends the paging.
    const dataset = rows.slice(0, Number(pageSize));
    return c.json({
      dataset,
      paginationDateTime: rows.length > dataset.length ? (dataset.at(-1)?.transactionDateTime ?? null) : null,
    } satisfies z.input<typeof CasinoTransactionsSchema>);
  });

  app.get(`${REGION}/round-recall/api/:version/rounds/:route/:supplier/:playerId/:unit/:id`, (c) => {
    const account = world.sessionOf(c.req.header('authorization'))?.account;
    const { playerId, id } = c.req.param();
    // The id is a row's transactionId, with its "-bet" or "-win" ending, and is looked up among
    // the session account's own rows only.
    const entry = account && casinoHistoryOf(world, account).find(({ transactionId }) => transactionId === id);
    if (!entry || account.playerId !== playerId) return c.json({ message: 'no such round' }, 404);
    // The part before the first hyphen is the game's id; a game that isn't found gets the fruit
    // motif.
    const motif = findGame(id.split('-')[0]!)?.motif ?? 'fruit';
    // Casino amounts are hundredths of their cents, so they are scaled back and rounded: 4.35 *
    // 100 gives 434.99999999999994 in floating point. A win of zero reads "Paid", since only
    // negative amounts are bets.
    return c.html(
      roundPage(
        entry.description ?? id,
        `${entry.amount < 0 ? 'Bet' : 'Paid'} ${writeCents(Math.abs(Math.round(entry.amount * 100)), account)}`,
        motif,
      ),
    );
  });

  app.post('/sandbox/account/history', async (c) => {
    const { username, rows } = await checkedBody(c, PastSchema);
    const account = world.accountByUsername(username);
    if (!account) return c.json({ error: 'there is no such player' }, 404);
    world.payments.recallDeposits(account, rows);
    return c.json({ ok: true });
  });
}

/** As a studio would show it: its reels and what they paid. */
const roundPage = (title: string, outcome: string, motif: Motif) => `<!doctype html>
<title>${title}</title>
<style>
  body { margin: 0; font: 16px system-ui, sans-serif; color: #fff; background: #1d1336; text-align: center }
  h1 { font-size: 20px; padding-top: 24px } svg { width: 72px; height: 72px; margin: 24px 6px }
  p { color: #ffd76a; font-weight: 700 }
</style>
<h1>${title}</h1>${[motif, 'bell', motif].map((each) => drawMotif(each as Motif)).join('')}<p>${outcome}</p>`;
