/*
 * Shortens a team name to its abbreviation, using the sport id to pick the competition in which to
 * look the team up.
 */
import { findTeamInfo } from '@varantis/ui/sbk/Teams';

/**
 * The first match wins, so order counts: 'baseball_mlb' must meet the 'mlb' row before the wider
 * baseball one. 'americanfootball_ncaaf' fails the anchored football rows and lands on 'college'.
 */
const COMPETITION_TYPES: readonly [RegExp, string][] = [
  [/^(cfl|americanfootball)$/, 'americanfootball'],
  [/^(nfl|americanfootball_nfl)$/, 'nfl'],
  [/^(mlb|baseball_mlb)$/, 'mlb'],
  [/^(kbo|baseball$|baseball_)/, 'baseball'],
  [/^(nba|basketball_nba)$/, 'nba'],
  [/^(wnba|basketball_wnba)$/, 'wnba'],
  [/^(nhl|icehockey_nhl)$/, 'nhl'],
  [/ncaa|college/, 'college'],
  [/^(soccer$|football$|football_)/, 'soccer'],
];

/** In a component call it inside `useWithTeams`: the teams file arrives after the first screen. */
export function resolveTeamAbbreviation(name: string, sportId = ''): string {
  // An unmatched sport passes undefined as the competition. A team that is not found, or has an
  // empty abbreviation, keeps its full name.
  const competitionType = COMPETITION_TYPES.find(([sport]) => sport.test(sportId.toLowerCase()))?.[1];
  return findTeamInfo(name, competitionType)?.abbreviation || name;
}
