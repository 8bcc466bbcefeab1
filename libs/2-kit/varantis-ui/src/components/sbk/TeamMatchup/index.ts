export { TeamMatchup } from './TeamMatchup';
