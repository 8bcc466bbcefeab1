export { TeamColor } from './TeamColor';
