export { TeamMatchup, type TeamMatchupProps } from './TeamMatchup';
