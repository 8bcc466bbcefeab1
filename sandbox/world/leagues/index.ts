/*
 * Builds the sandbox's leagues once, when the module loads, and answers lookups on them. A row of
 * LEAGUES goes through ofTeams, which makes a roster for every team, or ofAthletes, which makes a
 * field without teams; both end in league. The id map is then filled from the finished list, so it
 * has to come after LEAGUES. Teams are the very objects of the team tables, not copies, and
 * rosterOf relies on that.
 */
import { type Athlete, makeField, makeRoster } from './athletes';
import {
  COLLEGES,
  CRICKET_CLUBS,
  ENGLISH_CLUBS,
  NATIONAL_SIDES,
  PRO_BASEBALL,
  PRO_BASKETBALL,
  PRO_FOOTBALL,
  PRO_HOCKEY,
  RUGBY_CLUBS,
  SPANISH_CLUBS,
  type Team,
  WOMENS_BASKETBALL,
} from './teams';

export { type Athlete, PORTRAITS_PATH, portraitUrl } from './athletes';
export { type Team, TEAMS } from './teams';

export interface League {
  id: string;
  name: string;
  shortName: string;
  /** The sportsbook's id: "football" is soccer. */
  sportId: string;
  /** What its events carry, so that the app finds their teams. */
  competitionType: string;
  /** Empty in individual sports. The colleges play in two leagues, with a roster for each. */
  teams: Team[];
  /** Every roster of a team sport, or the field of an individual one. */
  athletes: Athlete[];
}

/**
 * Entries are position:number, parted by spaces. A position may recur, as RB does here, but no
 * number does within a line-up, because jersey numbers have to be unique within a roster.
 */
const FOOTBALL = 'QB:7 RB:21 RB:28 WR:11 WR:17 WR:81 TE:85 K:2';
const BASKETBALL = 'PG:1 SG:8 SF:21 PF:32 C:42 SG:13';
const BASEBALL = 'SP:31 SP:45 RP:56 C:8 1B:24 2B:2 3B:13 SS:5 LF:17 CF:20 RF:27';
const HOCKEY = 'C:17 LW:11 RW:26 C:88 D:4 D:44 G:31';
const SOCCER = 'FW:9 FW:19 MF:6 MF:14 MF:22 DF:3 GK:30';
const RUGBY = 'FH:9 WG:12 FB:15 FL:6';
const CRICKET = 'BAT:7 BAT:18 AR:33 BWL:56';

/**
 * The order matters: all five are strings, so two swapped ones would still compile.
 */
type Heading = [id: string, name: string, shortName: string, sportId: string, competitionType: string];

const league = ([id, name, shortName, sportId, competitionType]: Heading, teams: Team[], athletes: Athlete[]) => ({
  id,
  name,
  shortName,
  sportId,
  competitionType,
  teams,
  athletes,
});

/**
 * The same line-up serves every team of the league. flatMap puts the rosters into one flat list,
 * in the order of the teams.
 */
const ofTeams = (heading: Heading, teams: Team[], lineUp: string, gender: Athlete['gender'] = 'male') =>
  league(
    heading,
    teams,
    teams.flatMap((team) => makeRoster(team, lineUp, gender)),
  );

const ofAthletes = (heading: Heading, size: number, gender: Athlete['gender'] = 'male') =>
  league(heading, [], makeField(size, gender));

/** Everything here is invented, the countries aside. */
export const LEAGUES: League[] = [
  ofTeams(['pro-football', 'Pro Gridiron League', 'PGL', 'americanfootball', 'nfl'], PRO_FOOTBALL, FOOTBALL),
  ofTeams(['college-football', 'College Football', 'CFB', 'americanfootball', 'collegeFootball'], COLLEGES, FOOTBALL),
  ofTeams(['pro-basketball', 'Continental Basketball', 'CBL', 'basketball', 'nba'], PRO_BASKETBALL, BASKETBALL),
  ofTeams(
    ['womens-basketball', "Women's Pro Hoops", 'WPH', 'basketball', 'wnba'],
    WOMENS_BASKETBALL,
    BASKETBALL,
    'female',
  ),
  ofTeams(['college-basketball', 'College Basketball', 'CBB', 'basketball', 'collegeBasketball'], COLLEGES, BASKETBALL),
  ofTeams(['pro-baseball', 'Union Baseball League', 'UBL', 'baseball', 'mlb'], PRO_BASEBALL, BASEBALL),
  ofTeams(['pro-hockey', 'Northern Pro Hockey', 'NPH', 'icehockey', 'nhl'], PRO_HOCKEY, HOCKEY),
  ofTeams(['crown-league', 'English Crown League', 'ECL', 'football', 'soccer'], ENGLISH_CLUBS, SOCCER),
  ofTeams(['liga-dorada', 'Liga Dorada', 'LD', 'football', 'soccer'], SPANISH_CLUBS, SOCCER),
  ofTeams(['nations-shield', 'International Shield', 'INT', 'football', 'countries'], NATIONAL_SIDES, SOCCER),
  ofTeams(['rugby-championship', 'Isles Championship', 'ISL', 'rugbyunion', 'rugby'], RUGBY_CLUBS, RUGBY),
  ofTeams(['cricket-series', 'Meridian T20 Series', 'T20', 'cricket', 'cricket'], CRICKET_CLUBS, CRICKET),
  ofAthletes(['mens-tennis', 'Harbor City Open', 'HCO', 'tennis', 'tennis'], 32),
  ofAthletes(['womens-tennis', 'Palm Coast Classic', 'PCC', 'tennis', 'tennis'], 32, 'female'),
  ofAthletes(['table-tennis', 'Elite Spin Series', 'ESS', 'tabletennis', 'tabletennis'], 12),
  ofAthletes(['mma', 'Apex Fighting Series', 'AFS', 'ufcmma', 'mma'], 20),
  ofAthletes(['boxing', 'Championship Boxing', 'BOX', 'boxing', 'boxing'], 12),
  ofAthletes(['golf', 'Cypress Dunes Invitational', 'CDI', 'golf', 'golf'], 40),
];

/**
 * Compares objects, not ids, so a copied team finds nobody. The league matters as well: a college
 * is the same object in both college leagues and has a roster in each.
 */
export const rosterOf = ({ athletes }: League, team: Team): Athlete[] =>
  athletes.filter((athlete) => athlete.team === team);

/**
 * Spans all leagues, so athlete ids have to be unique across them: of two equal ones the Map would
 * keep the later athlete and hide the earlier.
 */
const athletesById = new Map(LEAGUES.flatMap(({ athletes }) => athletes).map((athlete) => [athlete.id, athlete]));

export const findAthlete = (id: string): Athlete | undefined => athletesById.get(id);
