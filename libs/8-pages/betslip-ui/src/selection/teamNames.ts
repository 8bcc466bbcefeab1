import { getTeamsFromEvent } from '@varantis/sportsbook-shared/markets';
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

/** In a component call it inside `useWithTeams`: the teams file arrives after the first screen. */
function resolveTeamAbbreviation(name: string, sportId = ''): string {
  const competitionType = COMPETITION_TYPES.find(([sport]) => sport.test(sportId.toLowerCase()))?.[1];
  return findTeamInfo(name, competitionType)?.abbreviation || name;
}

/** "SA at COL", or with both scores "SA 14 at COL 7". What isn't a match of two keeps its name. */
export function shortMatchName(
  { eventName, sportId }: { eventName?: string | null; sportId?: string | null },
  scores: readonly unknown[] = [],
): string {
  const event = eventName ?? '';
  const teams = getTeamsFromEvent({ name: event });
  if (teams.length !== 2) return event;
  const hasScores = teams.every((_team, index) => typeof scores[index] === 'string');
  const sides = teams.map((team, index) => {
    const side = resolveTeamAbbreviation(team, sportId ?? undefined);
    return hasScores ? `${side} ${String(scores[index])}` : side;
  });
  return sides.join(event.includes(' at ') ? ' at ' : ' vs ');
}
