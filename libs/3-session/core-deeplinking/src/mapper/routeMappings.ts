import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { toQuery } from '../links/query';
import { SPORT_IDS } from '../registry/targets/sportIds';
import { supportWebviewConfig } from '../webView/supportWebviewConfig';
import type { RouteMapping } from './types';

const at = (target: string, ...paths: string[]): RouteMapping => ({
  match: (path) => paths.includes(path),
  target,
});

/** "<base>/<rest>" leads to the target, which gets the rest as the named parameter. */
function below(bases: string[], target: string, parameter: string, accepts = /^[^/]+$/): RouteMapping {
  const restOf = (path: string) => {
    const base = bases.find((each) => path.startsWith(`${each}/`));
    const rest = base === undefined ? '' : path.slice(base.length + 1);
    return accepts.test(rest) ? rest : '';
  };
  return {
    match: (path) => restOf(path) !== '',
    target,
    params: (path) => toQuery({ [parameter]: restOf(path) }),
  };
}

/** A leaderboard, or its results, at the address that it has on the web or in the other kind of app. */
function boardsBelow(bases: string, target: string): RouteMapping {
  const address = new RegExp(`^(?:(?:${bases})/)?leaderboard/([^/]+)(?:/(details|completed))?$`);
  return {
    match: (path) => address.test(path),
    target,
    params: (path) => {
      const [, slug = '', page = 'details'] = address.exec(path) ?? [];
      return toQuery({ slug, page });
    },
  };
}

/** Of a web address ("us/nj/casino/game/101") only what follows "casino" is left here. */
const casino: RouteMapping[] = [
  below(['casino/game', 'casino/games', 'game', 'games'], 'casino/game', 'gameId'),
  below(['casino/category', 'casino/collection', 'category', 'collection'], 'casino/category', 'id'),
  at('casino', 'lobby'),
];

/**
 * Old and web addresses, and where they lead now. A path that is itself a route or a registered
 * target needs no entry. Every target must have a route: an unknown one would be redirected for ever.
 */
const SHARED_ROUTE_MAPPINGS: readonly RouteMapping[] = [
  at('', 'home', 'index'),
  at('registration', 'register', 'signup', 'sign-up', 'join'),
  at('support/forgot-password', 'forgot-password', 'reset-password'),
  at('deposit', 'cashier', 'cashier/deposit', 'account/deposit'),
  at('account', 'my-account', 'settings'),
  {
    match: (path) => /^(?:account\/)?responsible-gaming(?:\/[^/]+)?$/.test(path),
    target: 'account',
    params: (path) => toQuery({ path: path.replace(/^account\//, '').replace('/', '.') }),
  },
  { match: (path) => path === 'support' || path === 'help', target: 'account', params: 'path=support' },
  // The recovery screens are routes below "support" too; only the help pages open in the page view.
  {
    match: (path) => supportWebviewConfig.allowlist.some((page) => path === `support/${page}`),
    target: 'web-view',
    params: (path) => toQuery({ page: path.slice('support/'.length) }),
  },
];

/** Names that the web gave to sports beside their ids. */
const SPORT_NAMES: Record<string, string[]> = {
  americanfootball: ['nfl', 'ncaaf', 'super-bowl'],
  baseball: ['mlb'],
  basketball: ['nba', 'ncaam'],
  football: ['soccer', 'epl'],
  icehockey: ['hockey', 'nhl'],
  motorsport: ['motorsports', 'nascar'],
  ufcmma: ['mma', 'ufc'],
};

const sports = SPORT_IDS.map((id): RouteMapping => {
  const names = [id, ...(SPORT_NAMES[id] ?? [])];
  return at(`sport/${id}`, ...names.flatMap((name) => [name, `sports/${name}`, `odds/${name}`]));
});

const SPORTSBOOK_ROUTE_MAPPINGS: readonly RouteMapping[] = [
  ...casino,
  ...sports,
  at('all-sports', 'sports', 'sport', 'allsports'),
  at('inplay', 'live', 'in-play', 'live-betting', 'inplay/all', 'odds/live'),
  at('(my-bets)', 'my-bets', 'mybets', 'bets'),
  at('boosts', 'boosts/all', 'odds-boosts'),
  at('promos', 'rewards', 'reward-center'),
  at('promos/promotions', 'promotions', 'rewards/promotions', 'reward-center/promotions'),
  at('promos/refer', 'raf', 'refer-a-friend', 'referral', 'rewards/refer', 'reward-center/refer'),
  // This app shows all leaderboards in its rewards tab, the casino's too.
  at('promos/leaderboards', 'rewards/leaderboards', 'reward-center/leaderboards', 'casino/leaderboards'),
  at('promos/leaderboard', 'rewards/leaderboard'),
  boardsBelow('rewards|casino', 'promos/leaderboard'),
];

/** What only a sportsbook's addresses begin with. */
const SPORTS =
  /^(?:all-?sports|bet-tracker|bets|betslip|boosts|in-?play|live|live-betting|my-?bets|odds|odds-boosts|quickpickshub|racebook|search|sports?)(?:\/|$)/;

const REWARD_PAGES = [
  'bonuses',
  'leaderboards',
  'learn',
  'promotions',
  'redeem',
  'refer',
  'tier-list',
  'welcome-offer',
];

/** In an app that is a casino alone. A sportsbook's link opens its home page. */
const CASINO_ROUTE_MAPPINGS: readonly RouteMapping[] = [
  ...casino,
  { match: (path) => SPORTS.test(path) || sports.some(({ match }) => match(path)), target: '' },
  at('', 'casino', 'casino/lobby'),
  at('rewards', 'promos', 'reward-center'),
  at('rewards/promotions', 'promotions'),
  at('rewards/refer', 'raf', 'refer-a-friend', 'referral'),
  at('rewards/leaderboards', 'casino/leaderboards', 'promos/leaderboard'),
  at('rewards/varantis-rewards', 'promos/varantis-rewards'),
  ...REWARD_PAGES.map((page) => at(`rewards/${page}`, `promos/${page}`, `reward-center/${page}`)),
  boardsBelow('rewards|promos', 'rewards/leaderboard'),
];

export const getRouteMappings = (): RouteMapping[] => [
  ...SHARED_ROUTE_MAPPINGS,
  ...(isCasinoOnly ? CASINO_ROUTE_MAPPINGS : SPORTSBOOK_ROUTE_MAPPINGS),
];
