export {
  CAN_DOLLAR,
  formatAccountBalance,
  formatAccountBalanceLedger,
  formatCentsToDollars,
  formatCurrency,
  formatDollarDisplay,
  isCanadianRegion,
  US_DOLLAR,
} from './money';
export {
  capitalize,
  elapsedSecondsSince,
  formatAddress,
  formatCityStateZip,
  formatDateOfBirth,
  formatDateTime,
  formatFullDate,
  formatPhone,
  formatRequestDate,
  maskPhoneLast4,
  verificationChannelFromContact,
} from './display';
