export {
  trackCasinoSettingsViewed,
  trackPaymentsAndBankingViewed,
  trackSelectLocationJurisdictionSelected,
  trackYearEndSummaryDocumentState,
} from './menuEvents';
