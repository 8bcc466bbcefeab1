export { fetchTeams, getTeamsMapVersion, stopTeamsPolling, type TeamsFetchResult } from './fetchTeams';
export {
  getCompetitionTypeKeys,
  parseCompetitionsData,
  parseCompetitionTypeData,
  parseSportData,
  parseTeamsData,
} from './parsers';
export { startTeams } from './startTeams';
