/*
 * Turns raw JSON about teams, sports, competitions and their types into maps from a name to its
 * record. Input counts as unknown: anything that is not a record gives an empty map, and entries
 * that lack what they need are left out. Teams are indexed type by type, while the other three
 * share one helper and differ only in the names they file a record under.
 */
import type { CompetitionInfo, CompetitionTypeInfo, SportInfo, TeamsMap } from '../Teams';
import { indexTeams, isRecord } from '../Teams/teamRecords';

export const versionOf = (file: unknown): number =>
  isRecord(file) && typeof file['version'] === 'number' ? file['version'] : 1;

/** Files every team under all the names it may be asked for by. What can't be used is left out. */
export function parseTeamsData(file: unknown): TeamsMap {
  console.warn('VUI: Parsing teams.json data');
  // Without a prototype, a type called "constructor" is not found unless the file really has one.
  const data: TeamsMap['data'] = Object.create(null);
  if (isRecord(file) && isRecord(file['teams'])) {
    for (const [type, teams] of Object.entries(file['teams']))
      if (type && isRecord(teams)) data[type] = indexTeams(type, teams);
  }
  return { version: versionOf(file), data };
}

export const getCompetitionTypeKeys = (map: unknown): string[] =>
  isRecord(map) && isRecord(map['data']) ? Object.keys(map['data']) : [];

function indexBy<T extends { name: string }>(
  data: unknown,
  keysOf: (record: T, key: string) => (string | undefined)[],
) {
  const map: Record<string, T> = Object.create(null);
  for (const [ownKey, record] of Object.entries(isRecord(data) ? (data as Record<string, T | null>) : {})) {
    // Empty names are skipped, and where two records share a name the later one wins.
    if (record?.name) for (const key of keysOf(record, ownKey)) if (key) map[key] = record;
  }
  return map;
}

export const parseSportData = (data: unknown) =>
  indexBy<SportInfo>(data, ({ name, alternateNames }) => [name, ...(alternateNames ?? [])]);

export const parseCompetitionTypeData = (data: unknown) => indexBy<CompetitionTypeInfo>(data, ({ name }) => [name]);

export const parseCompetitionsData = (data: unknown) =>
  indexBy<CompetitionInfo>(data, ({ name, abbreviation, sport, alternateNames, metadata }, key) => {
    // No keys means that the competition is left out altogether, even under its own key.
    if (!abbreviation) return [];
    const names = [abbreviation, name, sport ? `${sport}-${abbreviation}` : '', ...(alternateNames ?? [])];
    const images = [metadata?.images?.primary, ...(metadata?.images?.associations ?? [])];
    return [key, ...names.map((text) => text.toLowerCase()), ...images.map((image) => image?.name)];
  });
