/*
 * Maps each origin of a cashier error to its title, message and buttons. CashierErrorModal draws
 * an entry, using its texts where the error brings none that may be shown, and the container reads
 * the same entry for the label and for what a dismissal does. The buttons only name an action;
 * runErrorAction gives the name its effect.
 */
import type { CashierErrorOrigin } from '../store/types';

/**
 * A name added here also needs an effect in the ACTIONS of errorActions, whose Record type demands
 * one. Those effects are skipped when the cashier isn't open, but "openAgain" calls the error's
 * own `retry` and "confirmIdentity" opens the verification in either case.
 */
export type CashierErrorAction =
  | 'tryAgain'
  | 'openAgain'
  | 'confirmIdentity'
  | 'changeMethod'
  | 'dismissToWithdrawalMethods'
  | 'dismissToMethods'
  | 'goBackAndRefetchDeposit'
  | 'close'
  | 'leaveCashier'
  | 'refetchWithdrawal';

/**
 * The text promises nothing by itself. "Try again" stands for "tryAgain" on a failed deposit but
 * for "dismissToWithdrawalMethods" on a failed withdrawal connection.
 */
interface ErrorButton {
  text: string;
  action: CashierErrorAction;
}

/**
 * Whether there is a secondary button also decides what dismissing the sheet does: with one it is
 * a plain "close", without one it runs the primary action. Adding a second button to
 * payment_window_closed would therefore stop a dismissal from reading the deposit methods again.
 */
interface ErrorModalEntry {
  title: string;
  message: string;
  buttons: { primary: ErrorButton; secondary?: ErrorButton };
}

/**
 * Only closes the modal and leaves the view below as it was. After a crash the container adds the
 * recovery, so that entry can use it too.
 */
const CLOSE: ErrorButton = { text: 'Close', action: 'close' };
/**
 * Sends nothing again. The modal closes, and the player repeats the step from the view underneath.
 */
const TRY_AGAIN: ErrorButton = { text: 'Try again', action: 'tryAgain' };

/**
 * The Record type requires an entry for each origin, so the lookups by origin need no fallback.
 * Origins with a next step offer it as the primary button; those that the player can't change
 * here, such as cool_off or identity_review, have nothing but "Close". "openAgain" belongs where
 * the error can carry a `retry`, since without one it merely closes the modal.
 */
export const ERROR_MODAL_CONFIG: Record<CashierErrorOrigin, ErrorModalEntry> = {
  opening: {
    title: "The cashier didn't open",
    message: 'Unable to open the cashier. Please try again.',
    buttons: { primary: { text: 'Try Again', action: 'openAgain' }, secondary: CLOSE },
  },
  deposit: {
    title: "We couldn't process your payment",
    message: 'Your deposit could not be processed. Please try again.',
    buttons: { primary: TRY_AGAIN, secondary: { text: 'Use a Different Payment Method', action: 'changeMethod' } },
  },
  withdrawal: {
    title: "We couldn't process your withdrawal",
    message: 'Your withdrawal could not be processed.',
    buttons: {
      primary: TRY_AGAIN,
      secondary: { text: 'Use a Different Payment Method', action: 'dismissToWithdrawalMethods' },
    },
  },
  late_failure: {
    title: "It didn't go through",
    message: 'Please check your balance.',
    buttons: { primary: CLOSE },
  },
  deposit_connect: {
    title: 'Unable to connect account',
    message: "We couldn't link your bank account. Please try again or choose a different method.",
    buttons: { primary: TRY_AGAIN, secondary: { text: 'Use a Different Payment Method', action: 'changeMethod' } },
  },
  withdrawal_connect: {
    title: 'Unable to connect account',
    message: "We couldn't link your account for withdrawals. Please try again or choose a different method.",
    buttons: { primary: { text: 'Try again', action: 'dismissToWithdrawalMethods' } },
  },
  delete_method: {
    title: 'Unable to remove payment method',
    message: "We couldn't remove this payment method. Please try again.",
    buttons: { primary: TRY_AGAIN, secondary: { text: 'Close', action: 'dismissToMethods' } },
  },
  cancel_withdrawal: {
    title: 'Unable to cancel withdrawal',
    message: "We couldn't cancel this withdrawal. Please try again.",
    buttons: { primary: { text: 'Close', action: 'dismissToWithdrawalMethods' } },
  },
  payment_unfinished: {
    title: 'Finish your payment?',
    message: 'It may still wait for your approval. You can go back to its page, or cancel it.',
    buttons: {
      primary: { text: 'Continue', action: 'openAgain' },
      secondary: { text: 'Cancel Payment', action: 'close' },
    },
  },
  payment_window_closed: {
    title: 'Payment window closed',
    message:
      'You closed the payment window before it could finish. Your deposit may still be processing — please check your balance before trying again.',
    buttons: { primary: { text: 'OK', action: 'goBackAndRefetchDeposit' } },
  },
  popup_blocked: {
    title: 'Popup blocked',
    message: 'Your browser blocked the payment window from opening. Please allow popups for this site and try again.',
    buttons: { primary: CLOSE },
  },
  account_connection_closed: {
    title: "Couldn't confirm account connection",
    message:
      'You closed the window before the connection could be confirmed. Your account may have been linked successfully — return to withdrawals to check.',
    buttons: { primary: { text: 'Ok', action: 'refetchWithdrawal' } },
  },
  nuvei_error: {
    title: 'There was an error loading the cashier',
    message: 'There was a problem loading the cashier. Please try again later.',
    buttons: { primary: CLOSE },
  },
  refund: {
    title: "We couldn't process your refund",
    message: 'Your refund could not be processed. Please try again.',
    buttons: { primary: TRY_AGAIN, secondary: CLOSE },
  },
  crash: {
    title: 'There was an error',
    message: 'Something went wrong. Please try again.',
    buttons: { primary: CLOSE },
  },
  permission_deposit: {
    title: 'Deposits are disabled for your account',
    message: 'You are currently unable to make deposits. Please contact support for assistance.',
    buttons: { primary: CLOSE },
  },
  cool_off: {
    title: 'You are within a Cool Off period',
    message: "You can't make deposits until it has ended. You can still withdraw funds.",
    buttons: { primary: CLOSE },
  },
  identity: {
    title: 'Confirm your identity first',
    message: 'You can make deposits as soon as we have confirmed your identity.',
    buttons: { primary: { text: 'Confirm Identity', action: 'confirmIdentity' }, secondary: CLOSE },
  },
  identity_review: {
    title: "We're reviewing your documents",
    message: "Once your identity is verified, you'll be able to deposit.",
    buttons: { primary: CLOSE },
  },
  permission_withdrawal: {
    title: 'Withdrawals are disabled for your account',
    message: 'You are currently unable to make withdrawals. Please contact support for assistance.',
    buttons: { primary: CLOSE },
  },
  cashier_disabled: {
    title: 'Withdrawals and Deposits are disabled',
    message: 'Due to current policy, you are unable to perform this transaction at this time.',
    buttons: { primary: CLOSE },
  },
};
