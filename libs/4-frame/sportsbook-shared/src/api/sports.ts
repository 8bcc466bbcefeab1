/*
 * Holds the sport ids, competition names and icon names that the rest of the sportsbook looks up.
 * `SPORT` starts from the live-score ids and adds further sports, and the lists of major sports
 * and of vertical scoreboards are built from it, so they follow a changed id. The icon tables are
 * keyed by literal strings instead, and have to be updated by hand. A lookup with a key that isn't
 * listed gives undefined, so callers need a fallback icon.
 */
import { SPORT as LIVE_SCORE_SPORT } from '@varantis/core-data-stream/sportsbook';

/** Mind the crossing: `FOOTBALL` is "americanfootball", and `SOCCER` is "football". */
export const SPORT = {
  ...LIVE_SCORE_SPORT,
  UFC: 'ufcmma',
  BOXING: 'boxing',
  GOLF: 'golf',
  RUGBY_LEAGUE: 'rugbyleague',
  RUGBY_UNION: 'rugbyunion',
  DARTS: 'darts',
  TABLE_TENNIS: 'tabletennis',
  BADMINTON: 'badminton',
  SNOOKER: 'snooker',
  HANDBALL: 'handball',
  CRICKET: 'cricket',
  AUTO: 'motorsport',
  OLYMPICS: 'olympics',
} as const;

/** Competition names as the feed writes them. */
export const COMPETITIONS = {
  BASKETBALL: { NBA: 'NBA', NCAAB: 'NCAA BASKETBALL', NCAAWB: "NCAA Women's Basketball" },
  FOOTBALL: { NFL: 'NFL', NCAAF: 'NCAAF' },
  BASEBALL: { MLB: 'MLB', SPRING_TRAINING: 'mlb - spring training', NCAAB: 'NCAA Baseball' },
  HOCKEY: { NHL: 'NHL', NCAAH: 'NCAA Ice Hockey' },
  LACROSSE: { NCAAL: 'NCAA Lacrosse' },
  SOCCER: {
    AFC: 'AFC',
    CAF: 'CAF',
    CONCACAF: 'CONCACAF',
    CONMEBOL: 'CONMEBOL',
    UEFA: 'UEFA',
    CLUB_INTERNATIONAL: 'CLUB INTERNATIONAL',
    INTERNATIONAL: 'INTERNATIONAL',
  },
} as const;

/**
 * These are identifiers for units, not labels: 'gamePoints' is in camel case and isn't fit to show
 * as it stands.
 */
export const SCORE_UNIT = { POINTS: 'points', GOALS: 'goals', RUNS: 'runs', GAME_PTS: 'gamePoints' } as const;

/**
 * Typed as plain strings, so that `includes` accepts an arbitrary sport id and not just these four
 * literals. `SPORT.FOOTBALL` stands for "americanfootball", so an event whose sport id is
 * "football", which is soccer, is not counted as major.
 */
export const majorSports: readonly string[] = [SPORT.BASEBALL, SPORT.BASKETBALL, SPORT.FOOTBALL, SPORT.HOCKEY];

/**
 * A set of plain strings, so `has` can be asked about an unknown sport id and simply answers
 * false.
 */
export const VERTICAL_SCOREBOARD_SPORTS: ReadonlySet<string> = new Set([
  SPORT.TENNIS,
  SPORT.TABLE_TENNIS,
  SPORT.BADMINTON,
]);

/** By the first words of a competition's name, in lower case. */
export const competitionIconMap: Readonly<Record<string, string>> = {
  mlb: 'brand_mlb',
  nhl: 'brand_nhl',
  nba: 'brand_nba',
  nfl: 'brand_nfl',
  'super bowl': 'brand_nfl',
  wnba: 'icon_sports_basketball_wnba',
};

/**
 * Keyed by the values of `SPORT`, not by its property names. The football crossing applies here
 * too: "americanfootball" gives the football icon and "football" the soccer one. Other names
 * differ as well, such as "motorsport", which gives the racing icon, so an icon name can't be
 * derived from the id.
 */
export const sportsIconMap: Readonly<Record<string, string>> = {
  ufcmma: 'icon_sports_mma',
  motorsport: 'icon_sports_racing',
  tabletennis: 'icon_sports_table_tennis',
  americanfootball: 'icon_sports_football',
  football: 'icon_sports_soccer',
  australianrules: 'icon_sports_aussie_rules',
  beachsoccer: 'icon_sports_beach_soccer',
  beachvolleyball: 'icon_sports_beach_volleyball',
  bowls: 'icon_sports_bowls',
  baseball: 'icon_sports_baseball',
  basketball: 'icon_sports_basketball',
  badminton: 'icon_sports_badminton',
  boxing: 'icon_sports_boxing',
  competitiveeating: 'icon_sports_competitive_eating',
  cricket: 'icon_sports_cricket',
  cycling: 'icon_sports_cycling',
  darts: 'icon_sports_darts',
  diving: 'icon_sports_diving',
  esports: 'icon_sports_egaming',
  fieldhockey: 'icon_sports_field_hockey',
  fishing: 'icon_sports_fishing',
  futsal: 'icon_sports_futsal',
  gaelicfootball: 'icon_sports_gaelic_football',
  gaelichurling: 'icon_sports_gaelic_hurling',
  golf: 'icon_sports_golf',
  greyhoundracing: 'icon_sports_greyhound',
  handball: 'icon_sports_handball',
  icehockey: 'icon_sports_hockey',
  horseracing: 'icon_sports_horse_racing',
  lacrosse: 'icon_sports_lacrosse',
  motorbikes: 'icon_sports_motorbike',
  netball: 'icon_sports_netball',
  olympics: 'icon_sports_olympics',
  poker: 'icon_sports_poker',
  politics: 'icon_sports_politics',
  pool: 'icon_sports_pool',
  rowing: 'icon_sports_rowing',
  rugbyleague: 'icon_sports_rugby_league',
  rugbyunion: 'icon_sports_rugby_union',
  snooker: 'icon_sports_snooker',
  softball: 'icon_sports_softball',
  squash: 'icon_sports_squash',
  swimming: 'icon_sports_swimming',
  tennis: 'icon_sports_tennis',
  volleyball: 'icon_sports_volleyball',
  waterpolo: 'icon_sports_water_polo',
  wintersports: 'icon_sports_winter_sports',
};
