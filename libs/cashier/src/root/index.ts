export { CashierRoot } from './CashierRoot';
