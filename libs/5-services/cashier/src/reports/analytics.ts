/*
 * Turns what happens in the cashier into analytics events, each sent through logEvent. Most
 * deposit and withdrawal events combine the caller's details with a snapshot that
 * getCashierContext takes from the store, while refund events rely on the caller's details and the
 * jurisdiction. Because the store is read at the moment of the call, an event has to be tracked
 * before the selected method or entry point is changed or cleared. Optional parameters are left
 * out rather than sent empty, by one of two helpers that differ in how they treat false, zero and
 * empty text.
 */
import { generateUUID, logEvent, type AnalyticsParameters } from '@varantis/core-analytics';
import { authState } from '@varantis/core-auth';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { Ach } from '../api/schemas';
import { getState } from '../store/cashierState';
import {
  Components,
  CtaLocations,
  ENTRY_POINT_TO_LOCATION,
  Events,
  FormVersions,
  METHOD_TYPE_TO_ANALYTICS,
  Params,
  ScreenNames,
} from './vocabulary';

/**
 * Empty text while no jurisdiction is known, so the parameter is still sent.
 */
const registeredState = (): string => getCurrentJurisdiction()?.jurisdictionCode ?? '';

/** For parameters that are there only when there is something to say: no empty text and no zero. */
const whenSet = (key: string, value: string | number | null | undefined): AnalyticsParameters =>
  value ? { [key]: value } : {};
/** False is something to say. */
const whenGiven = (key: string, value: unknown): AnalyticsParameters => (value === undefined ? {} : { [key]: value });

/**
 * Every entry point other than WITHDRAWAL and FTQD, null included, gets the quick deposit screen.
 */
function screenOf(entryPoint: string | null): string {
  if (entryPoint === 'WITHDRAWAL') return ScreenNames.VRN_CASHIER_WD;
  return entryPoint === 'FTQD' ? ScreenNames.VRN_CASHIER_FTQD : ScreenNames.VRN_CASHIER_QD;
}

/**
 * Splits the entry points differently from screenOf: ACCOUNT has the quick deposit screen but the
 * standard deposit form. Null falls to the quick deposit version.
 */
function formVersionOf(entryPoint: string | null): string {
  if (entryPoint === 'FTQD') return FormVersions.FTQD;
  return entryPoint === 'ACCOUNT' ? FormVersions.STANDARD_DEPOSIT : FormVersions.QUICK_DEPOSIT;
}

/**
 * Reads the store afresh on each call and subscribes to nothing. Without an entry point or a
 * selected method the matching texts are empty, so events keep these keys.
 */
function getCashierContext() {
  const { ui, transaction, paymentMethods, withdrawal } = getState();
  const { entryPoint } = ui;
  const { selectedMethod } = transaction;
  return {
    startFromLocation: entryPoint ? ENTRY_POINT_TO_LOCATION[entryPoint] : '',
    paymentType: selectedMethod ? METHOD_TYPE_TO_ANALYTICS[selectedMethod.type] : '',
    upoUsed: selectedMethod?.isSaved ?? false,
    firstDeposit: paymentMethods.isFirstDeposit,
    screenName: screenOf(entryPoint),
    formVersion: formVersionOf(entryPoint),
    registeredState: registeredState(),
    isFTQD: entryPoint === 'FTQD',
    savedMethodCount: withdrawal.savedMethods.length,
  };
}

type Context = ReturnType<typeof getCashierContext>;

/**
 * Deposit events carry the registered state only for FTQD; withdrawal and refund events add it
 * themselves, whatever the entry point.
 */
const stateOfFTQD = ({ isFTQD, registeredState: state }: Context): AnalyticsParameters =>
  isFTQD ? { [Params.REGISTERED_STATE]: state } : {};

function depositProcessor(): 'aeropay' | 'nuvei' {
  const { transaction, paymentMethods } = getState();
  // Both conditions are needed: with AeroPay as the bank provider, a card deposit still counts as
  // nuvei, and so does Online Banking through another provider.
  const isAeropay = transaction.selectedMethod?.type === 'Online Banking' && paymentMethods.ach?.provider === 'AeroPay';
  return isAeropay ? 'aeropay' : 'nuvei';
}

// Deposits

