import { observable, type Observable } from '@varantis/state';

import type {
  ShopPicksListing,
  ShopPicksOffer,
  ShopPicksRedemption,
  ShopSpinsListing,
  ShopSpinsOffer,
  ShopSpinsRedemption,
} from '../schemas';

export type RedemptionStep =
  | 'selection'
  | 'confirmation'
  | 'termsAndConditions'
  | 'success'
  | 'failed'
  | 'multipleFailed';

export type ShopListing =
  | { type: 'BONUS_SPINS'; listing: ShopSpinsListing }
  | { type: 'PICK_AND_WIN'; listing: ShopPicksListing };

export type ShopOffer = ShopSpinsOffer | ShopPicksOffer;

/** After a lost answer the account tells that the credits are gone, and nothing else about what they bought. */
export type PurchaseResult = ShopSpinsRedemption | ShopPicksRedemption | { newRewardsBalance: number };

interface RedemptionState {
  isLoading: boolean;
  isError: boolean;
  sale: ShopListing | null;
  /** What the player has chosen: of spins their stake and number, of picks the offer's position. */
  denominationValue: number | null;
  spinsValue: number | null;
  picksIndex: number | null;
  step: RedemptionStep;
  /** A purchase is on its way. */
  isRedeeming: boolean;
  /** Null while it is not known. */
  rewardCreditBalance: number | null;
  tierName: string | null;
  terms: { isLoading: boolean; isError: boolean; html: string | null };
  result: PurchaseResult | null;
}

export const NO_TERMS: RedemptionState['terms'] = { isLoading: false, isError: false, html: null };

export const redemptionAtRest = (): RedemptionState => ({
  isLoading: true,
  isError: false,
  sale: null,
  denominationValue: null,
  spinsValue: null,
  picksIndex: null,
  step: 'selection',
  isRedeeming: false,
  rewardCreditBalance: null,
  tierName: null,
  terms: NO_TERMS,
  result: null,
});

export const redemption$: Observable<RedemptionState> = observable(redemptionAtRest());

/** Nothing until the choice is complete. */
export const chosenOffer$ = observable((): ShopOffer | undefined => {
  const sale = redemption$.sale.get();
  if (sale?.type === 'PICK_AND_WIN') return sale.listing.offers[redemption$.picksIndex.get() ?? -1];
  const stake = redemption$.denominationValue.get();
  const spins = redemption$.spinsValue.get();
  return sale?.listing.offers.find((offer) => offer.denominationValue === stake && offer.spinsValue === spins);
});

/** An unknown balance is no reason to refuse: the service decides. */
export const isInsufficient$ = observable((): boolean => {
  const balance = redemption$.rewardCreditBalance.get();
  const offer = chosenOffer$.get();
  return balance !== null && offer !== undefined && offer.creditAmount > balance;
});

/** What "Play Now" opens. Spins are for the game on whose page they were bought, also when the answer doesn't say so. */
export const playable$ = observable(() => {
  const result = redemption$.result.get();
  const sale = redemption$.sale.get();
  if (result && 'playNow' in result && result.playNow) return result.playNow;
  return result && sale?.type === 'BONUS_SPINS' ? { gameId: sale.listing.gameId } : undefined;
});
