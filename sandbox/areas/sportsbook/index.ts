/*
 * Registers the sportsbook's HTTP routes on the app, each under a prefix of country, location and
 * brand. The GET pages go through `page`, which builds a `Source` for the request from the shared
 * world, passes it with the merged parameters to a writer from a sibling module and answers with
 * JSON or a 404. Routes about one event go through `eventPart`, which looks the event up first.
 * The POST route checks search conversions and puts them in the operator's recorder. `switches`
 * adds its own routes at the end.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import type { SportEvent } from '../../world/sports/SportEvent';
import { homeGroup, homePage, homeQuickPicks, homeTab, quickLinks } from './home';
import {
  boostsPage,
  eventPage,
  isLive,
  livePage,
  ofSport,
  schedule,
  sportPage,
  sportsMenu,
  type Source,
} from './pages';
import { eventQuickPicks, hubPage, quickPicksAcross } from './quickPickPages';
import { Records, shownGroups } from './records';
import { search } from './search';
import { switches } from './switches';

/**
 * The names in this prefix reach the writers as well, and win over query parameters called
 * `country`, `code` or `brand`.
 */
const GATEWAY = '/regions/:country/locations/:code/brands/:brand';

/**
 * An empty array passes and adds no entries.
 */
const Conversions = z.array(
  z.object({
    type: z.enum(['addToCart', 'purchase', 'click']),
    name: z.string(),
    queryId: z.string(),
    objectIds: z.array(z.string()),
    positions: z.array(z.number()),
  }),
);

type Parameters = Record<string, string | undefined>;

/** The pages of the sportsbook and its search. Every state has the same catalogue. */
export const area: Area = {
  name: 'sportsbook',
  routes(app, operator) {
    const { world } = operator;
    /** A page that comes out as nothing is a 404. */
    const page = (path: string, write: (source: Source, parameters: Parameters, c: Context) => object | undefined) =>
      app.get(`${GATEWAY}/${path}`, (c) => {
        // Built anew for each request, around the origin that the request came in on.
        const records = new Records(new URL(c.req.url).origin);
        // Path parameters are spread last, so `/sports/tennis/schedule?sportId=golf` still means
        // tennis.
        const body = write(
          { catalogue: world.catalogue, records, nowMs: world.clock.now() },
          { ...c.req.query(), ...c.req.param() },
          c,
        );
        // Only a falsy body is a 404. An empty list is truthy and goes out as a normal page.
        return body ? c.json(body) : c.json({ errors: [{ message: 'Not found' }] }, 404);
      });
    // A path given here must contain `:eventId`, as the lookup takes it for granted. An unknown
    // event and a removed one both give a 404.
    const eventPart = (
      path: string,
      write: (source: Source, event: SportEvent, parameters: Parameters) => object | undefined,
    ) =>
      page(path, (source, parameters) => {
        const event = world.catalogue.find(parameters.eventId!);
        return event && !event.isRemoved ? write(source, event, parameters) : undefined;
      });
    const playerId = (c: Context) => c.req.header('PlayerId');

    page('sb/v4/home', (source, _, c) => homePage(source, playerId(c)));
    page('sb/v4/home/groups/:id', (source, { id, tab }) => homeGroup(source, id!, tab));
    page('sb/v5/home/tabs/:tab?', (source, { tab }, c) => homeTab(source, playerId(c), tab));
    page('sb/v5/home/tabs/:tab/quick-picks', (source, { tab }) => homeQuickPicks(source, tab));
    page('sb/v4/quick-links', (source, _, c) =>
      quickLinks(source, siteUrl(source.records.origin, 'help'), playerId(c)),
    );

    page('sb/v3/sports-menu', sportsMenu);
    // Wrapped in an object, so that a count of 0 is still a page.
    page('sb/v4/navigation-items/counts', ({ catalogue }) => ({ liveCount: catalogue.listed().filter(isLive).length }));
    page('sb/v4/live/tabs/:tab?', (source, { tab }) => livePage(source, tab));
    page('sb/v4/boosts/:filter?', (source, { filter }) => boostsPage(source, filter));
    page('sb/v4/parlay-hub/quick-picks', hubPage);

    // Must stay above the routes with `:sportId`. Hono tries routes in the order they were added,
    // and `homepage` would otherwise be taken for a sport.
    page('sb/v4/sports/homepage/quick-picks', (source) => homeQuickPicks(source));
    page('sb/v4/sports/:sportId/schedule', (source, { sportId, competitionId }) =>
      schedule(source, sportId!, competitionId),
    );
    // Two bases by two tab patterns make four routes for `sportPage`, and each base gets its quick
    // picks too.
    for (const path of ['sb/v4/sports/:sportId', 'sb/v4/sports/:sportId/competitions/:competitionId']) {
      for (const tabs of ['tabs/:tab?', 'tabs/:tab/:secondaryTab']) {
        page(`${path}/${tabs}`, (source, parameters) =>
          sportPage(source, { ...parameters, sportId: parameters.sportId! }),
        );
      }
      page(`${path}/quick-picks`, (source, { sportId, competitionId }) => {
        const events = source.catalogue.listed().filter(ofSport(sportId!));
        // Without a competition the league is compared with itself, which keeps the whole sport.
        const own = events.filter(({ league }) => (competitionId ?? league.id) === league.id);
        return quickPicksAcross(source, competitionId ?? sportId!, own);
      });
    }

    eventPart('sb/v4/events/:eventId', eventPage);
    eventPart('sb/v4/events/:eventId/market-groups/:key', ({ records }, event, { key }) =>
      records.listed(
        event,
        shownGroups(event, (group) => group.key === key),
        'titled',
      ),
    );
    // Without `numberOfBets` the limit is Infinity, which cuts nothing off.
    eventPart('sb/v3/events/:eventId/quick-picks', (source, event, { numberOfBets }) =>
      eventQuickPicks(source, event, Number(numberOfBets ?? Infinity)),
    );

    page('gw/search/v2/tabs/:tab?', (source, { query = '', tab }) => search(source, { query, tab }));
    page('gw/search/v2/context/:type/:id/tabs/:tab?', (source, { query = '', tab, type, id }) =>
      search(source, { query, tab, context: { type: type!, id: id! } }),
    );
    // One entry per conversion, stamped with the world's clock rather than the machine's.
    app.post(`${GATEWAY}/gw/search/v2/inject-events`, async (c) => {
      const conversions = await checkedBody(c, Conversions);
      operator.recorder.add(
        conversions.map((data) => ({ channel: 'search', name: data.name, data, at: world.clock.now() })),
      );
      return c.body(null, 204);
    });

    switches(app, operator);
  },
};
