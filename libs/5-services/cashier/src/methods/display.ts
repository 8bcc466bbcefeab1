/*
 * Works out how a payment method looks to the player: its name, subtitle and icon. A saved method
 * with a brand and a number goes by the brand and the last digits, others by their own name or the
 * catalogue's. Icons and the titles of new methods take the type through kindOf, so that an
 * unknown method keeps its own name and gets the fallback icon.
 */
import type { PaymentOption } from '../api/schemas';
import { canonicalName, getMethodIcon, shownName, toKnownPaymentMethod } from './catalogue';
import { UNRESTRICTED, type CashierMethod } from './types';

type Shown = Pick<CashierMethod, 'displayName' | 'isSaved' | 'upoName' | 'restricted' | 'pmDetails'> & { type: string };

const CARD_ICONS = new Map([
  ['visa', 'brand_cc_visa_color'],
  ['mastercard', 'brand_cc_mastercard_color'],
  ['amex', 'brand_cc_amex_color'],
  ['american express', 'brand_cc_amex_color'],
  ['discover', 'brand_cc_discover_color'],
]);

const cardIcon = (brand: string | null | undefined) => CARD_ICONS.get((brand ?? '').toLowerCase());

function kindOfCard({ pmDetails }: Shown): string {
  // Without a boolean here the details count as incomplete, and the card stays a plain "Card" even
  // if its kind says credit.
  if (typeof pmDetails?.isPrepaid !== 'boolean') return 'Card';
  // Must come before the prepaid test, since a gift card can be flagged as both.
  if (pmDetails.isGiftCard) return 'Gift Card';
  if (pmDetails.isPrepaid) return 'Prepaid Card';
  const kind = (pmDetails.kind ?? '').toLowerCase();
  if (kind.includes('debit')) return 'Debit Card';
  return kind.includes('credit') ? 'Credit Card' : 'Card';
}

/**
 * Names the kind that can still be added. Credit is tested first, so it decides when both are
 * restricted; entries such as "gift" change nothing.
 */
function nameOfNewCard(restricted: readonly string[]): string {
  if (restricted.includes('credit')) return 'Debit Card';
  return restricted.includes('debit') ? 'Credit Card' : 'Debit/Credit Card';
}

/** What the catalogue doesn't know is typed as a check, and must not be taken for one. */
const kindOf = ({ type, isSaved, displayName }: Shown): string =>
  type === 'ACH e-Check' && !isSaved ? displayName : type;

export function getPaymentMethodTitleAndSubtitle(method: Shown): { name: string; subtitle: string } {
  const { type, isSaved, upoName, restricted, pmDetails, displayName } = method;
  const brand = pmDetails?.brand;
  if (!isSaved || typeof brand !== 'string') {
    if (isSaved && upoName) return { name: upoName, subtitle: shownName(type) };
    if (type === 'Cards' && restricted?.length) return { name: nameOfNewCard(restricted), subtitle: '' };
    return { name: shownName(kindOf(method)), subtitle: '' };
  }
  const subtitle = type === 'Cards' ? kindOfCard(method) : shownName(type);
  // The number may come masked: of "**** 4242" the last four characters are kept, which gives
  // "Visa **4242".
  if (brand && pmDetails?.number) return { name: `${brand} **${pmDetails.number.slice(-4)}`, subtitle };
  if (type === 'Cards' && brand && upoName) return { name: `${brand} ${upoName}`, subtitle };
  return { name: upoName ?? displayName, subtitle };
}

export const getCashierMethodDisplayInfo = getPaymentMethodTitleAndSubtitle;

interface IconRequest {
  isMethodSaved: boolean;
  paymentMethodName: string;
  paymentMethodBrand?: string | null;
}

/**
 * A brand without an icon of its own yields undefined, and the method's icon takes over. For a new
 * method the brand isn't looked at.
 */
export const getPaymentMethodIcon = (method: IconRequest): string =>
  (method.isMethodSaved && cardIcon(method.paymentMethodBrand)) || getMethodIcon(method.paymentMethodName);

export const getCashierMethodIcon = (method: Shown): string =>
  getPaymentMethodIcon({
    isMethodSaved: method.isSaved,
    paymentMethodName: kindOf(method),
    paymentMethodBrand: method.pmDetails?.brand,
  });

/**
 * A brand that is no card is tried as a method name, so "paypal" finds the PayPal icon. Whatever
 * matches neither ends at the catalogue's fallback.
 */
export const getBrandIcon = (brand?: string | null): string =>
  cardIcon(brand) ?? getMethodIcon(canonicalName(brand ?? ''));

/** For a method that comes outside the method lists, such as a bank account that was just linked. */
export const savedMethodToCashierMethod = (option: PaymentOption): CashierMethod => ({
  type: toKnownPaymentMethod(option.paymentMethod),
  isSaved: true,
  id: option.id,
  identifier: option.identifier,
  displayName: option.upoName || shownName(option.paymentMethod),
  maxAmount: option.remainingAmount,
  remainingAmount: option.remainingAmount,
  methodQuota: option.methodQuota,
  pmDetails: option.pmDetails,
  playerZip: option.playerZip,
  hiddenReasons: option.hiddenReasons,
  restricted: option.restricted,
  upoName: option.upoName,
  restriction: UNRESTRICTED,
});
