/*
 * Carries out what a message of the provider's page asks for: closing, opening a link in the
 * browser, or taking in an analytics event. An event is reported first and can then act as well: a
 * click leads to a callback of the app, and some payment attempts start a location check. The
 * handlers are optional, and a missing one throws nothing.
 */
import { SUPPORT_PHONE_TEL } from '@varantis/account-flow/support';
import { openUrl } from '@varantis/platform';
import { logNuvei, logNuveiAnalytics, warnNuvei } from './nuveiLog';
import {
  DEPOSIT_EVENT,
  POSTMESSAGE_ACTION,
  toAnalyticsRecord,
  USER_CLICK_ACTION,
  WITHDRAWAL_EVENT,
  type NuveiPostMessageEvent,
} from './pageMessages';
import { handleNuveiAnalyticsEvent } from './reportPageEvent';

export interface ActionIntentCallbacks {
  onShowTransactionHistory?: () => void;
  onShowChat?: () => void;
  onCallSupport?: () => void;
  onShowLimits?: () => void;
  onBackToAccount?: () => void;
  onViewPaymentSupport?: () => void;
}

export interface NuveiHandlers {
  onClose?: () => void;
  onGeoComplianceCheck?: (reason: 'DEPOSIT' | 'WITHDRAWAL') => void;
  onOpenInBrowser?: (url: string) => void;
  actionIntentCallbacks?: ActionIntentCallbacks;
}

/** Links of the page, by their names without spaces and underscores. */
const ACTION_INTENT: Partial<Record<string, keyof ActionIntentCallbacks>> = {
  showtrxhistory: 'onShowTransactionHistory',
  startchat: 'onShowChat',
  callsupport: 'onCallSupport',
  showlimits: 'onShowLimits',
  backtomyaccount: 'onBackToAccount',
  viewpaymentsupport: 'onViewPaymentSupport',
};
/**
 * Written as `cleanKey` leaves them, so `close_popup` from the page matches too.
 */
const CLOSE_INTENTS = ['closeiframe', 'closepopup'];

/**
 * Keeps the case: `show_trx history` becomes `showtrxhistory`, but `Close_Popup` becomes
 * `ClosePopup` and matches no entry.
 */
const cleanKey = (text = ''): string => text.replace(/[ _]/g, '');

async function dialSupport(): Promise<void> {
  logNuvei('No onCallSupport callback, falling back to the dialer');
  if (!(await openUrl(SUPPORT_PHONE_TEL))) warnNuvei('Failed to open phone dialer:');
}

function dispatchActionIntent(intent: string, callbacks: ActionIntentCallbacks = {}): void {
  // The intent is the page's text. Without the check for own keys, `toString` would find the
  // method that objects inherit and take it for a callback's name.
  const name = Object.hasOwn(ACTION_INTENT, intent) ? ACTION_INTENT[intent] : undefined;
  const callback = name && callbacks[name];
  if (callback) callback();
  else if (name === 'onCallSupport') void dialSupport();
  else warnNuvei(name ? `No ${name} callback provided` : `Unrecognized action intent: "${intent}"`);
}

/**
 * Keeps an exception in the reporting or in a location check from stopping the steps after it. It
 * catches what is thrown at once, not a promise that rejects later.
 */
function attempt(work: () => void, complaint: string): void {
  try {
    work();
  } catch (error) {
    warnNuvei(complaint, error);
  }
}

function handleNuveiAnalytics(payload: unknown, handlers: NuveiHandlers): void {
  const record = toAnalyticsRecord(payload);
  const { action, intent } = record;
  logNuveiAnalytics('Analytics event start:', record);
  // Comes before the click is acted on, so the event is reported even if a callback then throws.
  attempt(() => handleNuveiAnalyticsEvent(record), 'handleNuveiAnalyticsEvent threw unexpectedly:');

  if (action === USER_CLICK_ACTION && intent) {
    const name = cleanKey(intent);
    if (CLOSE_INTENTS.includes(name)) handlers.onClose?.();
    else dispatchActionIntent(name, handlers.actionIntentCallbacks);
  }
  const check = (reason: 'DEPOSIT' | 'WITHDRAWAL') =>
    attempt(() => handlers.onGeoComplianceCheck?.(reason), `Geo compliance check failed for ${reason}:`);
  // `attempted_first_deposit` asks for a check and a plain `attempted_deposit` doesn't, while
  // `attempted_withdraw` does each time.
  if (action === DEPOSIT_EVENT.ATTEMPT_FIRST) check('DEPOSIT');
  if (action === WITHDRAWAL_EVENT.ATTEMPT) check('WITHDRAWAL');
}

/** Does what a checked message of the page asks for. */
export function handleNuveiAction({ action, url, payload }: NuveiPostMessageEvent, handlers: NuveiHandlers): void {
  if (action === POSTMESSAGE_ACTION.CLOSE) handlers.onClose?.();
  else if (action === POSTMESSAGE_ACTION.ANALYTICS) handleNuveiAnalytics(payload, handlers);
  else if (action === POSTMESSAGE_ACTION.OPEN_IN_BROWSER) {
    if (url) handlers.onOpenInBrowser?.(url);
    else warnNuvei('open_in_browser event missing URL');
  }
}
