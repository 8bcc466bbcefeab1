import { getTeamsMap } from '../../../setup/dataMaps';
import { builtInTeams } from './builtInTables';
import { isRecord, ownValue, replaceKeys, reverseKeyMap, type TeamInfo, type TeamsMap } from './teamRecords';

export interface TeamLookupOptions {
  /** Competition types to search, in this order. */
  limitTo?: readonly (string | null | undefined)[];
}

const CACHE_LIMIT = 4000;
const WOMENS_ENDING = /\s*(\(w\)| women)$/i;

const cache = new Map<string, TeamInfo | null>();
let cachedSource: TeamsMap | undefined;
let allTypes: string[] = [];

function toSearchTerm(name: string): string {
  const term = name.replace(' (W)', '');
  return (/women/i.test(term) ? term.replace(/\(?womens?\)?$/i, '').trim() : term).toLowerCase();
}

function find({ data }: TeamsMap, types: string[], term: string, withPrefix: boolean): TeamInfo | null {
  if (!term) return null;
  for (const type of types) {
    const table = ownValue(data, type);
    const record = ownValue(table, term) || (withPrefix && ownValue(table, `${type}-${term}`));
    if (isRecord(record)) return replaceKeys(record, reverseKeyMap) as unknown as TeamInfo;
  }
  return null;
}

function lookUp(source: TeamsMap, name: string, limitTo: readonly unknown[]): TeamInfo | null {
  const isLimited = limitTo.length > 0;
  const types = isLimited
    ? limitTo.filter((type) => typeof type === 'string').map((type) => (type.startsWith('college') ? 'college' : type))
    : allTypes;
  const baseName = name.replace(WOMENS_ENDING, '');
  const team = find(source, types, toSearchTerm(baseName), isLimited);
  if (baseName === name) return team;
  // A club may be filed with the ending alone.
  if (!team) return find(source, types, name.toLowerCase(), false);
  return {
    ...team,
    ...(team.abbreviation && { abbreviation: `${team.abbreviation} (W)` }),
    ...(team.shortName && { shortName: `${team.shortName} (W)` }),
  };
}

/** The record of a team as a feed names it. In a component, call it inside `useWithTeams`. */
export function getTeamInfo(name: unknown, options?: TeamLookupOptions): TeamInfo | null {
  if (typeof name !== 'string' || !name) return null;
  const source = getTeamsMap<TeamsMap>() ?? builtInTeams;
  if (!isRecord(source.data)) return null;
  if (source !== cachedSource) {
    cache.clear();
    cachedSource = source;
    allTypes = Object.keys(source.data);
  }

  const limitTo = Array.isArray(options?.limitTo) ? options.limitTo : [];
  // The count keeps [""], which finds nothing, apart from no limit at all.
  const key = `${limitTo.length}:${limitTo.join(',')}|${name}`;
  const cached = cache.get(key);
  if (cached !== undefined) return cached;

  const team = lookUp(source, name, limitTo);
  if (cache.size >= CACHE_LIMIT) cache.clear();
  cache.set(key, team);
  return team;
}

/** Looks among the teams of the competition type first, then among all. A record is passed through. */
export function findTeamInfo(team: string | TeamInfo | null | undefined, competitionType?: string): TeamInfo | null {
  if (typeof team !== 'string') return team ?? null;
  return (competitionType && getTeamInfo(team, { limitTo: [competitionType.toLowerCase()] })) || getTeamInfo(team);
}
