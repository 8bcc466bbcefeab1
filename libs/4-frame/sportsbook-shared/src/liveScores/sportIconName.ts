import { competitionIconMap, sportsIconMap } from '../api/sports';

/** The competition's own icon where it has one, else its sport's. */
export function buildVuiCompetitionSportIconName(sportId = '', competitionName = ''): string {
  const name = competitionName.toLowerCase();
  const own = Object.entries(competitionIconMap).find(([key]) => name === key || name.startsWith(`${key} `));
  if (own) return own[1];
  return Object.hasOwn(sportsIconMap, sportId) ? sportsIconMap[sportId]!.replace(/^icon_/, '') : `sports_${sportId}`;
}
