/** The player's bonuses: tiles, their page, the sheet with a bonus's details. */
export { BonusDetailSheet, useBetNowNavigation } from './BonusDetailSheet';
export { BonusDetailSheetBody } from './BonusDetailSheetBody';
export { BonusesView } from './BonusesView';
export { BonusForYouCarousel } from './BonusForYouCarousel';
export { CasinoBonusCashDisplay } from './CasinoBonusCashDisplay';
export { GoldDivider } from './GoldDivider';
export { BonusTileFrame, BonusTileSwitch, PickAndWinTile, RewardCreditsTile } from './tiles';
export { RewardCreditsBanner } from './RewardCreditsBanner';
export { useBonusPress, useLaunchVozizuz } from './press';
