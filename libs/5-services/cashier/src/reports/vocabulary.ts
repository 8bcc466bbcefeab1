/*
 * Fixes the strings under which the cashier is reported: names of events, keys of their
 * parameters, and the values some of those take. The objects declared `as const` keep their exact
 * texts as types, so code refers to a member and a misspelt one does not compile. The two records
 * at the end translate the cashier's own terms, an entry point and a payment method, into reported
 * values. Near twins are separate entries: DEPOSIT_STARTS sends "deposit_starts" and DEPOSIT_START
 * sends "deposit_start", so one can't stand in for the other.
 */
import type { PaymentMethodName } from '../methods/catalogue';
import type { CashierOrigin } from '../store/types';

// Outside providers read these names: "deposit_success" and "deposit_starts" above all.

export const Events = {
  CTA_CLICK: 'cta_click',
  DEPOSIT_STARTS: 'deposit_starts',
  DEPOSIT_ATTEMPT: 'deposit_attempt',
  DEPOSIT_SUCCESS: 'deposit_success',
  FIRST_TIME_DEPOSIT: 'first_time_deposit',
  DEPOSIT_FAILED: 'deposit_failed',
  CASHIER_START: 'cashier_start',
  DEPOSIT_START: 'deposit_start',
  WITHDRAWAL_CASHIER_START: 'withdrawal_cashier_start',
  WITHDRAWAL_START: 'withdrawal_start',
  WITHDRAWAL_ATTEMPT: 'withdrawal_attempt',
  WITHDRAWAL_SUCCESS: 'withdrawal_success',
  WITHDRAWAL_FAILURE: 'withdrawal_failure',
  REFUND_CASHIER_START: 'refund_cashier_start',
  REFUND_START: 'refund_start',
  REFUND_ATTEMPT: 'refund_attempt',
  REFUND_SUCCESS: 'refund_success',
  REFUND_FAILURE: 'refund_failure',
  FORM_NEXT: 'form_next',
  SCREEN_VIEW: 'screen_view',
} as const;

/**
 * Most keys are in snake case, but "currencyCode", "eventId", "playerId" and "globalId" are not,
 * so a key can't be derived from its member's name. CURRENCY and CURRENCY_CODE are two different
 * keys.
 */
export const Params = {
  CTA_TEXT: 'cta_text',
  LOCATION: 'location',
  SCREEN_NAME: 'screen_name',
  COMPONENT: 'component',
  PAYMENT_METHOD: 'payment_method',
  ERROR_TYPE: 'error_type',
  ERROR_MESSAGE: 'error_message',
  ERROR_CODE: 'error_code',
  REJECTED: 'rejected',
  AMOUNT: 'amount',
  CURRENCY: 'currency',
  CURRENCY_CODE: 'currencyCode',
  START_FROM_LOCATION: 'start_from_location',
  PAYMENT_TYPE: 'payment_type',
  FIRST_DEPOSIT: 'first_deposit',
  DEPOSIT_PROCESSOR: 'deposit_processor',
  SUGGESTED_AMOUNT: 'suggested_amount',
  UPO_USED: 'upo_used',
  SAVE_METHOD: 'save_method',
  SAVED_METHOD: 'saved_method',
  FORM_VERSION: 'form_version',
  FORM_STATUS: 'form_status',
  REGISTERED_STATE: 'registered_state',
  JURISDICTION: 'jurisdiction',
  DEPOSIT_ID: 'deposit_id',
  DEPOSIT_METHOD_CHANGED: 'deposit_method_changed',
  BILLING_ZIP: 'billing_zip',
  EVENT_ID: 'eventId',
  PLAYER_ID: 'playerId',
  EMAIL: 'email',
  GLOBAL_ID: 'globalId',
  CASHIER_TYPE: 'cashier_type',
  AEROPAY_STATUS: 'aeropay_status',
  AEROPAY_STEP: 'aeropay_step',
  IS_ONLY_AEROSYNC: 'is_only_aerosync',
  PROMO_CODE: 'promo_code',
  TYPE: 'type',
  SUB_TYPE: 'sub_type',
  CLASS_NAME: 'class_name',
} as const;

export const ScreenNames = {
  VRN_CASHIER_QD: 'vrn_cashier_qd',
  VRN_CASHIER_FTQD: 'vrn_cashier_ftqd',
  VRN_CASHIER_WD: 'vrn_cashier_wd',
  VRN_CASHIER_REFUND: 'vrn_cashier_refund',
} as const;

/**
 * QD gives "quick_deposit", the same text as FormVersions.QUICK_DEPOSIT, yet a change to one does
 * not reach the other.
 */
export const Components = { FTQD: 'ftqd', QD: 'quick_deposit', VRN_CASHIER: 'vrn_cashier' } as const;

export const FormVersions = {
  FTQD: 'ftqd',
  STANDARD_DEPOSIT: 'standard_deposit',
  QUICK_DEPOSIT: 'quick_deposit',
} as const;

export const CtaLocations = { FTQD_START: 'ftqd_start' } as const;

/**
 * Lower-casing the origin would not do: ACCOUNT becomes "my_account" and IGAME "casino_game". A
 * new CashierOrigin does not compile until it has a line here.
 */
export const ENTRY_POINT_TO_LOCATION: Record<CashierOrigin, string> = {
  HEADER: 'header',
  ACCOUNT: 'my_account',
  BETSLIP: 'betslip',
  IGAME: 'casino_game',
  FTQD: 'first_time_quick_deposit',
  WITHDRAWAL: 'withdrawal',
  REGISTRATION: 'registration',
};

/**
 * The lookup needs the exact spelling of PaymentMethodName, spaces and signs included: "Online
 * Banking" gives "online_banking", while "Online Banking CA" has its own value.
 */
export const METHOD_TYPE_TO_ANALYTICS: Record<PaymentMethodName, string> = {
  Cards: 'card',
  PayPal: 'paypal',
  Venmo: 'venmo',
  'Online Banking': 'online_banking',
  WireTransfer: 'wire_transfer',
  'Interac E-Transfer': 'interac',
  'Varantis Rewards Visa Credit Card': 'rewards_credit_card',
  'Online Banking CA': 'online_banking_ca',
  'Sightline Play+': 'play_plus',
  PayNearMe: 'paynearme',
  'ACH e-Check': 'ach',
  Retail: 'retail',
};
