export {
  getCompetitionsMap,
  getCompetitionTypeMap,
  getSportsMap,
  getTeamsMap,
  hasCompetitionsMap,
  hasCompetitionTypeMap,
  hasSportsMap,
  hasTeamsMap,
  setCompetitionsMap,
  setCompetitionTypeMap,
  setSportsMap,
  setTeamsMap,
} from './dataMaps';
export {
  registerCustomIcon,
  registerTeamLookup,
  registerTeamPicture,
  type TeamLookup,
  type TeamRecord,
} from './registrations';
export { getBrand, getVUIConfig, setupVUIConfig, useVUIConfig, type VUIConfig } from './vuiConfig';
export { useWithTeams } from './teamData';
