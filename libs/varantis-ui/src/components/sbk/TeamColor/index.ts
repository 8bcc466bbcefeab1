export { TeamColor, type TeamColorProps, useTeamColor } from './TeamColor';
