/*
 * Gives players HTTP routes to take or turn down a trader's offer, and gives the sandbox routes to
 * steer the trader by hand. All of them work on one TraderDesk, which holds at most one open case
 * per account and tells the outcome over its sockets. Player routes find the account by session,
 * sandbox routes by username.
 */
import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { mayPlay } from '../../world/mayPlay';
import { sum } from '../../world/sports/dice';
import { placedBet } from '../betting/placement';
import { TraderDesk } from './TraderDesk';

const REFERRAL = '/regions/:country/locations/:code/brands/:brand/sb/bets/referral';

const Step = z.strictObject({
  username: z.string(),
  stakePerLineCents: z.int().positive().optional(),
  prices: z.record(z.string(), z.int()).optional(),
});

/**
 * Returns the exception rather than throwing it, so that each caller writes throw and TypeScript
 * knows the code after it isn't reached.
 */
const refused = (status: 400 | 401 | 404 | 409, message: string) =>
  new HTTPException(status, { res: Response.json({ errors: [{ message }] }, { status }) });

/** Looks at the bets that the book refers, and tells the players who wait for it. */
export const area: Area = {
  name: 'traders',
  routes(app, operator) {
    const { world } = operator;
    const desk = new TraderDesk(world);
    operator.on('world.reset', () => desk.reset());
    operator.onUpgrade(/\/be-push\/socket\.io\/?$/, (socket) => desk.connect(socket));

    const sessionRequired = (c: Context) => {
      const session = world.sessionOf(c.req.header('authorization'));
      // The token alone is not enough: the PlayerId header must name the same account by its
      // external id.
      if (!session || session.account.externalId !== c.req.header('PlayerId')) throw refused(401, 'Log in to bet');
      return session;
    };

    app.post(`${REFERRAL}/accept`, (c) => {
      const session = sessionRequired(c);
      // Has to come before acceptOffer, which closes the case even when the bet is refused. A
      // player stopped here keeps the offer until it expires.
      if (!mayPlay(world, session).isAllowed) throw refused(400, 'You can’t bet at the moment');
      const bets = desk.acceptOffer(session.account);
      // Either the case is not at the offer stage, or the bet was refused when it was placed; in
      // the second case the offer is gone.
      if (!bets) throw refused(409, 'This offer no longer stands');
      return c.json({
        bets: bets.map(placedBet),
        hasBetReferral: false,
        message: '',
        totalBetTax: sum(bets.map(({ taxCents }) => taxCents)),
      });
    });
    app.post(`${REFERRAL}/reject`, (c) => {
      // Without an open case this does nothing and still answers with success. No message goes to
      // the sockets, unlike the trader's own reject below.
      desk.close(sessionRequired(c).account);
      return c.json({});
    });

    // Each step takes the case over, which cancels what the trader would have done next by
    // themselves.
    const steps: Record<string, (account: Parameters<TraderDesk['review']>[0], step: z.output<typeof Step>) => void> = {
      review: (account) => desk.review(account),
      offer: (account, { stakePerLineCents, prices }) => desk.offer(account, { stakePerLineCents, prices }),
      accept: (account) => desk.accept(account),
      reject: (account) => desk.end(account, 'REJECTED'),
      // Ends the case as its timer would: an offer expires, while a bet still waiting or in review
      // times out.
      expire: (account) => desk.end(account, desk.caseOf(account)?.stage === 'OFFER' ? 'OFFER_EXPIRED' : 'TIMED_OUT'),
    };
    app.post('/sandbox/traders/:step', async (c) => {
      const step = steps[c.req.param('step')];
      const body = await checkedBody(c, Step);
      const account = world.accountByUsername(body.username);
      // The desk throws a plain error when there is no case, so this is checked first to give a
      // 404 instead.
      if (!step || !account || !desk.caseOf(account)) throw refused(404, 'No such step, or no bet with a trader');
      step(account, body);
      return c.body(null, 204);
    });
    // Only the sockets go; open cases and their timers run on, and a player who connects and
    // subscribes again is told the current stage.
    app.delete('/sandbox/traders/connections', (c) => c.json({ cut: desk.cutConnections() }));
  },
};
