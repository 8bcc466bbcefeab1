import { HOUR_MS, MINUTE_MS } from '../clock';
import { LEAGUES, rosterOf, type Athlete, type League, type Team } from '../leagues';
import { Dice, range } from './dice';
import { EVENTS, linesOf } from './fixtures';
import type { BySide } from './scripts';
import type { Steering } from './SportEvent';

/** A team, or one person. */
export interface Competitor {
  name: string;
  shortName: string;
  team?: Team;
  athlete?: Athlete;
  roster: Athlete[];
}

/** An entry of the programme: who plays when. */
export interface Listing {
  id: string;
  league: League;
  startsAtMs: number;
  /** Home first. An outright has all its entrants here, and a title. */
  competitors: Competitor[];
  title?: string;
  /** The scores to expect, where a test relies on the lines that follow from them. */
  expected?: BySide<number>;
  /** By the id of a market or a selection. */
  steerings?: Record<string, Steering>;
  /** For benchmarks: the main lines and so many more markets, in place of the sport's own. */
  fillerMarkets?: number;
}

/** In the menu's order. */
export const SPORT_NAMES: Record<string, string> = {
  americanfootball: 'Football',
  basketball: 'Basketball',
  baseball: 'Baseball',
  icehockey: 'Hockey',
  football: 'Soccer',
  tennis: 'Tennis',
  golf: 'Golf',
  ufcmma: 'MMA',
  boxing: 'Boxing',
  tabletennis: 'Table Tennis',
  rugbyunion: 'Rugby Union',
  cricket: 'Cricket',
};

const DAY_MS = 24 * HOUR_MS;
const DAYS_AHEAD = 4;

const MATCHES_A_DAY: Record<string, number> = {
  'pro-football': 4,
  'college-football': 3,
  'pro-basketball': 4,
  'womens-basketball': 2,
  'college-basketball': 3,
  'pro-baseball': 4,
  'pro-hockey': 4,
  'crown-league': 3,
  'liga-dorada': 2,
  'nations-shield': 2,
  'rugby-championship': 1,
  'cricket-series': 1,
  'mens-tennis': 3,
  'womens-tennis': 2,
  'table-tennis': 2,
  mma: 2,
  boxing: 1,
};

/**
 * What keeps each sport live at any hour. Each league named here has a court on which four
 * competitors take turns, one match every `everyMinutes`, and the courts start one after another.
 * The first court's first match is `minutesIn` old when the world begins.
 */
const COURTS = [
  [EVENTS.liveBasketball, 34, 60, ['pro-basketball', 'pro-basketball', 'womens-basketball']],
  [EVENTS.liveFootball, 24, 78, ['pro-football', 'college-football', 'pro-football']],
  [EVENTS.liveBaseball, 36, 84, ['pro-baseball', 'pro-baseball', 'pro-baseball']],
  [EVENTS.liveHockey, 30, 72, ['pro-hockey', 'pro-hockey', 'pro-hockey']],
  [EVENTS.liveSoccer, 62, 102, ['crown-league', 'liga-dorada', 'nations-shield']],
  [EVENTS.liveTennis, 30, 72, ['mens-tennis', 'womens-tennis', 'mens-tennis', 'womens-tennis']],
] satisfies [firstId: string, minutesIn: number, everyMinutes: number, leagueIds: string[]][];

/** Who plays, home first. Nobody has two turns in a row, because a long match outlasts its turn. */
const TURNS = ['01', '23', '10', '32'];

const FIXTURES = [
  [EVENTS.showcase, 'pro-football', 2, { home: 25.5, away: 22 }],
  [EVENTS.in23Hours, 'pro-basketball', 23],
  [EVENTS.in25Hours, 'pro-basketball', 25],
  [EVENTS.baseball, 'pro-baseball', 2.5],
  [EVENTS.soccer, 'crown-league', 2.25],
  [EVENTS.withGaps, 'college-basketball', 2.75],
  [EVENTS.fight, 'mma', 6],
] satisfies [id: string, leagueId: string, hours: number, expected?: BySide<number>][];

const OUTRIGHTS = [
  [EVENTS.golf, 'golf', 3, 'Tournament Winner'],
  ['1015', 'pro-football', 45, 'Championship Winner'],
  ['1016', 'pro-basketball', 150, 'Championship Winner'],
  ['1017', 'pro-baseball', 120, 'Pennant Winner'],
  ['1018', 'pro-hockey', 140, 'Cup Winner'],
  ['1019', 'crown-league', 130, 'League Winner'],
] satisfies [firstId: string, leagueId: string, everyDays: number, title: string][];

