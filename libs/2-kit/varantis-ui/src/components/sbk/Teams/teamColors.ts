import { mixColors, parseColor, toHex } from '../../../theme/colorMath';
import { useWithTeams } from '../../../setup/teamData';
import { getTeamInfo, type TeamLookupOptions } from './getTeamInfo';
import { normalizeSport } from './sportInfo';

export interface TeamColors {
  league?: string;
  name?: string;
  /** As a look-up key: "wnba-den". */
  abbreviation?: string;
  /** Primary, secondary, and the jersey type of a team drawn as a shirt or else the tertiary colour. */
  colors: (string | undefined)[];
}

export const isShirtLeague = (league?: string): boolean =>
  normalizeSport(league) === 'football' || league === 'rugby' || league === 'cricket';

export function getTeamColors(name: unknown, options?: TeamLookupOptions): TeamColors {
  const team = getTeamInfo(name, options);
  if (!team?.metadata) return { league: undefined, abbreviation: undefined, colors: [undefined, undefined, undefined] };
  const { colors, attributes } = team.metadata;
  const third = isShirtLeague(team.league) ? attributes?.jerseyType : colors?.tertiary?.value;
  return {
    league: team.league,
    name: team.name,
    abbreviation: `${team.league}-${(team.abbreviation ?? '').toLowerCase()}`,
    colors: colors ? [colors.primary?.value, colors.secondary?.value, third ?? ''] : [],
  };
}

export const useTeamColors = (name: unknown, options?: TeamLookupOptions): TeamColors =>
  useWithTeams(() => getTeamColors(name, options));

const TINTS = { light: { r: 255, g: 255, b: 255, a: 1 }, dark: { r: 3, g: 3, b: 3, a: 1 } };

/** Mixes a hexadecimal colour half and half with white or near-black. A token stays as it is. */
export function processColor(color: string | undefined, mode: 'normal' | 'light' | 'dark' = 'normal') {
  if (!color?.includes('#') || mode === 'normal') return color;
  const parsed = parseColor(color);
  const tint = TINTS[mode];
  if (!tint) return undefined;
  return parsed ? toHex(mixColors(parsed, tint, 0.5)) : color;
}
