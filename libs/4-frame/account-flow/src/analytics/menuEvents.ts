/*
 * Sends analytics events for the account menu: a chosen jurisdiction, two viewed screens and the
 * state of a year-end statement. Only the last one also reaches monitoring, as a success or as an
 * error.
 */
import { logEvent } from '@varantis/core-analytics';
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';

export const trackSelectLocationJurisdictionSelected = (jurisdiction: string) =>
  logEvent({ name: 'select_location_jurisdiction_selected', parameters: { jurisdiction } });

export const trackCasinoSettingsViewed = () => logEvent({ name: 'casino_settings_viewed', parameters: {} });

export const trackPaymentsAndBankingViewed = () => logEvent({ name: 'payments_and_banking_viewed', parameters: {} });

/** How far the player's year-end statement is. A finished one and one that failed are watched by monitoring too. */
export function trackYearEndSummaryDocumentState(state: string, context: { year?: number } = {}): void {
  // Logged for every state, whereas only "completed" and "errored" go on to monitoring.
  logEvent({ name: 'year_end_summary_document_state', parameters: { state } });
  if (state === 'completed') {
    monitoring.captureUserEvent({
      domain: DOMAIN.ACCOUNT,
      metric: 'year_end_summary.document_completed',
      result: 'Success',
      context: createEventContext(context),
    });
  }
  if (state === 'errored') {
    // With 2023 the message ends in "failed (year 2023)"; without a year the addition is dropped.
    const year = context.year ? ` (year ${context.year})` : '';
    monitoring.captureError(new Error(`Year end summary document generation failed${year}`), {
      domain: DOMAIN.ACCOUNT,
      metric: 'year_end_summary.document_failed',
      context: createEventContext(context),
    });
  }
}
