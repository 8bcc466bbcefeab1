import { registerTeamLookup } from '../../../setup/registrations';
import { getTeamInfo } from './getTeamInfo';

// Also on load, ahead of `startTeams`, so that whoever can look a team up also finds it through `parseIconString`.
registerTeamLookup(getTeamInfo);

export { useTeamsRevision, useWithTeams } from '../../../setup/teamData';
export type { CompetitionInfo, CompetitionTypeInfo, SportInfo } from './builtInTables';
export { findTeamInfo, getTeamInfo, type TeamLookupOptions } from './getTeamInfo';
export {
  containsWomensIdentifier,
  determineWomensTag,
  drawTieTeams,
  forceByLeagueMap,
  forceByLeagueTypes,
  forceCasesFromTeam,
  hasWomensIdentifier,
  isUseableType,
  jerseyPlaceholderSports,
  makeSoccerAbbreviation,
  type NameForm,
  nbsp,
  noFlagLeagues,
  shortKeyCountries,
  topFourLeagues,
  type WomensIdentifier,
} from './nameRules';
export { type DisplayName, emptyTeamInfo, type ResolvedTeam, resolveTeam, type ResolveTeamInput } from './resolveTeam';
export {
  competitionTypeKeys,
  getCompetitionInfo,
  getCompetitionTypeInfo,
  getLeagueInfo,
  getSportInfo,
  normalizeSport,
  sportMap,
  useCompetitionType,
} from './sportInfo';
export { getTeamColors, isShirtLeague, processColor, type TeamColors, useTeamColors } from './teamColors';
export {
  isValidTeamInfoObject,
  keyMap,
  replaceKeys,
  reverseKeyMap,
  type TeamInfo,
  teamInfoKeys,
  type TeamsMap,
} from './teamRecords';
