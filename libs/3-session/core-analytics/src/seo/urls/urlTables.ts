/**
 * Holds the limits, lists and redirects on which the address rules rest. Entries are compared as
 * exact text with paths whose trailing slashes are gone, so they are written in lower case and
 * without one, except the home page.
 */
export const MAX_URL_DEPTH = 3;
export const MAX_URL_LENGTH = 75;

/** Query keys that an address in a search result never carries. */
export const STRIPPED_QUERY_PARAMS: readonly string[] = ['id', 'tab'];

/**
 * These are indexable and in the sitemap. They also never count as sport hubs, which keeps
 * "/promotions" from being refused as an unknown sport.
 */
export const VALID_FEATURE_PATHS: readonly string[] = [
  '/',
  '/select-state',
  '/inplay/all',
  '/promotions',
  '/boosts/all',
  '/firebets',
  '/quickpickshub',
  '/rewards',
  '/allsports',
];

/** First segments that are never sport hubs. */
export const RESERVED_TOP_LEVEL_ROUTES: readonly string[] = [
  'all-sports',
  'promos',
  'casino',
  'search',
  'boosts',
  'deposit',
  'withdraw',
  'login',
  'logout',
  'register',
  'registration',
  'account',
  'settings',
  'offline-settings',
  'betslip',
];

/**
 * An id added here makes "/<id>" indexable, puts it into the sitemap and stops resolveUrlAction
 * from answering "not-found" for it.
 */
export const VALID_SPORTS: readonly string[] = [
  'americanfootball',
  'football',
  'basketball',
  'baseball',
  'icehockey',
  'soccer',
  'mma',
  'ufcmma',
  'boxing',
  'tennis',
  'golf',
  'motorsport',
  'rugbyleague',
  'rugbyunion',
  'cricket',
  'darts',
  'tabletennis',
  'snooker',
  'handball',
  'olympics',
];

/**
 * Keys are looked up in lower case, without query or trailing slash. A target is returned without
 * a second lookup, so it has to be the final path.
 */
export const REDIRECT_MAP: Readonly<Record<string, string>> = {
  '/odds/nfl': '/americanfootball',
  '/odds/ncaaf': '/americanfootball',
  '/odds/nba': '/basketball',
  '/odds/ncaam': '/basketball',
  '/odds/mlb': '/baseball',
  '/odds/nhl': '/icehockey',
  '/odds/soccer': '/football',
  '/odds/epl': '/football',
  '/odds/golf': '/golf',
  '/odds/tennis': '/tennis',
  '/odds/ufcmma': '/ufcmma',
  '/odds/nascar': '/motorsport',
  '/odds/live': '/inplay/all',
  '/odds/super-bowl': '/americanfootball',
  '/motorsports': '/motorsport',
  '/hockey': '/icehockey',
};
