/*
 * Describes the ways to pay in and out, in the shapes that the cashier's API expects. The offer
 * lists depend on the universe for deposits and on the linked bank for withdrawals. Saved options
 * pass through toPaymentOption, which can carry a quota worked out by quotaOf. Nothing here keeps
 * state or reads the clock: callers hand in the profile, the count and the time.
 */
import type * as Wire from '@varantis/cashier/api';
import { HOUR_MS, isoTime } from '../../world/clock';
import type { PaymentProfile, SavedOption } from '../../world/payments/profiles';

type Offer = Wire.PaymentMethod;

const CANADIAN = /^bq-ca-/;

/**
 * In cents, so $5,000.00. It serves both as the ceiling of an offer and as the remaining amount of
 * a saved option.
 */
const MOST_CENTS = 500_000;

/**
 * The values in more are spread last, so they win over the defaults.
 */
const offer = (method: string, more: Partial<Offer> = {}): Offer => ({
  method,
  maxDeposit: MOST_CENTS,
  tag: null,
  description: null,
  restricted: null,
  url: null,
  provider: 'nuvei',
  ...more,
});

const CARDS = offer('Cards', { restricted: ['credit', 'gift'], provider: 'nuvei' });

/** What can be paid in with, most wanted first. */
export function depositOffers(universe: string, help: string): Offer[] {
  // The test needs the hyphen after "ca", and a universe that fails it gets the longer list below.
  if (CANADIAN.test(universe)) return [CARDS, offer('Interac E-Transfer'), offer('Online Banking CA')];
  return [
    CARDS,
    offer('PayPal'),
    offer('Venmo'),
    offer('Online Banking', { provider: 'aeropay' }),
    offer('PayNearMe'),
    offer('Sightline Play+'),
    offer('ACH e-Check'),
    offer('WireTransfer', { url: `${help}/support/payments` }),
    offer('Retail'),
  ];
}

/** Most players link a bank for withdrawals on the bank's own page. */
export const withdrawalOffers = ({ hasLinkedBank }: PaymentProfile): Offer[] => [
  offer('Online Banking', { provider: hasLinkedBank ? 'aeropay' : 'nuvei' }),
];

export const achOf = ({ hasLinkedBank }: PaymentProfile): Wire.Ach => ({
  provider: 'AeroPay',
  aeropayStatus: hasLinkedBank ? 'Mapped' : null,
});

/** The states that count how many methods a player uses, and the length of their window. */
const QUOTAS: Record<string, { max: number; windowMs: number }> = { 'bq-pa': { max: 3, windowMs: 72 * HOUR_MS } };

/**
 * Methods outside this list have no quota, even in a universe that sets one.
 */
const COUNTED = ['Cards', 'Online Banking'];

/** Of the player's saved methods of this kind, those that were used lately. */
export function quotaOf(universe: string, method: string, used: number, now: number): Wire.MethodQuota | null {
  const quota = QUOTAS[universe];
  if (!quota || !COUNTED.includes(method)) return null;
  // With a max of 3, a used of 2 is allowed and availableAt is null. A used of 3 is not, and
  // availableAt becomes now plus 72 hours.
  const isAllowed = used < quota.max;
  return {
    used,
    max: quota.max,
    allowed: isAllowed,
    availableAt: isAllowed ? null : isoTime(now + quota.windowMs),
  };
}

/**
 * Wrap this in an arrow function when mapping over options: map passes the index as second
 * argument, which would land in methodQuota.
 */
export function toPaymentOption(option: SavedOption, methodQuota: Wire.MethodQuota | null = null): Wire.PaymentOption {
  const { card } = option;
  return {
    id: option.id,
    identifier: option.identifier,
    paymentMethod: option.method,
    upoName: option.label,
    remainingAmount: MOST_CENTS,
    methodQuota,
    pmDetails: card
      ? {
          brand: card.brand,
          number: `**** **** **** ${card.lastFour}`,
          isPrepaid: card.isPrepaid,
          isGiftCard: card.isGiftCard,
          kind: card.kind,
        }
      : null,
    playerZip: option.zip ?? null,
    hiddenReasons: option.hiddenReasons,
    restricted: option.method === 'Cards' ? CARDS.restricted : null,
  };
}
