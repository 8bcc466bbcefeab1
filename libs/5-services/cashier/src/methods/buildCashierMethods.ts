/*
 * Merges the service's offered and saved methods into one shape. Every entry first gets its
 * restriction, and only then is it mapped to a CashierMethod; the quota banner is read from the
 * restricted entries of both lists. Nothing is filtered out here: a hidden or blocked method stays
 * in its list and carries that state in its restriction.
 */
import { brandName } from '@varantis/core-buildtime-config';
import { toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import type { PaymentMethod, PaymentOption } from '../api/schemas';
import { shownName, toKnownPaymentMethod } from './catalogue';
import { QUOTA_REGULATIONS } from './regulations';
import { resolveRestriction, withFormBanner } from './restrictions';
import type { CashierMethod, MethodRestriction, PaymentProvider } from './types';

interface Offer {
  methods: readonly PaymentMethod[];
  savedMethods: readonly PaymentOption[];
  regionCode: string;
}

type Restricted<Entry> = Entry & { restriction: MethodRestriction };

function quotaBannerOf(
  entries: readonly Restricted<PaymentMethod | PaymentOption>[],
  regionCode: string,
): string | null {
  const code = regionCode.toLowerCase();
  const regulation = QUOTA_REGULATIONS[code];
  const used = entries.filter(({ restriction: { source, severity } }) => source === 'quota' && severity === 'blocked');
  // One used-up entry with a date is enough, even if the others have none. Without a regulation
  // for the region there is no wording to fill in.
  if (!regulation || !used.some(({ methodQuota }) => methodQuota?.availableAt)) return null;
  const { windowLabel, methodLabel } = regulation;
  // The figure comes from the first blocked entry, and offered methods stand before saved ones.
  const most = used[0]?.methodQuota?.max ?? 0;
  return `${toJurisdictionDisplayName(code)} regulations restrict the use of a maximum of ${most} ${methodLabel} within ${windowLabel}.`;
}

/** Says of every method whether the player can use it, and why not. */
function attachRestrictions({ methods, savedMethods, regionCode }: Offer) {
  // Gathered before any entry is restricted, since the rule for one method can depend on what else
  // is saved: a saved PayPal account rules out linking a second.
  const savedMethodTypes = savedMethods.map(({ paymentMethod }) => paymentMethod);
  const context = { regionCode, brandName, savedMethodTypes };
  const restrict = <Entry extends PaymentMethod | PaymentOption>(entry: Entry): Restricted<Entry> => ({
    ...entry,
    restriction: withFormBanner(entry, resolveRestriction(entry, context), context),
  });
  const offered = methods.map(restrict);
  const saved = savedMethods.map(restrict);
  return {
    methods: offered,
    savedMethods: saved,
    quotaBannerMessage: quotaBannerOf([...offered, ...saved], regionCode),
  };
}

const PROVIDERS: readonly string[] = ['nuvei', 'checkout', 'aeropay'] satisfies PaymentProvider[];

/**
 * Case doesn't matter: "AeroPay" becomes "aeropay". Null and names outside the list fall back to
 * "nuvei".
 */
function toProvider(name: string | null | undefined): PaymentProvider {
  const provider = (name ?? '').toLowerCase();
  return PROVIDERS.includes(provider) ? (provider as PaymentProvider) : 'nuvei';
}

/**
 * An unknown "Moon Pay" gets the type "ACH e-Check", so its own name survives only in displayName.
 */
const fromOffer = (entry: Restricted<PaymentMethod>): CashierMethod => ({
  type: toKnownPaymentMethod(entry.method),
  isSaved: false,
  displayName: shownName(entry.method),
  maxAmount: entry.maxDeposit,
  methodQuota: entry.methodQuota,
  restriction: entry.restriction,
  tag: entry.tag,
  description: entry.description,
  hiddenReasons: [],
  restricted: entry.restricted,
  url: entry.url,
  provider: toProvider(entry.provider),
});

/**
 * Sets no provider, so code that picks a path by provider has to test isSaved first.
 */
const fromSaved = (entry: Restricted<PaymentOption>): CashierMethod => ({
  type: toKnownPaymentMethod(entry.paymentMethod),
  isSaved: true,
  identifier: entry.identifier,
  id: entry.id,
  displayName: entry.upoName || shownName(entry.paymentMethod),
  maxAmount: entry.remainingAmount,
  remainingAmount: entry.remainingAmount,
  methodQuota: entry.methodQuota,
  pmDetails: entry.pmDetails,
  playerZip: entry.playerZip,
  restriction: entry.restriction,
  tag: null,
  description: null,
  hiddenReasons: entry.hiddenReasons,
  restricted: entry.restricted,
  upoName: entry.upoName,
  url: null,
});

/** Turns the service's two lists into the cashier's methods, in the order in which they came. */
export function buildCashierMethods(offer: Offer) {
  const { methods, savedMethods, quotaBannerMessage } = attachRestrictions(offer);
  return { available: methods.map(fromOffer), saved: savedMethods.map(fromSaved), quotaBannerMessage };
}
