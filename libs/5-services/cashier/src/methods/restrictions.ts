/*
 * Decides whether a payment method, on offer or saved, can be used, and which words explain it.
 * resolveRestriction translates the hidden reasons of a saved entry first, then asks the rules for
 * card type, accounts and quota, and takes the first answer that is not undefined. withFormBanner
 * completes such an answer with what the deposit form shows. Everything is computed from the entry
 * and the context passed along, and no state is kept between calls.
 */
import { toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import type { PaymentDetails, PaymentMethod, PaymentOption } from '../api/schemas';
import { formatAvailableAt } from './formatAvailableAt';
import { METHOD_SINGULAR_LABELS, QUOTA_REGULATIONS } from './regulations';
import { UNRESTRICTED, type MethodRestriction } from './types';

interface RestrictionContext {
  /**
   * Lowercased before each lookup, so "PA" and "pa" find the same regulation.
   */
  regionCode: string;
  brandName: string;
  /**
   * Compared with an offered entry's `method` as exact, case-sensitive strings.
   */
  savedMethodTypes: readonly string[];
}

/** Without the deposit form's banner, which follows from it. */
type Restriction = Omit<MethodRestriction, 'formBannerMessage' | 'formBannerSeverity'>;
type Entry = PaymentMethod | PaymentOption;
type CardType = 'GIFT_CARD' | 'PREPAID_CARD' | 'CREDIT_CARD';

/**
 * The starting point for anything milder than a block: severity "info", clickable, no message. The
 * two renamed fields are taken out only so that the rest fits Restriction.
 */
const { formBannerMessage: _message, formBannerSeverity: _severity, ...NONE } = UNRESTRICTED;

/**
 * Goes by which keys exist, not by their values. An offered method that came to carry both keys
 * would be taken for a saved one and skip the rules for new methods.
 */
const isSavedEntry = (entry: Entry): entry is PaymentOption => 'id' in entry && 'paymentMethod' in entry;

const nameOf = (entry: Entry): string => (isSavedEntry(entry) ? entry.paymentMethod : entry.method);

/**
 * A caller that needs another badge spreads the result and overrides it, as the expired card does.
 */
const blocked = (source: Restriction['source'], message: string): Restriction => ({
  severity: 'blocked',
  badge: { text: 'Unavailable', type: 'unavailable' },
  message,
  dimmed: true,
  clickable: false,
  source,
});

const stateOf = ({ regionCode }: Pick<RestrictionContext, 'regionCode'>) =>
  toJurisdictionDisplayName(regionCode.toLowerCase());

const quotaRegulation = ({ regionCode }: RestrictionContext) => QUOTA_REGULATIONS[regionCode.toLowerCase()];

const creditCardsRefused = ({ brandName }: RestrictionContext) =>
  `${brandName} no longer accepts deposits using credit cards`;

/**
 * Case doesn't matter, and a reason without a case of its own blocks the method, so a new reason
 * stays unusable until it is listed here.
 */
function resolveHiddenReason(reason: string, context: RestrictionContext): Restriction {
  const state = stateOf(context);
  const refused = (message: string) => blocked('hidden_reason', message);
  switch (reason.toLowerCase()) {
    case 'ppsuspended':
    case 'preference':
      // Without a message there is no banner either. Not being "info", it still ends the search in
      // resolveRestriction.
      return { ...NONE, severity: 'hidden', clickable: false, source: 'hidden_reason' };
    case 'expired':
      return {
        ...refused('This card is expired and is unable to be used'),
        badge: { text: 'Expired', type: 'expired' },
      };
    case 'credit':
      return refused(creditCardsRefused(context));
    case 'gift':
      return refused(`${state} regulations do not permit the use of gift cards`);
    case 'prepaid':
      return refused(`${state} regulations do not permit the use of prepaid cards`);
    case 'creditlimit':
      return refused(`You have reached ${state}'s annual credit card deposit limit`);
    case 'giftlimit':
      return refused(`You have reached ${state}'s daily gift card deposit limit`);
    case 'reauthenticate':
      // Stays clickable with severity "info", which lets the card, account and quota rules
      // overrule it.
      return { ...NONE, message: 'This method needs to be reauthenticated', source: 'hidden_reason' };
    default:
      return refused('This payment method is unable to be used at the moment');
  }
}

/** Null for debit cards, and for those whose details don't say. */
function resolveCardType(details: PaymentDetails | null | undefined): CardType | null {
  // A missing isPrepaid means that the details say nothing about the card, so no card type rule
  // applies.
  if (typeof details?.isPrepaid !== 'boolean') return null;
  // Gift is asked before prepaid: a card flagged as both is held against "gift" in the restricted
  // list, not against "prepaid".
  if (details.isGiftCard) return 'GIFT_CARD';
  if (details.isPrepaid) return 'PREPAID_CARD';
  return (details.kind ?? '').toLowerCase().includes('credit') ? 'CREDIT_CARD' : null;
}

/**
 * Undefined means "no objection" and hands over to the next rule. Cards not yet saved have no
 * known type, so withFormBanner warns about them instead.
 */
function byCardType(entry: Entry, context: RestrictionContext): Restriction | undefined {
  if (!isSavedEntry(entry)) return undefined;
  const restricted = entry.restricted ?? [];
  const cardType = resolveCardType(entry.pmDetails);
  const notAllowed = (kind: string) =>
    blocked('restricted_array', `${stateOf(context)} does not allow ${kind} cards for online gambling`);
  if (cardType === 'CREDIT_CARD' && restricted.includes('credit')) {
    // Its own source, though it comes from the same list, lets withFormBanner leave the banner out
    // for a saved credit card.
    return blocked('brand_policy', creditCardsRefused(context));
  }
  if (cardType === 'GIFT_CARD' && restricted.includes('gift')) return notAllowed('gift');
  if (cardType === 'PREPAID_CARD' && restricted.includes('prepaid')) return notAllowed('prepaid');
  return undefined;
}

/**
 * For offered methods other than cards and online banking. An account already saved blocks a
 * second one, whatever the quota says.
 */
function byAccounts(entry: PaymentMethod, { savedMethodTypes }: RestrictionContext): Restriction | undefined {
  const { method, methodQuota } = entry;
  if (savedMethodTypes.includes(method)) {
    return blocked('only_one_account', `Only one ${method} account can be linked at one time.`);
  }
  if (!methodQuota?.availableAt) return undefined;
  const when = formatAvailableAt(methodQuota.availableAt);
  return blocked('only_one_account', `Only one ${method} account can be used until ${when}`);
}

function byQuota(entry: Entry, context: RestrictionContext): Restriction | undefined {
  const { methodQuota: quota } = entry;
  if (!quota) return undefined;
  const regulation = quotaRegulation(context);
  const allowance = (methods: string) =>
    `${stateOf(context)} regulations allow the use of up to ${quota.max} ${methods} within ${regulation?.windowLabel}.`;

  // A known date comes first, even before `allowed`, since it tells the player when to return.
  if (quota.availableAt) return blocked('quota', `Unavailable until ${formatAvailableAt(quota.availableAt)}`);
  if (!quota.allowed) {
    const reason = regulation ? allowance(regulation.methodLabel) : 'This payment method is currently unavailable';
    return blocked('quota', reason);
  }

  const singular = METHOD_SINGULAR_LABELS[nameOf(entry)] ?? 'payment method';
  // One use is left: with max 3 and used 2, 2 === 3 - 1 gives the warning, and the method stays
  // clickable.
  if (quota.used === quota.max - 1) {
    const warning = `After the use of this ${singular}, you will need to wait to add more.`;
    return {
      ...NONE,
      severity: 'warning',
      badge: { text: 'Last available', type: 'unavailable' },
      message: regulation ? `${warning} ${allowance(regulation.methodLabel)}` : warning,
      source: 'quota',
    };
  }
  // With max 3 and used 1 in "pa", 1 <= 1 gives a notice of up to 3 debit cards within 72 hours.
  // Elsewhere there is no regulation to quote and the rule stays silent.
  if (quota.used <= quota.max - 2 && regulation) {
    return { ...NONE, message: allowance(`${singular}s`), source: 'quota' };
  }
  return undefined;
}

/** The first rule that has something to say decides; a mere notice gives way to the later rules. */
export function resolveRestriction(entry: Entry, context: RestrictionContext): Restriction {
  const reasons = isSavedEntry(entry) ? entry.hiddenReasons.map((reason) => resolveHiddenReason(reason, context)) : [];
  // The order of the reasons matters only among the decisive ones: "reauthenticate" followed by
  // "expired" gives the expired card.
  const decisive = reasons.find(({ severity }) => severity !== 'info');
  if (decisive) return decisive;

  const name = nameOf(entry);
  const isCounted = name === 'Cards' || name === 'Online Banking';
  // By now `reasons` holds notices at most, so its first one is used only when no rule objects.
  return (
    (name === 'Cards' ? byCardType(entry, context) : undefined) ??
    (!isCounted && !isSavedEntry(entry) ? byAccounts(entry, context) : undefined) ??
    (isCounted ? byQuota(entry, context) : undefined) ??
    reasons[0] ??
    NONE
  );
}

function bannerOfNewCards(restricted: readonly string[], context: RestrictionContext): string | undefined {
  // The fixed list sets the order of the words: "prepaid" before "gift" in the data still reads
  // "gift or prepaid".
  const kinds = ['gift', 'prepaid'].filter((kind) => restricted.includes(kind));
  if (kinds.length === 0) return undefined;
  return `${stateOf(context)} does not allow ${kinds.join(' or ')} cards for online gambling.`;
}

export function withFormBanner(entry: Entry, restriction: Restriction, context: RestrictionContext): MethodRestriction {
  const { source, message, severity } = restriction;
  const isSaved = isSavedEntry(entry);
  // For a new card, the kinds refused matter more than the restriction's own message, except when
  // that message is about the quota.
  if (source !== 'quota' && !isSaved && entry.method === 'Cards') {
    const banner = bannerOfNewCards(entry.restricted ?? [], context);
    if (banner) return { ...restriction, formBannerMessage: banner, formBannerSeverity: 'info' };
  }
  const hasBanner = message !== null && !(isSaved && source === 'brand_policy');
  return {
    ...restriction,
    formBannerMessage: hasBanner ? message : null,
    formBannerSeverity: hasBanner ? severity : null,
  };
}
