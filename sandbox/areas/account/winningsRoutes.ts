/*
 * Answers a player's requests about reportable winnings: by day, summed over a range, as a full
 * list and as a PDF form. The prizes come from `prizesOf` at each request, so the one piece of
 * state held here is the set `unseen`. A settled bet that is reportable puts its account in that
 * set and may post a deduction to the ledger. The last-seen routes read the mark and clear it, and
 * the sandbox route sets it by username.
 */
import type {
  TrwByDateSchema,
  TrwLastSeenSchema,
  TrwRecordSchema,
  TrwSummarySchema,
} from '@varantis/my-account/winnings';
import type { Context, Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import type { Account } from '../../world/player';
import { REGION } from '../identity/paths';
import { w2gForm } from './papers';
import { isReported, type Prize, prizesOf, withheldCents } from './winnings';

const TRW = `${REGION}/tax-reportable-winnings`;
const pdf = (bytes: ArrayBuffer) => new Response(bytes, { headers: { 'content-type': 'application/pdf' } });

export function winningsRoutes(app: Hono, operator: Operator): void {
  const { world } = operator;
  /** Who has winnings that they were not told of. Those from before the world began are known. */
  const unseen = new Set<Account>();
  // The set holds the account objects themselves, so marks from the old world are dropped with it.
  operator.on('world.reset', () => unseen.clear());
  operator.on('bet.settled', (bet) => {
    if (!isReported(bet)) return;
    unseen.add(bet.account);
    const cents = withheldCents(bet);
    // Nothing withheld means no ledger entry at all. With 2400 withheld, the player's cash changes
    // by -2400.
    if (cents > 0)
      world.ledger.post(bet.account, {
        reference: `bet:${bet.id}:withheld`,
        kind: 'adjustment',
        cents: { cash: -cents },
      });
  });

  // Wraps a handler so that it runs only with the account of a live session; otherwise the answer
  // is a 401 and the handler never starts.
  const ofPlayer = (answer: (account: Account, c: Context) => Response) => (c: Context) => {
    const account = world.sessionOf(c.req.header('authorization'))?.account;
    return account ? answer(account, c) : c.json({ message: 'no session' }, 401);
  };

  app.get(
    `${TRW}/v2/trw`,
    ofPlayer((account, c) => {
      const ofDay = prizesOf(world, account).filter(({ date }) => date === c.req.query('on'));
      const trws = (wanted: Prize['product']) =>
        ofDay.filter(({ product }) => product === wanted).map(({ record }) => record);
      return c.json({
        sports: { trws: trws('sports') },
        igaming: { trws: trws('igaming') },
      } satisfies z.input<typeof TrwByDateSchema>);
    }),
  );

  app.get(
    `${TRW}/v2/trw/summary`,
    ofPlayer((account, c) => {
      // Both ends of the range count. The dates are compared as strings, which matches the order
      // of time only while they are written year first in a fixed width.
      const { from = '', to = '' } = c.req.query();
      const prizes = prizesOf(world, account).filter(({ date }) => date >= from && date <= to);
      // The set keeps the first appearance of each date, so days follow the order of the prizes.
      // Two prizes of 120000 and 150000 cents on one day give a count of 2 and 270000.
      const days = [...new Set(prizes.map(({ date }) => date))].map((date) => {
        const ofDay = prizes.filter((prize) => prize.date === date);
        return { date, count: ofDay.length, grossWinnings: ofDay.reduce((sum, { grossCents }) => sum + grossCents, 0) };
      });
      return c.json(days satisfies z.input<typeof TrwSummarySchema>);
    }),
  );

  app.get(
    `${TRW}/trw`,
    ofPlayer((account, c) =>
      c.json(prizesOf(world, account).map(({ record }) => record) satisfies z.input<typeof TrwRecordSchema>[]),
    ),
  );

  app.get(
    `${TRW}/trw/last-seen`,
    ofPlayer((account, c) => c.json({ hasNewTRW: unseen.has(account) } satisfies z.input<typeof TrwLastSeenSchema>)),
  );
  app.patch(
    `${TRW}/trw/last-seen`,
    ofPlayer((account, c) => {
      unseen.delete(account);
      return c.json({ ok: true });
    }),
  );

  app.get(
    `${TRW}/documents/w2g/:id`,
    ofPlayer((account, c) => {
      // The search covers only the player's own prizes, so the id of another player's form ends in
      // the 404.
      const prize = prizesOf(world, account).find(({ record }) => record.id === c.req.param('id'));
      return prize ? pdf(w2gForm(account, prize)) : c.json({ message: 'no such form' }, 404);
    }),
  );

  app.put('/sandbox/account/winnings', async (c) => {
    const { username, seen } = await checkedBody(c, z.object({ username: z.string(), seen: z.boolean() }));
    const account = world.accountByUsername(username);
    if (!account) return c.json({ error: 'there is no such player' }, 404);
    if (seen) unseen.delete(account);
    else unseen.add(account);
    return c.json({ ok: true });
  });
}
