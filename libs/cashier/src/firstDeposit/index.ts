export { FTQDCashierEntry } from './FTQDCashierEntry';