export function leagueById(id: string): League {
  const league = LEAGUES.find((one) => one.id === id);
  if (!league) throw new Error(`There is no league "${id}"`);
  return league;
}

const competitorsByLeague = new Map<League, Competitor[]>();

export function competitorsOf(league: League): Competitor[] {
  const competitors =
    competitorsByLeague.get(league) ??
    (league.teams.length > 0
      ? league.teams.map((team) => ({
          name: team.name,
          shortName: team.nickName,
          team,
          roster: rosterOf(league, team),
        }))
      : league.athletes.map((athlete) => ({ name: athlete.name, shortName: athlete.lastName, athlete, roster: [] })));
  competitorsByLeague.set(league, competitors);
  return competitors;
}

function courtMatches(beganAtMs: number, nowMs: number): Listing[] {
  return COURTS.flatMap(([firstId, minutesIn, everyMinutes, leagueIds], sport) =>
    leagueIds.flatMap((leagueId, court) => {
      const league = leagueById(leagueId);
      const first = 4 * leagueIds.slice(0, court).filter((id) => id === leagueId).length;
      const everyMs = everyMinutes * MINUTE_MS;
      const opensAtMs = beganAtMs - minutesIn * MINUTE_MS + (court * everyMs) / leagueIds.length;
      const current = Math.floor((nowMs - opensAtMs) / everyMs);
      // The match before may have gone into extra innings.
      return [current - 1, current, current + 1].map((turn) => ({
        id: court === 0 && turn === 0 ? firstId : `3${sport}${court}${turn + 1000}`,
        league,
        startsAtMs: opensAtMs + turn * everyMs,
        competitors: [...TURNS.at(turn % TURNS.length)!].map((seat) => competitorsOf(league)[first + Number(seat)]!),
      }));
    }),
  );
}

function fixtures(beganAtMs: number): Listing[] {
  return FIXTURES.map(([id, leagueId, hours, expected]) => {
    const league = leagueById(leagueId);
    const competitors = competitorsOf(league).slice(id === EVENTS.in25Hours ? -4 : -2);
    const startsAtMs = roundedUp(beganAtMs + hours * HOUR_MS, 5 * MINUTE_MS);
    const { home, away } = linesOf(id).moneyline;
    const steerings = id === EVENTS.withGaps ? { [home]: { active: false }, [away]: { display: false } } : undefined;
    return { id, league, startsAtMs, competitors: competitors.slice(0, 2), expected, steerings };
  });
}

function matchesOfDay(beganAtMs: number, day: number): Listing[] {
  // Those on a court play all day, every day. The last fixture ends early on the second day.
  const taken = [...courtMatches(beganAtMs, beganAtMs), ...(day <= 1 ? fixtures(beganAtMs) : [])];
  const busy = taken.flatMap((one) => one.competitors);
  return LEAGUES.flatMap((league, index) => {
    const dice = new Dice(league.id, day);
    const free = dice.shuffled(competitorsOf(league).filter((one) => !busy.includes(one)));
    const firstAtMs = roundedUp(beganAtMs, HOUR_MS) + day * DAY_MS + (3 + (index % 4) / 2) * HOUR_MS;
    return range(Math.min(MATCHES_A_DAY[league.id] ?? 0, Math.floor(free.length / 2))).map((match) => ({
      id: `2${index + 10}${match}${day + 100}`,
      league,
      startsAtMs: firstAtMs + match * 1.5 * HOUR_MS,
      competitors: free.slice(2 * match, 2 * match + 2),
    }));
  });
}

function outrights(beganAtMs: number, nowMs: number): Listing[] {
  return OUTRIGHTS.map(([firstId, leagueId, everyDays, title]) => {
    const league = leagueById(leagueId);
    const season = Math.floor((nowMs - beganAtMs) / (everyDays * DAY_MS));
    return {
      id: season === 0 ? firstId : `4${firstId}${season}`,
      league,
      startsAtMs: roundedUp(beganAtMs, HOUR_MS) + (season + 1) * everyDays * DAY_MS - 5 * HOUR_MS,
      competitors: competitorsOf(league),
      title,
    };
  });
}

const roundedUp = (ms: number, stepMs: number) => Math.ceil(ms / stepMs) * stepMs;

/** Everything counts from the world's beginning, so that a test finds the same matches at any time of day. */
export function programmeAt(beganAtMs: number, nowMs: number): Listing[] {
  const today = Math.floor((nowMs - beganAtMs) / DAY_MS);
  return [
    ...courtMatches(beganAtMs, nowMs),
    ...fixtures(beganAtMs),
    ...range(DAYS_AHEAD).flatMap((ahead) => matchesOfDay(beganAtMs, today + ahead)),
    ...outrights(beganAtMs, nowMs),
  ];
}
