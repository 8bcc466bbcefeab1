/*
 * Keeps the rules on how team names are shortened, which form a league prefers, and how a women's
 * side is recognised by its name. The lists hold lower-case ids and are compared by exact match,
 * so callers must lower a name themselves where its case may vary.
 */
import type { TeamInfo } from './teamRecords';

export type NameForm = 'abbr' | 'abbreviation' | 'city' | 'nickname' | 'shortname' | 'fullname';

export const nbsp = '\u00A0';
export const topFourLeagues: readonly string[] = ['mlb', 'nhl', 'nba', 'nfl'];
export const drawTieTeams: readonly string[] = ['draw', 'tie'];
export const jerseyPlaceholderSports: readonly string[] = ['football', 'cricket'];
export const noFlagLeagues: readonly string[] = ['nba', 'nfl', 'mlb', 'nhl', 'wnba', 'college'];
/**
 * Longer than three letters, yet looked up by their first three: "monaco" becomes "countries-mon".
 */
export const shortKeyCountries: readonly string[] = ['monaco', 'andorra'];

export const forceByLeagueMap: Record<string, NameForm> = {
  college: 'city',
  football: 'shortname',
  soccer: 'shortname',
  rugby: 'shortname',
  rugbyunion: 'shortname',
  rugbyleague: 'shortname',
};

export const forceByLeagueTypes = Object.keys(forceByLeagueMap);

export const forceCasesFromTeam = (team: TeamInfo): Record<NameForm, string | undefined> => ({
  abbr: team.abbreviation,
  abbreviation: team.abbreviation,
  city: team.city,
  nickname: team.nickName,
  shortname: team.shortName,
  fullname: team.name,
});

interface WomensIdentifier {
  isWomens: boolean;
  baseName: string;
  originalName: string;
  tag: '(W)' | 'Women' | null;
}

/**
 * The first match wins, and both patterns look only at the end of the name.
 */
const WOMENS_MARKS = [
  ['(W)', /\s*\(W\)\s*$/i],
  ['Women', /\s*\(?womens?\)?\s*$/i],
] as const;

/**
 * "Ashworth Women" gives base name "Ashworth" and tag "Women". A name that is nothing but a mark
 * leaves an empty base name, which callers have to handle.
 */
export function hasWomensIdentifier(originalName: string): WomensIdentifier {
  const [tag = null, mark] = WOMENS_MARKS.find(([, pattern]) => pattern.test(originalName)) ?? [];
  const baseName = mark ? originalName.replace(mark, '').trim() : originalName;
  return { isWomens: tag !== null, baseName, originalName, tag };
}

export const containsWomensIdentifier = (text?: string): boolean => hasWomensIdentifier(text ?? '').isWomens;

/** The tag, unless the name of a women's side carries one already. */
export const determineWomensTag = (name: unknown, isWomens: unknown, tag: string): string =>
  isWomens && typeof name === 'string' && /\(w\)|women/i.test(name) ? '' : tag;

export const isUseableType = (value: unknown): boolean =>
  value !== null && ['string', 'number', 'object'].includes(typeof value);

/** "Alpha Beta" is "A. BET", "Alpha" is "ALP". */
export function makeSoccerAbbreviation(text?: string): string {
  // Words after the second are ignored, and empty or missing text gives an empty string.
  const [first = '', second] = (text ?? '').trim().toUpperCase().split(/\s+/);
  return second ? `${first[0]}. ${second.slice(0, 3)}` : first.slice(0, 3);
}
