export { useCashoutSubscriptions } from '@varantis/betslip-data/cashout';
export { CashOutButton } from './CashOutButton';
export { CashOutButtonState } from './cashoutButtonState';
export { useCashoutButton } from './useCashoutButton';
export type { CashoutButtonBet } from './useCashoutButton';
