export { BaseballDiamond, type BaseballDiamondProps } from './BaseballDiamond';