export function trackCashierStart(): void {
  const context = getCashierContext();
  // The saved flag looks at the deposit methods here. The savedMethodCount of the context counts
  // the withdrawal methods and serves trackWithdrawalCashierStart.
  logEvent({
    name: Events.CASHIER_START,
    parameters: {
      [Params.START_FROM_LOCATION]: context.startFromLocation,
      [Params.FIRST_DEPOSIT]: context.firstDeposit,
      [Params.SAVED_METHOD]: getState().paymentMethods.saved.length > 0,
      [Params.FORM_VERSION]: context.formVersion,
      [Params.SCREEN_NAME]: context.screenName,
      ...stateOfFTQD(context),
    },
  });
}

/**
 * Takes nothing from the store. Called without details it sends no parameters, and an amount of 0
 * is dropped like a missing one.
 */
export const trackDepositStarts = (details: { amount?: number; method?: string; jurisdiction?: string } = {}): void =>
  logEvent({
    name: Events.DEPOSIT_STARTS,
    parameters: {
      ...whenSet('amount', details.amount),
      ...whenSet('method', details.method),
      ...whenSet('jurisdiction', details.jurisdiction),
    },
  });

export function trackDepositStart({ depositMethodChanged }: { depositMethodChanged: boolean }): void {
  const context = getCashierContext();
  logEvent({
    name: Events.DEPOSIT_START,
    parameters: {
      [Params.START_FROM_LOCATION]: context.startFromLocation,
      [Params.PAYMENT_TYPE]: context.paymentType,
      [Params.UPO_USED]: context.upoUsed,
      [Params.DEPOSIT_METHOD_CHANGED]: depositMethodChanged,
      [Params.FIRST_DEPOSIT]: context.firstDeposit,
      [Params.FORM_VERSION]: context.formVersion,
      [Params.SCREEN_NAME]: context.screenName,
      ...stateOfFTQD(context),
    },
  });
}

interface DepositAttempt {
  amount: number;
  /**
   * False is sent as a choice of the player; undefined leaves the parameter out.
   */
  saveMethod?: boolean;
  suggestedAmount: boolean;
}

export function trackDepositAttempt({ amount, saveMethod, suggestedAmount }: DepositAttempt): void {
  const context = getCashierContext();
  logEvent({
    name: Events.DEPOSIT_ATTEMPT,
    parameters: {
      [Params.START_FROM_LOCATION]: context.startFromLocation,
      [Params.PAYMENT_TYPE]: context.paymentType,
      [Params.AMOUNT]: amount,
      [Params.CURRENCY]: 'USD',
      [Params.FIRST_DEPOSIT]: context.firstDeposit,
      [Params.DEPOSIT_PROCESSOR]: depositProcessor(),
      [Params.SUGGESTED_AMOUNT]: suggestedAmount,
      [Params.UPO_USED]: context.upoUsed,
      [Params.FORM_VERSION]: context.formVersion,
      [Params.SCREEN_NAME]: context.screenName,
      ...stateOfFTQD(context),
      ...whenGiven(Params.SAVE_METHOD, saveMethod),
    },
  });
}

interface DepositSuccess extends DepositAttempt {
  depositId: string;
  billingZip?: string;
  /**
   * Overrides the store's first deposit flag when given.
   */
  isFirstDeposit?: boolean;
}

