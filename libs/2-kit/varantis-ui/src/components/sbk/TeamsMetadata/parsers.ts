import type { TeamsMap } from '../Teams';
import { indexTeams, isRecord } from '../Teams/teamRecords';

export const versionOf = (file: unknown): number =>
  isRecord(file) && typeof file['version'] === 'number' ? file['version'] : 1;

/** Files every team under all the names it may be asked for by. What can't be used is left out. */
export function parseTeamsData(file: unknown): TeamsMap {
  console.warn('VUI: Parsing teams.json data');
  const data: TeamsMap['data'] = Object.create(null);
  if (isRecord(file) && isRecord(file['teams'])) {
    for (const [type, teams] of Object.entries(file['teams']))
      if (type && isRecord(teams)) data[type] = indexTeams(type, teams);
  }
  return { version: versionOf(file), data };
}
