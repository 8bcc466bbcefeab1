export {
  getCompetitionsMap,
  getCompetitionTypeMap,
  getSportsMap,
  getTeamsMap,
  hasCompetitionsMap,
  hasCompetitionTypeMap,
  hasSportsMap,
  hasTeamsMap,
  setTeamsMap,
} from './dataMaps';
export { getBrand, setupVUIConfig, useVUIConfig } from './vuiConfig';
