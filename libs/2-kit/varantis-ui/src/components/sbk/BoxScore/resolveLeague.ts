/*
 * Maps an event's sport, competition type and competition name to the league key that its teams
 * are searched under, and chooses between the two team colour variants. The two jobs are separate:
 * the colour choice looks the teams up by competition type directly, without the resolved league.
 */
import { getTeamInfo, looksOf } from '../Teams';

export interface CompetitionKeys {
  sport?: string;
  competitionType?: string;
  competition?: string;
}

const OWN_LEAGUES = new Set(['nfl', 'mlb', 'nba', 'wnba', 'nhl']);
/**
 * Tested against the lowercased name and matched anywhere in it, so "Copa America 2028" counts.
 */
const NATIONAL_SOCCER = /world cup|nations league|euro|copa america|afcon|concacaf|international/;
const NATIONAL_RUGBY = /rugby world cup|six nations/;

function leagueNamed(key: string): string | undefined {
  if (OWN_LEAGUES.has(key)) return key;
  if (key === 'cfl') return 'americanfootball';
  if (key === 'kbo') return 'baseball';
  return key.startsWith('college') || key.includes('ncaa') ? 'college' : undefined;
}

/** Where in the team data an event's teams are filed: by competition type, else by its name, else by sport. */
export function resolveLeagueForTeamLookup(keys: CompetitionKeys): string | undefined {
  const type = keys.competitionType?.toLowerCase() ?? '';
  const name = keys.competition?.toLowerCase() ?? '';
  const sport = keys.sport?.toLowerCase() ?? '';
  // These types are league keys already and must return before the name is tried: "baseball" with
  // the competition "mlb" stays "baseball".
  if (type === 'americanfootball' || type === 'baseball') return type;
  const named = leagueNamed(type) ?? leagueNamed(name);
  if (named) return named;
  switch (sport) {
    case 'americanfootball':
    case 'baseball':
      return sport;
    case 'football':
      return NATIONAL_SOCCER.test(name) ? 'countries' : 'soccer';
    case 'olympics':
      return 'countries';
    case 'rugbyleague':
    case 'rugbyunion':
      return NATIONAL_RUGBY.test(name) ? 'countries' : 'rugby';
    default:
      return undefined;
  }
}

export const teamInCompetition = (team: string | undefined, competitionType: string | undefined) =>
  team ? getTeamInfo(team, competitionType ? { limitTo: [competitionType] } : undefined) : null;

const SECONDARY_LEAGUES = new Set(['ncaam', 'ncaaw', 'collegebasketball', 'wnba']);

export function configureTeamColorVariant({
  team1,
  team2,
  sport,
  competitionType,
}: CompetitionKeys & { team1?: string; team2?: string }): 'primary' | 'secondary' {
  // The first team that is found decides, so an unknown `team1` leaves the choice to `team2`. If
  // neither is found the league is empty, and the sport decides.
  const league = (teamInCompetition(team1, competitionType) ?? teamInCompetition(team2, competitionType))?.league ?? '';
  const isCollegeBasketball = league === 'college' && sport === 'basketball';
  return SECONDARY_LEAGUES.has(league) || isCollegeBasketball ? 'secondary' : looksOf(sport).teamColors;
}
