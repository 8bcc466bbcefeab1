export {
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
