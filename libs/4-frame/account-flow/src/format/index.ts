export {
  elapsedSecondsSince,
  formatAddress,
  formatCityStateZip,
  formatDateOfBirth,
  formatDateTime,
  formatEndDate,
  formatPhone,
  formatRequestDate,
  maskPhoneLast4,
  verificationChannelFromContact,
} from './display';
