/** The frame of sheets with the details of a promotion or bonus, and the ways out of them. */
export { RewardSheet } from './RewardSheet';
export { sheetRouter } from './sheetRouter';
