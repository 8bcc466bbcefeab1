export {
  trackAccountProfileChangeCanceled,
  trackAccountProfileChangeCompleted,
  trackAccountProfileChangeFailed,
  trackAccountProfileChangeStarted,
  trackCtaClick,
  trackFlowErrorEvent,
  trackFormFlow,
  trackFormNext,
  trackFormStepField,
  trackOneTimePasscode,
  trackVerificationCodeSent,
  trackVerificationCompleted,
} from './changeEvents';
export type { ChangedField } from './changeEvents';
export {
  trackAccountClosureCompleted,
  trackAccountClosureCsModalBypassed,
  trackAccountClosureCsModalViewed,
  trackAccountClosureErrorRetryTapped,
  trackAccountClosureFailed,
  trackAccountReactivationCompleted,
  trackAccountReactivationDismissed,
  trackAccountReactivationModalViewed,
  trackAccountReactivationTapped,
  trackCloseAccountConfirmed,
  trackCloseAccountError,
  trackCloseAccountSuccess,
  trackMergeCompleted,
} from './closureEvents';
export {
  trackCasinoSettingsViewed,
  trackPaymentsAndBankingViewed,
  trackSelectLocationJurisdictionSelected,
  trackYearEndSummaryDocumentState,
} from './menuEvents';
export {
  isUpdateLimitReached,
  reportCloseAccountError,
  reportPasswordUpdateError,
  reportProfileUpdateError,
  reportReactivateAccountError,
  UPDATE_LIMIT_REACHED,
} from './selfServiceMonitoring';
