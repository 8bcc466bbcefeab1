/*
 * Supplies the sports, competitions, competition types and a few teams that the look-ups answer
 * from while no loaded map is present. The tables are built once, on import, from compact tuples.
 * Teams pass through indexTeams, which gives them the short keys and look-up keys that getTeamInfo
 * expects. Competitions come from joining the sport tuples with the competition type tuples on the
 * sport id, so an id has to be spelt alike in both.
 */
import { indexTeams, type TeamMetadata, type TeamsMap } from './teamRecords';

export interface SportInfo {
  name: string;
  alternateNames?: string[];
}

export interface CompetitionInfo {
  name: string;
  abbreviation: string;
  sport?: string;
  alternateNames?: string[];
  metadata?: TeamMetadata & { images?: { associations?: { name?: string }[] } };
}

/**
 * `name` keeps its mixed case, since getCompetitionTypeInfo looks the key up as it is given.
 */
export interface CompetitionTypeInfo {
  name: string;
  sport?: string;
  /** The name that display rules go by. */
  competition?: string;
}

/**
 * Takes the nested form of TeamMetadata, so readers reach a built-in colour by the same path as a
 * loaded one: `colors.primary.value`.
 */
const colors = (primary: string, secondary: string) => ({
  primary: { type: 'color', value: primary },
  secondary: { type: 'color', value: secondary },
});

/**
 * City, nickname, abbreviation, primary colour, secondary colour, emblem. The first row can be
 * found as "denver altitude", "den altitude" and "wnba-den", and its image is named
 * "emblem_peaks". `as const` keeps the rows as tuples, so that the destructuring below is typed by
 * position.
 */
const WOMENS_BASKETBALL = [
  ['Denver', 'Altitude', 'DEN', '#14284B', '#F4B728', 'peaks'],
  ['Miami', 'Riptide', 'MIA', '#0B7A83', '#F07CAE', 'waves'],
  ['Boston', 'Torches', 'BOS', '#14503A', '#F4B728', 'torch'],
  ['Houston', 'Orbit', 'HOU', '#CE2333', '#FFFFFF', 'rocket'],
  ['Detroit', 'Drive', 'DET', '#1D4FB8', '#C3CAD2', 'cog'],
  ['Charlotte', 'Crowns', 'CHA', '#51308F', '#6FDDB8', 'crown'],
  ['Cleveland', 'Current', 'CLE', '#17191D', '#62B0E8', 'bolt'],
  ['Oakland', 'Redwoods', 'OAK', '#741B34', '#D9C08C', 'pine'],
  ['New Orleans', 'Crescents', 'NO', '#51308F', '#F4B728', 'moon'],
  ['Milwaukee', 'Frost', 'MIL', '#62B0E8', '#14284B', 'snowflake'],
  ['Philadelphia', 'Belles', 'PHI', '#14284B', '#FFFFFF', 'bell'],
  ['Santa Fe', 'Solstice', 'SF', '#EE6A1F', '#FFFFFF', 'sun'],
  ['Savannah', 'Swifts', 'SAV', '#178A4A', '#FFFFFF', 'bird'],
  ['Boise', 'Gems', 'BOI', '#F07CAE', '#17191D', 'gem'],
  ['Madison', 'Swarm', 'MAD', '#F4B728', '#17191D', 'bee'],
] as const;

/** Answers until the teams file has come. Small, since every sportsbook page loads it. */
export const builtInTeams: TeamsMap = {
  version: 0,
  data: {
    wnba: indexTeams(
      'wnba',
      WOMENS_BASKETBALL.map(([city, nickName, abbreviation, primary, secondary, emblem]) => ({
        name: `${city} ${nickName}`,
        shortName: `${abbreviation} ${nickName}`,
        nickName,
        abbreviation,
        city,
        metadata: { colors: colors(primary, secondary), images: { primary: { name: `emblem_${emblem}` } } },
      })),
    ),
  },
};

/**
 * The ids must be lower case, because getSportInfo lowers its key before looking. "rugbyleague"
 * has no competition type below, so it yields a sport but no competition.
 */
const SPORTS: [id: string, primary: string, secondary: string][] = [
  ['americanfootball', '#14284B', '#741B34'],
  ['baseball', '#14284B', '#CE2333'],
  ['basketball', '#B4602F', '#14284B'],
  ['icehockey', '#46535F', '#1D4FB8'],
  ['football', '#178A4A', '#14503A'],
  ['rugbyunion', '#14503A', '#14284B'],
  ['rugbyleague', '#14503A', '#14284B'],
  ['cricket', '#178A4A', '#741B34'],
  ['tennis', '#1D4FB8', '#178A4A'],
  ['tabletennis', '#1D4FB8', '#0B7A83'],
  ['golf', '#14503A', '#178A4A'],
  ['ufcmma', '#CE2333', '#46535F'],
  ['boxing', '#CE2333', '#1D4FB8'],
];

export const builtInSports: Record<string, SportInfo> = Object.fromEntries(SPORTS.map(([name]) => [name, { name }]));

/**
 * The third item is needed only where display rules go by another name than the type's own, as the
 * college types share "college".
 */
const COMPETITION_TYPES: [name: string, sport: string, competition?: string][] = [
  ['nfl', 'americanfootball'],
  ['cfl', 'americanfootball'],
  ['americanFootball', 'americanfootball', 'americanfootball'],
  ['collegeFootball', 'americanfootball', 'college'],
  ['nba', 'basketball'],
  ['wnba', 'basketball'],
  ['basketball', 'basketball'],
  ['collegeBasketball', 'basketball', 'college'],
  ['mlb', 'baseball'],
  ['kbo', 'baseball'],
  ['baseball', 'baseball'],
  ['collegeBaseball', 'baseball', 'college'],
  ['nhl', 'icehockey'],
  ['collegeHockey', 'icehockey', 'college'],
  ['soccer', 'football'],
  ['rugby', 'rugbyunion'],
  ['cricket', 'cricket'],
  ['tennis', 'tennis'],
  ['tabletennis', 'tabletennis'],
  ['golf', 'golf'],
  ['mma', 'ufcmma'],
  ['boxing', 'boxing'],
];

/**
 * The default fills in a missing third item: "soccer" gets competition "soccer" and sport
 * "football", while "collegeHockey" gets "college" and "icehockey".
 */
export const builtInCompetitionTypes: Record<string, CompetitionTypeInfo> = Object.fromEntries(
  COMPETITION_TYPES.map(([name, sport, competition = name]) => [name, { name, sport, competition }]),
);

/** A competition without colours of its own wears those of its sport. */
export const builtInCompetitions: Record<string, CompetitionInfo> = Object.fromEntries(
  SPORTS.flatMap(([id, primary, secondary]) =>
    COMPETITION_TYPES.filter(([, sport]) => sport === id).map(([name]) => [
      name.toLowerCase(),
      { name, abbreviation: name, sport: id, metadata: { colors: colors(primary, secondary) } },
    ]),
  ),
);
