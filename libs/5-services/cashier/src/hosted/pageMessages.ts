/*
 * Defines the wire format of the provider's page and turns its analytics payload into a flat
 * record. The event schema checks only the action and the url, and leaves data and payload
 * unknown. toAnalyticsRecord reads a payload with a second, forgiving schema, so one bad member is
 * lost instead of the whole record.
 */
import { z } from 'zod';

/**
 * The values are matched exactly against what the page sends, so their mixed spelling has to stay.
 * APP_RETURN_LINK_USED is also posted from the app to the page.
 */
export const POSTMESSAGE_ACTION = {
  CLOSE: 'close',
  CLOSE_PM_REDIRECT_IFRAME: 'close_pm_redirect_iframe',
  OPEN_IN_BROWSER: 'open_in_browser',
  APP_RETURN_LINK_USED: 'appReturnLinkUsed',
  ANALYTICS: 'analytics',
  SYNC: 'sync',
  RESIZE_HEIGHT: 'resizeHeight',
} as const;

export const USER_CLICK_ACTION = 'user_click';

export const DEPOSIT_EVENT = {
  START: 'started_deposit',
  START_FIRST: 'started_first_deposit',
  ATTEMPT: 'attempted_deposit',
  ATTEMPT_FIRST: 'attempted_first_deposit',
  SUCCESS: 'made_deposit',
  SUCCESS_FIRST: 'made_first_deposit',
  FAILED: 'failed_deposit',
  FAILED_FIRST: 'failed_first_deposit',
} as const;

export const WITHDRAWAL_EVENT = {
  ATTEMPT: 'attempted_withdraw',
  SUCCESS: 'withdrawal_request_created',
  FAILED: 'failed_withdraw',
  CANCEL: 'successful_cancel_withdrawal',
} as const;

/** What the page sends; other members are ignored. */
export const NuveiPostMessageEventSchema = z.object({
  action: z.enum([...Object.values(POSTMESSAGE_ACTION), DEPOSIT_EVENT.ATTEMPT_FIRST]),
  url: z.string().optional(),
  data: z.unknown().optional(),
  payload: z.unknown().optional(),
});

export type NuveiPostMessageEvent = z.infer<typeof NuveiPostMessageEventSchema>;

/**
 * The catch turns a wrong type into undefined, so a currency of 5 is dropped while its siblings
 * survive.
 */
const text = z.string().optional().catch(undefined);

/** A member of another type counts as absent. */
const AnalyticsPayloadSchema = z
  .object({
    action: text,
    intent: text,
    ppp_payment_method: text,
    payment_method: text,
    amount: z.unknown().optional(),
    currency: text,
    message: text,
    reason: text,
    promo_code: text,
    reference: text,
    wdRequestId: text,
  })
  .catch({});

export interface NuveiAnalyticsRecord {
  action: string;
  payment_type?: string;
  payment_method?: string;
  amount?: string;
  currency?: string;
  message?: string;
  promo_code?: string;
  intent?: string;
  reference?: string;
  wdRequestId?: string;
}

/**
 * A payload that is null or no object parses to {}, which gives the action '' and so matches no
 * event later.
 */
export function toAnalyticsRecord(payload: unknown): NuveiAnalyticsRecord {
  // An amount of 0 is kept as '0', since only null and undefined count as absent. An empty message
  // gives way to the reason.
  const { action = '', ppp_payment_method, amount, message, reason, ...rest } = AnalyticsPayloadSchema.parse(payload);
  return {
    ...rest,
    action,
    payment_type: ppp_payment_method,
    amount: amount === undefined || amount === null ? undefined : String(amount),
    message: message || reason,
  };
}
