/*
 * Sends the analytics events for closing an account, reactivating one and merging accounts. Events
 * without details are made by plain, and the others pass their fields on unchanged. A successful
 * closure is the one case that is reported to monitoring as well.
 */
import { logEvent } from '@varantis/core-analytics';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';

/**
 * Gives back a function, so nothing is logged while the module loads, only when the sender is
 * called.
 */
const plain = (name: string) => () => logEvent({ name, parameters: {} });

/**
 * Written out instead of made with plain because it has to tell two services.
 */
export function trackCloseAccountSuccess(): void {
  logEvent({ name: 'close_account_success', parameters: {} });
  monitoring.captureUserEvent({ domain: DOMAIN.ACCOUNT, metric: 'close_account.completed', result: 'Success' });
}
export const trackCloseAccountConfirmed = plain('close_account_confirmed');
export const trackCloseAccountError = plain('close_account_error');

export const trackAccountClosureCompleted = (fields: {
  closure_reason: string;
  /** In seconds, from the first showing of the form. */
  time_to_complete: number;
  cs_modal_shown: boolean;
  cs_chat_declined: boolean;
  had_balance: boolean;
}) => logEvent({ name: 'account_closure_completed', parameters: fields });

export const trackAccountClosureFailed = (fields: {
  closure_reason: string;
  failure_reason: string;
  /**
   * Sent as null when there is no code, as nothing here filters the fields.
   */
  error_code: string | number | null;
  error_message: string;
}) => logEvent({ name: 'account_closure_failed', parameters: fields });

/**
 * The count comes from the caller; no tally is kept here.
 */
export const trackAccountClosureErrorRetryTapped = (retry_count: number) =>
  logEvent({ name: 'account_closure_error_retry_tapped', parameters: { retry_count } });
export const trackAccountClosureCsModalViewed = (closure_reason: string) =>
  logEvent({ name: 'account_closure_cs_modal_viewed', parameters: { closure_reason } });
export const trackAccountClosureCsModalBypassed = (closure_reason: string) =>
  logEvent({ name: 'account_closure_cs_modal_bypassed', parameters: { closure_reason } });

export const trackAccountReactivationTapped = plain('account_reactivation_tapped');
export const trackAccountReactivationModalViewed = plain('account_reactivation_modal_viewed');
export const trackAccountReactivationDismissed = plain('account_reactivation_dismissed');
export const trackAccountReactivationCompleted = plain('account_reactivation_completed');

/**
 * A missing session is sent as null, so the parameter is present in either case.
 */
export const trackMergeCompleted = (fields: { winning_global_id: string; pam_session_id: string | null }) =>
  logEvent({ name: 'merge_completed', parameters: fields });
