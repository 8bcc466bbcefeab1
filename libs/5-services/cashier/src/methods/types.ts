import type { MethodQuota, PaymentDetails } from '../api/schemas';
import type { PaymentMethodName } from './catalogue';

export interface MethodRestriction {
  /** "hidden": the method is not offered at all. */
  severity: 'info' | 'warning' | 'blocked' | 'hidden';
  badge: { text: 'Expired' | 'Unavailable' | 'Last available'; type: 'expired' | 'unavailable' } | null;
  message: string | null;
  dimmed: boolean;
  clickable: boolean;
  /** The rule that decided. */
  source: 'hidden_reason' | 'brand_policy' | 'restricted_array' | 'only_one_account' | 'quota' | null;
  formBannerMessage: string | null;
  formBannerSeverity: 'info' | 'warning' | 'blocked' | 'hidden' | null;
}

export type PaymentProvider = 'nuvei' | 'checkout' | 'aeropay';

/** A way to pay: a kind of method on offer, or one that the player has saved. Amounts are in cents. */
export interface CashierMethod {
  type: PaymentMethodName;
  isSaved: boolean;
  /** What the service calls a saved method when it pays; one without it goes by its `id`. */
  identifier?: string | null;
  id?: string;
  displayName: string;
  /** Zero or absent: no upper bound. */
  maxAmount?: number | null;
  remainingAmount?: number | null;
  methodQuota?: MethodQuota | null;
  pmDetails?: PaymentDetails | null;
  playerZip?: string | null;
  restriction: MethodRestriction;
  tag?: string | null;
  description?: string | null;
  hiddenReasons: readonly string[];
  restricted?: readonly string[] | null;
  upoName?: string | null;
  url?: string | null;
  /** Of methods on offer only. */
  provider?: PaymentProvider;
}

export const UNRESTRICTED: MethodRestriction = {
  severity: 'info',
  badge: null,
  message: null,
  dimmed: false,
  clickable: true,
  source: null,
  formBannerMessage: null,
  formBannerSeverity: null,
};