export function trackDepositSuccess(deposit: DepositSuccess): void {
  const context = getCashierContext();
  // Only null or undefined falls back to the store, so a caller's false wins even while the store
  // still says true.
  const isFirstDeposit = deposit.isFirstDeposit ?? context.firstDeposit;
  const user = authState.user.peek();
  // Built once because both events below use it: they share one EVENT_ID, and a second call to
  // generateUUID would give them different ones. The amount goes out as text here, 25 as '25',
  // whereas the attempt and failure events send the number.
  const parameters = {
    [Params.COMPONENT]: context.isFTQD ? Components.FTQD : Components.VRN_CASHIER,
    [Params.START_FROM_LOCATION]: context.startFromLocation,
    [Params.PAYMENT_TYPE]: context.paymentType,
    [Params.AMOUNT]: String(deposit.amount),
    [Params.CURRENCY]: 'USD',
    [Params.FIRST_DEPOSIT]: isFirstDeposit,
    [Params.DEPOSIT_PROCESSOR]: depositProcessor(),
    [Params.SUGGESTED_AMOUNT]: deposit.suggestedAmount,
    [Params.UPO_USED]: context.upoUsed,
    [Params.DEPOSIT_ID]: deposit.depositId,
    [Params.FORM_VERSION]: context.formVersion,
    [Params.SCREEN_NAME]: context.screenName,
    ...whenGiven(Params.SAVE_METHOD, deposit.saveMethod),
    ...whenSet(Params.BILLING_ZIP, deposit.billingZip),
    ...stateOfFTQD(context),
    [Params.EVENT_ID]: generateUUID(),
    [Params.JURISDICTION]: context.registeredState,
    [Params.CURRENCY_CODE]: 'USD',
    [Params.PLAYER_ID]: authState.playerId.peek() ?? '',
    [Params.EMAIL]: user?.email ?? '',
    [Params.GLOBAL_ID]: user?.globalId ?? '',
    firstTimeDeposit: isFirstDeposit,
  };
  logEvent({ name: Events.DEPOSIT_SUCCESS, parameters });
  // Later deposits end here with one event; a first deposit sends two.
  if (!isFirstDeposit) return;
  // Adds the registered state for every entry point, since the shared parameters hold it under
  // that key only for FTQD.
  logEvent({
    name: Events.FIRST_TIME_DEPOSIT,
    parameters: { ...parameters, [Params.REGISTERED_STATE]: context.registeredState },
  });
}

/**
 * The common part of a failed deposit and a failed withdrawal, from which errorOf takes the three
 * error parameters.
 */
interface Failure {
  amount: number;
  errorCode: string | number;
  errorMessage: string;
  errorType: string;
}

const errorOf = ({ errorCode, errorMessage, errorType }: Failure): AnalyticsParameters => ({
  [Params.ERROR_CODE]: errorCode,
  [Params.ERROR_MESSAGE]: errorMessage,
  [Params.ERROR_TYPE]: errorType,
});

/**
 * A failure without a deposit id or zip is still reported: both parameters are dropped when
 * missing or empty. Unlike trackDepositSuccess, it has only the store to say whether this was a
 * first deposit.
 */
export function trackDepositFailed(deposit: Failure & { depositId?: string; billingZip?: string }): void {
  const context = getCashierContext();
  logEvent({
    name: Events.DEPOSIT_FAILED,
    parameters: {
      [Params.START_FROM_LOCATION]: context.startFromLocation,
      [Params.PAYMENT_TYPE]: context.paymentType,
      [Params.AMOUNT]: deposit.amount,
      [Params.CURRENCY]: 'USD',
      [Params.FIRST_DEPOSIT]: context.firstDeposit,
      ...errorOf(deposit),
      [Params.DEPOSIT_PROCESSOR]: depositProcessor(),
      [Params.UPO_USED]: context.upoUsed,
      [Params.FORM_VERSION]: context.formVersion,
      [Params.SCREEN_NAME]: context.screenName,
      ...stateOfFTQD(context),
      ...whenSet(Params.DEPOSIT_ID, deposit.depositId),
      ...whenSet(Params.BILLING_ZIP, deposit.billingZip),
    },
  });
}

// Withdrawals

export function trackWithdrawalCashierStart({ startFromLocation }: { startFromLocation: string }): void {
  // The start location comes from the caller, because the store's entry point may be another one:
  // useContinueToWithdrawal passes 'refunds' for a player who came from there. The screen is fixed
  // for the same reason.
  const context = getCashierContext();
  logEvent({
    name: Events.WITHDRAWAL_CASHIER_START,
    parameters: {
      [Params.START_FROM_LOCATION]: startFromLocation,
      [Params.SCREEN_NAME]: ScreenNames.VRN_CASHIER_WD,
      [Params.SAVED_METHOD]: context.savedMethodCount > 0,
      [Params.REGISTERED_STATE]: context.registeredState,
    },
  });
}

/**
 * Builds the four withdrawal events below. Without an amount neither amount nor currency is sent,
 * as spreading false adds no keys; an amount of 0 is sent together with 'USD', because the test is
 * for undefined. A missing error adds nothing either.
 */
function trackWithdrawal(name: string, amount?: number, error?: AnalyticsParameters): void {
  const context = getCashierContext();
  logEvent({
    name,
    parameters: {
      [Params.START_FROM_LOCATION]: context.startFromLocation,
      [Params.SCREEN_NAME]: ScreenNames.VRN_CASHIER_WD,
      [Params.PAYMENT_TYPE]: context.paymentType,
      ...(amount !== undefined && { [Params.AMOUNT]: amount, [Params.CURRENCY]: 'USD' }),
      [Params.UPO_USED]: context.upoUsed,
      ...error,
      [Params.REGISTERED_STATE]: context.registeredState,
    },
  });
}

