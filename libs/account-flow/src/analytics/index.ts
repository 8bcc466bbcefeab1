export {
  trackCasinoSettingsViewed,
  trackPaymentsAndBankingViewed,
  trackSelectLocationJurisdictionSelected,
} from './menuEvents';
