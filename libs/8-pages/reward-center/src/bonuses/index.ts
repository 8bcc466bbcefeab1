/** The player's bonuses: tiles, their page, the sheet with a bonus's details. */
export { BonusDetailSheet } from './BonusDetailSheet';
export { BonusesView } from './BonusesView';
