/*
 * Adds the sandbox routes that list, start, score, end and remove events, steer their offers and
 * add competitions. Bodies and ids are checked before anything changes, so a refused request
 * leaves the world as it was. Changes go to the operator's world, which other areas given the same
 * operator also read.
 */
import type { Hono } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { isoTime, MINUTE_MS } from '../../world/clock';
import { eventIdOf } from '../../world/sports/fixtures';
import { americanPrice } from '../../world/sports/prices';

/**
 * Strict objects refuse unknown keys, so a misspelt field gives an error instead of being ignored.
 */
const Score = z.strictObject({ home: z.int().nonnegative(), away: z.int().nonnegative() });
/**
 * An empty object starts the event at this moment, zero minutes in.
 */
const Start = z.strictObject({ minutesIn: z.number().nonnegative().default(0) });
const End = z.strictObject({ score: Score.optional() });

const Steering = z.strictObject({
  active: z.boolean().optional(),
  display: z.boolean().optional(),
  line: z.number().optional(),
  american: z
    .int()
    .refine((odds) => Math.abs(odds) >= 100, 'American odds are 100 or more, to either side')
    .optional(),
});

const Competition = z.strictObject({
  events: z.int().min(1).max(5000),
  marketsEach: z.int().min(0).max(5000).default(0),
});

/**
 * Thrown, so that the helpers below can end a request from within; the exception carries the
 * finished JSON answer.
 */
const refusal = (status: 400 | 404, error: string) => new HTTPException(status, { res: Response.json({ error }) });

/** For tests and for steering by hand. */
export function switches(app: Hono, { world }: Operator): void {
  const eventOf = (id: string) => {
    const event = world.catalogue.find(id);
    if (!event) throw refusal(404, 'no such event');
    return event;
  };
  // Looks the event up again, so a route that calls this after a change answers with the new
  // state.
  const summary = (id: string) => {
    const event = eventOf(id);
    const { name, league, phase, startsAtMs } = event;
    return { id, name, competition: league.id, phase, startsAt: isoTime(startsAtMs), score: event.state().score };
  };
  const EVENT = '/sandbox/sportsbook/events/:id';

  app.get('/sandbox/sportsbook/events', (c) => c.json(world.catalogue.listed().map(({ id }) => summary(id))));
  app.post(`${EVENT}/start`, async (c) => {
    const { minutesIn } = await checkedBody(c, Start);
    eventOf(c.req.param('id')).start(minutesIn * MINUTE_MS);
    return c.json(summary(c.req.param('id')));
  });
  app.put(`${EVENT}/score`, async (c) => {
    eventOf(c.req.param('id')).setScore(await checkedBody(c, Score));
    return c.json(summary(c.req.param('id')));
  });
  app.post(`${EVENT}/end`, async (c) => {
    eventOf(c.req.param('id')).end((await checkedBody(c, End)).score);
    return c.json(summary(c.req.param('id')));
  });
  app.delete(EVENT, (c) => {
    eventOf(c.req.param('id')).remove();
    return c.body(null, 204);
  });

  const OFFER = '/sandbox/sportsbook/offers/:id';
  const offerOf = (id: string) => {
    const event = eventOf(eventIdOf(id));
    // "1007-spread-home" gives the market "spread" and is then compared as a whole with the
    // selections' ids; "1007" alone names just the event.
    const [, code, key] = id.split('-');
    const market = code === undefined ? undefined : event.market(code);
    const selection = market?.selections.find((one) => one.id === id);
    // Only a part that was given and not found is refused; a part left out stays undefined for the
    // caller to judge.
    if ((code !== undefined && !market) || (key !== undefined && !selection)) throw refusal(404, 'no such offer');
    return { event, market, selection };
  };
  app.put(OFFER, async (c) => {
    const { american, ...steering } = await checkedBody(c, Steering);
    const { event, market, selection } = offerOf(c.req.param('id'));
    if (american !== undefined && !selection) throw refusal(400, 'only a selection has a price');
    // Refuses a line for a selection, for a whole event and for a market without lineAt, such as a
    // moneyline.
    if (steering.line !== undefined && (selection || !market?.lineAt)) throw refusal(400, 'it has no line of its own');
    event.steer(c.req.param('id'), american === undefined ? steering : { ...steering, price: americanPrice(american) });
    return c.body(null, 204);
  });
  app.delete(OFFER, (c) => {
    // The lookup comes first, so an id that names no offer gives 404 here too.
    offerOf(c.req.param('id')).event.release(c.req.param('id'));
    return c.body(null, 204);
  });

  app.post('/sandbox/sportsbook/competitions', async (c) => {
    const { events, marketsEach } = await checkedBody(c, Competition);
    // The ids in the answer let the caller open the new pages straight away.
    const added = world.catalogue.addCompetition(events, marketsEach);
    const { id: competitionId, sportId } = added.league;
    return c.json({ sportId, competitionId, eventIds: added.events.map(({ id }) => id) });
  });
}
