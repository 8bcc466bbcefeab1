export { startTeams } from './startTeams';
