import { findTeamInfo } from '@varantis/ui/sbk/Teams';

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

const findTeam = (name: string, sportId = '') =>
  findTeamInfo(name, COMPETITION_TYPES.find(([sport]) => sport.test(sportId.toLowerCase()))?.[1]);

// In a component call them inside `useWithTeams`: the teams file arrives after the first screen.

export const resolveTeamAbbreviation = (name: string, sportId?: string): string =>
  findTeam(name, sportId)?.abbreviation || name;

export function resolveTeamShortName(name: string, sportId?: string): string {
  const team = findTeam(name, sportId);
  if (!team) return name;
  const { shortName, abbreviation, nickName } = team;
  if (shortName === team.name && abbreviation && nickName) return `${abbreviation} ${nickName}`;
  return shortName || nickName || name;
}
