/*
 * Turns what a feed says about one side of an event into a record plus flags that tell views what
 * to show. A complete record is taken as it is; otherwise the women's mark is split off and the
 * country, the bare name and the marked name are looked up in turn. When nothing is found, an
 * empty record and the given name stand in, so views need no null check.
 */
import { getTeamInfo } from './getTeamInfo';
import {
  containsWomensIdentifier,
  drawTieTeams,
  hasWomensIdentifier,
  noFlagLeagues,
  shortKeyCountries,
} from './nameRules';
import { isValidTeamInfoObject, type TeamInfo } from './teamRecords';

export type DisplayName = string | string[];

export interface ResolveTeamInput {
  team?: string | TeamInfo | null;
  displayName?: DisplayName;
  sport?: string;
  league?: string;
  country?: string;
  competitionType?: string;
}

export interface ResolvedTeam {
  teamInfo: TeamInfo;
  /** A women's side whose record does not say so itself. */
  isWomens: boolean;
  /**
   * Says that a team was passed in, whether or not a record was found for it.
   */
  hasTeam: boolean;
  hasFoundTeam: boolean;
  hasDisplayName: boolean;
  hasCountry: boolean;
  isTeamCountry: boolean;
  isDrawTeam: boolean;
  isFlagAllowed: boolean;
  _team: string;
  _displayName?: DisplayName;
}

/**
 * Copied only one level deep for each result, so `metadata` is shared between them and must not be
 * changed.
 */
const emptyTeamInfo: TeamInfo = {
  name: '',
  city: '',
  abbreviation: '',
  shortName: '',
  nickName: '',
  league: '',
  metadata: { colors: { primary: { type: 'color', value: '' }, secondary: { type: 'color', value: '' } } },
};

/**
 * The competition type goes before the league. An empty one still counts as a limit, and so finds
 * nothing.
 */
function lookUpTeam(name: string, { sport, league = '', competitionType }: ResolveTeamInput) {
  if (!name) return null;
  const isRugby = sport?.includes('rugby');
  const type = competitionType ?? (league || undefined);
  const options = { limitTo: type !== undefined ? [type.toLowerCase()] : isRugby ? ['rugby', 'countries'] : [] };
  // College teams are also filed under their city with this prefix, and trying it first lets the
  // city win over a plain name.
  const college = noFlagLeagues.includes(league) ? getTeamInfo(`college-${name}`, options) : null;
  return college ?? getTeamInfo(isRugby ? `rugby-${name.toLowerCase()}` : name, options);
}

function lookUpCountry(country?: string) {
  if (!country) return null;
  // "England Women" is looked up as "england", and "ENG" as "countries-eng". Should stripping the
  // mark leave nothing, the full text is used.
  const base = (hasWomensIdentifier(country).baseName || country).toLowerCase();
  const isCode = base.length <= 3 || shortKeyCountries.includes(base);
  return getTeamInfo(isCode ? `countries-${base.slice(0, 3)}` : base, { limitTo: ['countries'] });
}

/** One side of an event: a team, a country, a player or "Draw". In a component, wrap it in `useWithTeams`. */
export function resolveTeam(input: ResolveTeamInput): ResolvedTeam {
  const { team, displayName, league = '', country } = input;
  const isFlagAllowed = !noFlagLeagues.includes(league);
  const result = (teamInfo: TeamInfo, _team: string, _displayName?: DisplayName) => ({
    teamInfo,
    hasDisplayName: !!_displayName,
    hasCountry: !!country,
    isFlagAllowed,
    isTeamCountry: isFlagAllowed && teamInfo.league === 'countries',
    isDrawTeam: drawTieTeams.includes(_team.toLowerCase()),
    _team,
    _displayName,
  });
  // Needs all the keys the check asks for. An object that lacks one is treated as a side without a
  // name.
  if (isValidTeamInfoObject(team))
    return { ...result(team, team.name ?? '', displayName), isWomens: false, hasTeam: true, hasFoundTeam: true };

  const name = typeof team === 'string' ? team.trim() : '';
  const mark = hasWomensIdentifier(name);
  const isMarked = mark.isWomens || containsWomensIdentifier(country);
  // The country wins over the team. The marked name comes last, for a side that is filed only with
  // its mark.
  const found =
    lookUpCountry(country) ?? lookUpTeam(mark.baseName, input) ?? (mark.isWomens ? lookUpTeam(name, input) : null);
  const hasTeam = !!team;
  if (!found?.name) {
    // With no record, the trimmed name itself is shown unless a display name was given.
    const shown = displayName || (hasTeam ? name : displayName);
    return { ...result({ ...emptyTeamInfo }, name, shown), isWomens: isMarked, hasTeam, hasFoundTeam: false };
  }

  const shown = displayName || (isFlagAllowed && found.league === 'countries' ? found.name : displayName);
  // For a women's side a plain text display name is dropped, while an array is kept. `isWomens`
  // turns false when the record's own names carry the mark, so it is not shown twice.
  return {
    ...result(found, name, isMarked && typeof shown === 'string' ? undefined : shown),
    isWomens: isMarked && !containsWomensIdentifier(found.shortName) && !containsWomensIdentifier(found.name),
    hasTeam,
    hasFoundTeam: true,
  };
}
