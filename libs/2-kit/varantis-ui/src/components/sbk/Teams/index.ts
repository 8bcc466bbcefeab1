import { registerTeamLookup } from '../../../setup/registrations';
import { getTeamInfo } from './getTeamInfo';

// Also on load, ahead of `startTeams`, so that whoever can look a team up also finds it through `parseIconString`.
registerTeamLookup(getTeamInfo);

export { useTeamsRevision, useWithTeams } from '../../../setup/teamData';
export type { CompetitionInfo, CompetitionTypeInfo, SportInfo } from './builtInTables';
export { findTeamInfo, getTeamInfo, type TeamLookupOptions } from './getTeamInfo';
export {
  determineWomensTag,
  forceByLeagueMap,
  forceCasesFromTeam,
  isUseableType,
  jerseyPlaceholderSports,
  makeSoccerAbbreviation,
  type NameForm,
  nbsp,
  topFourLeagues,
} from './nameRules';
export { type DisplayName, type ResolvedTeam, resolveTeam, type ResolveTeamInput } from './resolveTeam';
export { getCompetitionInfo, getCompetitionTypeInfo, useCompetitionType } from './sportInfo';
export { looksOf } from './sportLooks';
export { isShirtLeague, processColor, type TeamColors, useTeamColors } from './teamColors';
export { type TeamInfo, type TeamsMap } from './teamRecords';