/**
 * Passes no amount, so this event has no currency either.
 */
export const trackWithdrawalStart = (): void => trackWithdrawal(Events.WITHDRAWAL_START);
export const trackWithdrawalAttempt = ({ amount }: { amount: number }): void =>
  trackWithdrawal(Events.WITHDRAWAL_ATTEMPT, amount);
export const trackWithdrawalSuccess = ({ amount }: { amount: number }): void =>
  trackWithdrawal(Events.WITHDRAWAL_SUCCESS, amount);
export const trackWithdrawalFailure = (failure: Failure): void =>
  trackWithdrawal(Events.WITHDRAWAL_FAILURE, failure.amount, errorOf(failure));

// Refunds

interface Refund {
  /**
   * Sent as it is given: submitRefund passes the deposit's own payment method, which does not go
   * through METHOD_TYPE_TO_ANALYTICS as a selected method does.
   */
  paymentType: string;
  /** In dollars. */
  amount: number;
}

/**
 * The location and screen are fixed, so the result does not depend on the entry point in the
 * store.
 */
export const trackRefundCashierStart = (): void =>
  logEvent({
    name: Events.REFUND_CASHIER_START,
    parameters: {
      [Params.START_FROM_LOCATION]: 'refunds',
      [Params.SCREEN_NAME]: ScreenNames.VRN_CASHIER_REFUND,
      [Params.REGISTERED_STATE]: registeredState(),
    },
  });

/**
 * Shared by the four refund events. The message goes through whenGiven, so an empty one is still
 * sent with a failure, while the other three events pass undefined and lack the key.
 */
const trackRefund = (name: string, { paymentType, amount }: Refund, errorMessage?: string): void =>
  logEvent({
    name,
    parameters: {
      [Params.SCREEN_NAME]: ScreenNames.VRN_CASHIER_REFUND,
      [Params.PAYMENT_TYPE]: paymentType,
      [Params.AMOUNT]: amount,
      [Params.CURRENCY]: 'USD',
      ...whenGiven(Params.ERROR_MESSAGE, errorMessage),
      [Params.REGISTERED_STATE]: registeredState(),
    },
  });

export const trackRefundStart = (refund: Refund): void => trackRefund(Events.REFUND_START, refund);
export const trackRefundAttempt = (refund: Refund): void => trackRefund(Events.REFUND_ATTEMPT, refund);
export const trackRefundSuccess = (refund: Refund): void => trackRefund(Events.REFUND_SUCCESS, refund);
/**
 * The whole object is passed on, but trackRefund takes only the payment type and amount from it,
 * so the message has to be handed over separately.
 */
export const trackRefundFailure = (refund: Refund & { errorMessage: string }): void =>
  trackRefund(Events.REFUND_FAILURE, refund, refund.errorMessage);

export const trackRefundScreenView = (view: { screenName: string; subType: string; className: string }): void =>
  logEvent({
    name: Events.SCREEN_VIEW,
    parameters: {
      [Params.TYPE]: view.screenName,
      [Params.SUB_TYPE]: view.subType,
      [Params.CLASS_NAME]: view.className,
    },
  });

// Buttons and forms

interface CtaClick {
  ctaText: string;
  location: string;
  screenName: string;
  component: string;
  paymentMethod?: string;
  errorType?: string;
  errorMessage?: string;
  /**
   * False is reported too, unlike an empty text or a zero amount in the other optional fields.
   */
  rejected?: boolean;
  amount?: number;
}

/**
 * The one place where click events are built, so the rules for leaving out a parameter are the
 * same for all buttons. An amount of 0 is dropped, rejected: false is kept.
 */
const trackCtaClick = (click: CtaClick): void =>
  logEvent({
    name: Events.CTA_CLICK,
    parameters: {
      [Params.CTA_TEXT]: click.ctaText,
      [Params.LOCATION]: click.location,
      [Params.SCREEN_NAME]: click.screenName,
      [Params.COMPONENT]: click.component,
      ...whenSet(Params.PAYMENT_METHOD, click.paymentMethod),
      ...whenSet(Params.ERROR_TYPE, click.errorType),
      ...whenSet(Params.ERROR_MESSAGE, click.errorMessage),
      ...whenGiven(Params.REJECTED, click.rejected),
      ...whenSet(Params.AMOUNT, click.amount),
    },
  });

