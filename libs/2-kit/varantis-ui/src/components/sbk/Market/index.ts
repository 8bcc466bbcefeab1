export { Market } from './Market';
export { TeamGradient } from './TeamGradient';
