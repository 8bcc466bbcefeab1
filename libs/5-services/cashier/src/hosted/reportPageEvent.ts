/*
 * Translates one analytics record of the provider's page into the cashier's own events. The
 * record's action selects an event name and a status; an action without an event ends the work
 * silently. The status then shapes the parameters, which also draw on the store, the jurisdiction
 * and the signed-in player. A successful deposit is followed up before it is logged, and a first
 * one is logged under two names.
 */
import { generateUUID, logEvent } from '@varantis/core-analytics';
import { authState } from '@varantis/core-auth';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Events } from '../reports/vocabulary';
import { getState } from '../store/cashierState';
import { followPageDeposit } from './followPageDeposit';
import { DEPOSIT_EVENT, WITHDRAWAL_EVENT, type NuveiAnalyticsRecord } from './pageMessages';

/** The provider's names of payment methods. */
const PAYMENT_TYPE_MAP: Record<string, string> = {
  cc_card: 'Credit Card',
  dc_card: 'Debit Card',
  apmgw_Paypal: 'PayPal',
  apmgw_expresscheckout: 'PayPal',
  apmgw_Venmo: 'Venmo',
  apmgw_Mazooma: 'Online Banking',
  apmgw_Sightline: 'Play+',
  apmgw_PlayPlus: 'Play+',
  apmgw_PayNearMe: 'PayNearMe',
  apmgw_Aeropay: 'Aeropay',
  apmgw_VIP_Preferred: 'VIP Preferred',
};

/**
 * The page's own payment_method wins. Otherwise 'cc_card' becomes 'Credit Card', a key outside the
 * map passes through unchanged, and an empty or absent type gives 'unknown'.
 */
const resolvePaymentType = (paymentType?: string, paymentMethod?: string): string =>
  paymentMethod || (paymentType ? (PAYMENT_TYPE_MAP[paymentType] ?? paymentType) : 'unknown');

/**
 * Builds a test that holds its list of actions; the match is exact and case-sensitive.
 */
const oneOf =
  (...actions: string[]) =>
  (action: string): boolean =>
    actions.includes(action);

const isDepositSuccess = oneOf(DEPOSIT_EVENT.SUCCESS, DEPOSIT_EVENT.SUCCESS_FIRST);
const isDepositFailure = oneOf(DEPOSIT_EVENT.FAILED, DEPOSIT_EVENT.FAILED_FIRST);
const isDepositAttempt = oneOf(DEPOSIT_EVENT.ATTEMPT, DEPOSIT_EVENT.ATTEMPT_FIRST);
const isWithdrawalSuccess = oneOf(WITHDRAWAL_EVENT.SUCCESS);
const isFirstTimeDeposit = oneOf(
  DEPOSIT_EVENT.START_FIRST,
  DEPOSIT_EVENT.ATTEMPT_FIRST,
  DEPOSIT_EVENT.SUCCESS_FIRST,
  DEPOSIT_EVENT.FAILED_FIRST,
);

/**
 * Only the status 'fail' brings the error members; the other statuses bring the saved-method ones
 * instead. The deposit id falls back from the extra transaction id to the record's reference, then
 * to ''. Each call makes a new eventId.
 */
function createAnalyticsParams(
  record: NuveiAnalyticsRecord,
  formStatus: string,
  extra: { cta_text?: string; transaction_id?: string } = {},
) {
  return {
    form_status: formStatus,
    first_time_deposit: isFirstTimeDeposit(record.action),
    deposit_processor: 'Nuvei',
    payment_method: resolvePaymentType(record.payment_type, record.payment_method),
    cta_text: extra.cta_text ?? 'Deposit',
    deposit_id: extra.transaction_id ?? record.reference ?? '',
    start_from_location: getState().ui.entryPoint ?? '',
    eventId: generateUUID(),
    jurisdiction: getCurrentJurisdiction()?.jurisdictionCode ?? '',
    ...(formStatus === 'fail'
      ? { error_code: '', error_message: record.message ?? '', error_type: '' }
      : { saved_method: '', save_method: '', suggested_amount: '' }),
  };
}

/**
 * Actions such as 'started_deposit' or 'successful_cancel_withdrawal' match no branch and give
 * undefined, which tells the caller to log nothing.
 */
function eventOf(action: string): { name: string; status: string } | undefined {
  if (isDepositAttempt(action)) return { name: Events.DEPOSIT_ATTEMPT, status: 'attempt' };
  if (isDepositSuccess(action)) return { name: Events.DEPOSIT_SUCCESS, status: 'success' };
  if (isDepositFailure(action)) return { name: Events.DEPOSIT_FAILED, status: 'fail' };
  if (action === WITHDRAWAL_EVENT.ATTEMPT) return { name: Events.WITHDRAWAL_ATTEMPT, status: 'attempt' };
  if (isWithdrawalSuccess(action)) return { name: Events.WITHDRAWAL_SUCCESS, status: 'success' };
  return action === WITHDRAWAL_EVENT.FAILED ? { name: Events.WITHDRAWAL_FAILURE, status: 'fail' } : undefined;
}

/** Tells analytics what happened on the provider's page, by the names that the native cashier's events have. */
export function handleNuveiAnalyticsEvent(record: NuveiAnalyticsRecord): void {
  const { action, amount, currency } = record;
  const event = eventOf(action);
  if (!event) return;
  // Tests the event's name, because the page's actions, such as 'attempted_withdraw', do not begin
  // with that word.
  const isWithdrawal = event.name.startsWith('withdrawal');
  // An empty amount or currency spreads to nothing, so the member is left out. The amount is text,
  // so '0' is truthy and stays.
  const parameters = {
    ...createAnalyticsParams(record, event.status, isWithdrawal ? { cta_text: 'Withdraw' } : {}),
    ...(amount && { amount }),
    ...(currency && { currency, currencyCode: currency }),
    // The affiliates' conversion reads these.
    playerId: authState.playerId.peek() ?? '',
    firstTimeDeposit: isFirstTimeDeposit(action),
  };
  // Not awaited, so logging does not wait for the follow-up to finish.
  if (isDepositSuccess(action)) void followPageDeposit(record.reference);
  logEvent({ name: event.name, parameters });
  // Sent in addition to the success event with the same parameters object, so both carry the same
  // eventId.
  if (action === DEPOSIT_EVENT.SUCCESS_FIRST) logEvent({ name: Events.FIRST_TIME_DEPOSIT, parameters });
}
