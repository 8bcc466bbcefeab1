export { BaseballDiamond } from './BaseballDiamond';
