/**
 * Holds what the cashier knows about a payment method by its name: the icon, which cashier takes
 * it and whether it needs an amount. These lookups go through entryOf, which wants the exact
 * spelling and gives any other name a hosted entry, so that none of them fails. Names for display
 * take another path, which ignores case and then swaps in a friendlier wording.
 */
const PAYMENT_METHOD_NAMES = {
  CARDS: 'Cards',
  PAYPAL: 'PayPal',
  VENMO: 'Venmo',
  ONLINE_BANKING: 'Online Banking',
  WIRE_TRANSFER: 'WireTransfer',
  INTERAC: 'Interac E-Transfer',
  VARANTIS_REWARDS_VISA_CREDIT_CARD: 'Varantis Rewards Visa Credit Card',
  ONLINE_BANKING_CA: 'Online Banking CA',
  PLAY_PLUS: 'Sightline Play+',
  PAYNEARME: 'PayNearMe',
  ACH: 'ACH e-Check',
  RETAIL: 'Retail',
} as const;

/**
 * Derived from the constant, so a name added there won't compile until CATALOGUE has an entry for
 * it.
 */
export type PaymentMethodName = (typeof PAYMENT_METHOD_NAMES)[keyof typeof PAYMENT_METHOD_NAMES];

/** The native cashier, or the hosted one that a provider runs. */
type CashierType = 'varanti-cashier' | 'nuvei-cashier';

interface CatalogueEntry {
  icon: string;
  cashier: CashierType;
  /** False where the amount is settled at a counter. */
  requiresAmount: boolean;
}

const served = (icon: string, requiresAmount = true): CatalogueEntry => ({
  icon,
  cashier: 'varanti-cashier',
  requiresAmount,
});
const hosted = (icon: string): CatalogueEntry => ({ icon, cashier: 'nuvei-cashier', requiresAmount: true });

const CATALOGUE: Record<PaymentMethodName, CatalogueEntry> = {
  Cards: served('brand_cc_mastercard_visa_color'),
  PayPal: served('brand_cc_paypal_color_1'),
  Venmo: served('brand_cc_venmo_color'),
  'Online Banking': served('brand_cc_online_banking_color'),
  WireTransfer: served('brand_cc_wire_transfer_color'),
  PayNearMe: served('brand_cc_pay_near_me_color', false),
  Retail: served('brand_vrn_cash_at_casino', false),
  'Interac E-Transfer': hosted('brand_cc_interac_color'),
  'Varantis Rewards Visa Credit Card': hosted('icon_ui_wallet'),
  'Online Banking CA': hosted('brand_cc_online_banking_color'),
  'Sightline Play+': hosted('brand_cc_play_plus_color'),
  'ACH e-Check': hosted('brand_cc_vip_preferred_color'),
};

const UNKNOWN_METHOD = hosted('icon_ui_wallet');

/**
 * Looks at own keys only: "toString" is inherited by every plain object and would otherwise pass
 * for a method.
 */
const isKnownPaymentMethod = (name: string): name is PaymentMethodName => Object.hasOwn(CATALOGUE, name);

const entryOf = (name: string): CatalogueEntry => (isKnownPaymentMethod(name) ? CATALOGUE[name] : UNKNOWN_METHOD);

const getCashierType = ({ paymentMethodName }: { paymentMethodName: string }): CashierType =>
  entryOf(paymentMethodName).cashier;

export const hasVarantisCashierSupport = (method: { paymentMethodName: string }): boolean =>
  getCashierType(method) === 'varanti-cashier';

export const getRequiresAmount = ({ paymentMethodName }: { paymentMethodName: string }): boolean =>
  entryOf(paymentMethodName).requiresAmount;

export const getMethodIcon = (name: string): string => entryOf(name).icon;

/** What the service does not name by the catalogue goes through the hosted cashier. */
export const toKnownPaymentMethod = (name: string): PaymentMethodName =>
  isKnownPaymentMethod(name) ? name : 'ACH e-Check';

const namesByLowerCase = new Map(Object.values(PAYMENT_METHOD_NAMES).map((name) => [name.toLowerCase(), name]));

/** What players call a method where the service's name is for machines. */
const SHOWN_NAMES = new Map([
  ['WireTransfer', 'Wire Transfer'],
  ['Online Banking CA', 'Online Banking'],
]);

/**
 * Turns "paypal" into "PayPal" and hands back unknown names as they came. The lookups above don't
 * call it, so "cards" remains unknown to them.
 */
export const canonicalName = (name: string): string => namesByLowerCase.get(name.toLowerCase()) ?? name;

/**
 * The canonical spelling has to come first, because SHOWN_NAMES is keyed by it: "wiretransfer"
 * becomes "WireTransfer" and then "Wire Transfer".
 */
export function shownName(name: string): string {
  const known = canonicalName(name);
  return SHOWN_NAMES.get(known) ?? known;
}
