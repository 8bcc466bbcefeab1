/*
 * Serves two free prediction games as web pages and tells the app the address of each. The address
 * is given only to a session with an account, while the page itself opens without one. A page is
 * built on each request from the sports catalogue: `picksOf` turns a match into its sides,
 * `gameOf` chooses the rounds and `gamePage` renders them.
 */
import type { Area } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import { signed } from '../../world/sports/prices';
import type { SportEvent } from '../../world/sports/SportEvent';
import type { World } from '../../world/world';
import { type FreeGame, gamePage, type Pick } from './gamePage';

const GROWTH = '/regions/:country/locations/:state/brands/:brand/gw/growth';

const WHEEL_FIELDS = 8;

const GAMES = {
  spin_to_win: {
    title: 'Spin to Win',
    about: 'Spin the wheel and get your pick of the day.',
    leagueIds: ['pro-basketball', 'pro-football', 'pro-hockey', 'pro-baseball'],
  },
  daily_swing: {
    title: 'Daily Swing',
    about: 'Call the winners of three matches.',
    leagueIds: ['pro-baseball'],
  },
} as const;

/**
 * Checks own keys only, so an inherited name such as "toString" doesn't count as a game.
 */
const isGame = (slug: string): slug is keyof typeof GAMES => Object.hasOwn(GAMES, slug);

/** Both sides of a match, at today's odds. */
function picksOf(event: SportEvent): Pick[] {
  const market = event.mainGroup.markets.find(({ kind }) => kind === 'winner');
  // An empty list isn't an error: `gameOf` drops such a match.
  if (!market) return [];
  return event
    .quote(market)
    .selections.filter(({ active, display }) => active && display)
    .map(({ selection, price }) => ({
      selectionId: selection.id,
      name: selection.name,
      match: event.name,
      odds: signed(price),
    }));
}

function gameOf(slug: keyof typeof GAMES, { catalogue }: World): FreeGame {
  // `words` keeps the title and the text about the game, which go into the result unchanged.
  const { leagueIds, ...words } = GAMES[slug];
  const events = catalogue
    .listed()
    .filter(
      ({ league, phase, isActive }) => phase === 'upcoming' && isActive && leagueIds.some((id) => id === league.id),
    );
  // A match with only one side on offer is dropped. The wheel depends on this, as it may take the
  // second side.
  const matches = events.map(picksOf).filter((picks) => picks.length > 1);
  // The wheel takes one side per match, in turn: the first side of match 0, the second of match 1,
  // the first of match 2. The other game offers both sides of three matches.
  const rounds =
    slug === 'spin_to_win'
      ? matches.slice(0, WHEEL_FIELDS).map((picks, index) => [picks[index % 2]!])
      : matches.slice(0, 3);
  // The link leads to the league of the first event, even if the rounds come from several leagues.
  const { sportId, id, name } = events[0]!.league;
  return { slug, ...words, rounds, more: { sport: sportId, competition_id: id, competition_name: name } };
}

/** The vendor of free prediction games: a site of its own, whose pages speak to the app. */
export const area: Area = {
  name: 'free-games',
  routes(app, { world }) {
    app.get(`${GROWTH}/v1/freeToPlay/url`, (c) => {
      const account = world.sessionOf(c.req.header('SessionId'))?.account;
      if (!account) return c.json({ message: 'no session' }, 401);
      const slug = c.req.query('slug_url') ?? '';
      if (!isGame(slug)) return c.json({ message: 'no such game' }, 404);
      return c.json({ url: `${siteUrl(c.req.url, 'free-games')}/play/${slug}` });
    });

    app.get('/sites/free-games/play/:slug', (c) => {
      const slug = c.req.param('slug');
      return isGame(slug) ? c.html(gamePage(gameOf(slug, world))) : c.notFound();
    });
  },
};
