export { CashOutButton } from './CashOutButton';
export { useCashoutButton } from './useCashoutButton';
