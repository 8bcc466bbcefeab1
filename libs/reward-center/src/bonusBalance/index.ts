export { BonusBalanceInfoPopup } from './BonusBalanceInfoPopup';