/**
 * Outside FTQD the location is made from the selected method: a payment type of 'card' would give
 * 'card_deposit'. In FTQD the location is fixed and the method is not part of it.
 */
export function trackDepositCtaClick(ctaText: string): void {
  const { isFTQD, paymentType, screenName } = getCashierContext();
  trackCtaClick({
    ctaText,
    screenName,
    location: isFTQD ? CtaLocations.FTQD_START : `${paymentType}_deposit`,
    component: isFTQD ? Components.FTQD : Components.QD,
  });
}

/**
 * The type keeps callers from passing a screen or component, and both are set after the spread, so
 * they would win anyway.
 */
export const trackWithdrawalCtaClick = (click: Omit<CtaClick, 'screenName' | 'component'>): void =>
  trackCtaClick({ ...click, screenName: ScreenNames.VRN_CASHIER_WD, component: Components.VRN_CASHIER });

/**
 * A label of 50 gives 'custom_amount_selected_50'. The amount is part of the button text only and
 * is not sent as a parameter.
 */
export const trackCustomAmountSelected = (label: string | number): void =>
  trackCtaClick({
    ctaText: `custom_amount_selected_${label}`,
    location: CtaLocations.FTQD_START,
    screenName: 'ftqd',
    component: Components.FTQD,
  });

/**
 * The screen comes from the caller, but the form version from the store's entry point. An empty
 * promo code counts as none.
 */
export const trackFormNext = (form: { screenName: string; ctaText: string; promoCode?: string }): void =>
  logEvent({
    name: Events.FORM_NEXT,
    parameters: {
      [Params.SCREEN_NAME]: form.screenName,
      [Params.CTA_TEXT]: form.ctaText,
      [Params.FORM_STATUS]: 'passed',
      [Params.FORM_VERSION]: getCashierContext().formVersion,
      ...whenSet(Params.PROMO_CODE, form.promoCode),
    },
  });

// Linking a bank account

function stepOf(aeropayStatus: string | null) {
  // Null and every status other than Verified and Mapped mean the first step, email_mfa.
  if (aeropayStatus === 'Verified') return 'aerosync';
  return aeropayStatus === 'Mapped' ? 'connected_accounts' : 'email_mfa';
}

export function getAeropayContext() {
  const { ui, withdrawal, paymentMethods } = getState();
  const isWithdrawal = ui.entryPoint === 'WITHDRAWAL';
  // Deposits and withdrawals each keep their own bank details, so the entry point decides which
  // are read.
  const ach: Ach | null | undefined = isWithdrawal ? withdrawal.ach : paymentMethods.ach;
  // The status counts only for AeroPay. Another provider, missing details or a missing status all
  // give null, which stepOf turns into 'email_mfa'.
  const aeropayStatus = ach?.provider === 'AeroPay' ? (ach.aeropayStatus ?? null) : null;
  return {
    cashierType: isWithdrawal ? 'withdrawal' : 'deposit',
    aeropayStatus,
    aeropayStep: stepOf(aeropayStatus),
    isOnlyAerosync: aeropayStatus === 'Verified',
  };
}

/**
 * The caller hands in the context, so an event describes the status at the time getAeropayContext
 * ran, even if the store has changed since. Names that start with 'aerosync' get a screen of their
 * own. A null status is left out, though the step derived from it is still sent.
 */
export const trackAeropayEvent = (
  name: string,
  context: ReturnType<typeof getAeropayContext> & { errorMessage?: string },
): void =>
  logEvent({
    name,
    parameters: {
      [Params.SCREEN_NAME]: name.startsWith('aerosync') ? 'vrn_cashier_aerosync' : 'vrn_cashier_aeropay',
      [Params.CASHIER_TYPE]: context.cashierType,
      ...(context.aeropayStatus !== null && { [Params.AEROPAY_STATUS]: context.aeropayStatus }),
      [Params.AEROPAY_STEP]: context.aeropayStep,
      [Params.IS_ONLY_AEROSYNC]: context.isOnlyAerosync,
      ...whenSet(Params.ERROR_MESSAGE, context.errorMessage),
    },
  });
