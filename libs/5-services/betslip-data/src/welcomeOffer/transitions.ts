import type { WelcomeOfferHowItWorks, WelcomeOfferStatus } from './records';

const WELCOME_OFFER_STATE_VALUES = [
  /** Nobody is logged in, or there is no offer for them. */
  'idle',
  /** It waits for the first deposit. */
  'eligible',
  /** It goes with the first bet. */
  'available',
  /** It went with a placed bet. */
  'applied',
  /** Another bonus has its place on the bet. */
  'cancelled',
  'expired',
] as const;
export type WelcomeOfferState = (typeof WELCOME_OFFER_STATE_VALUES)[number];

const WELCOME_OFFER_BADGE_TYPE_VALUES = [
  'applied',
  'depositRequired',
  'cancelled',
  'activated',
  'notRendered',
] as const;
export type WelcomeOfferBadgeType = (typeof WELCOME_OFFER_BADGE_TYPE_VALUES)[number];

const WELCOME_OFFER_EVENT_VALUES = [
  'STATUS_FETCHED',
  'FTD_CONFIRMED',
  'BONUS_APPLIED',
  'BONUS_REMOVED',
  'BET_PLACED',
  'OFFER_EXPIRED',
  'LOGGED_OUT',
] as const;
export type WelcomeOfferEvent = (typeof WELCOME_OFFER_EVENT_VALUES)[number];

/** An event that a state doesn't list is refused in it. */
const NEXT: Record<WelcomeOfferState, Partial<Record<WelcomeOfferEvent, WelcomeOfferState>>> = {
  idle: { STATUS_FETCHED: 'eligible' },
  eligible: { FTD_CONFIRMED: 'available', OFFER_EXPIRED: 'expired', LOGGED_OUT: 'idle' },
  available: { BONUS_APPLIED: 'cancelled', BET_PLACED: 'applied', OFFER_EXPIRED: 'expired', LOGGED_OUT: 'idle' },
  applied: { LOGGED_OUT: 'idle' },
  cancelled: { BONUS_REMOVED: 'available', OFFER_EXPIRED: 'expired', LOGGED_OUT: 'idle' },
  expired: { LOGGED_OUT: 'idle' },
};

export interface WelcomeOfferContext {
  state: WelcomeOfferState;
  badgeType: WelcomeOfferBadgeType;
  promoCode: string | null;
  /** The campaign's entry in the content service. */
  campaignId: string | null;
  bannerHeadline: string | null;
  bannerImageUrl: string | null;
  hasMadeFirstTimeDeposit: boolean;
  shouldFetchWelcomeOffer: boolean;
  claimedAt: string | null;
  howItWorks: WelcomeOfferHowItWorks | null;
}

export const buildInitialContext = (): WelcomeOfferContext => ({
  state: 'idle',
  badgeType: 'notRendered',
  promoCode: null,
  campaignId: null,
  bannerHeadline: null,
  bannerImageUrl: null,
  hasMadeFirstTimeDeposit: false,
  shouldFetchWelcomeOffer: false,
  claimedAt: null,
  howItWorks: null,
});

const deriveNextState = (state: WelcomeOfferState, event: WelcomeOfferEvent): WelcomeOfferState | null =>
  NEXT[state][event] ?? null;

/** An offer that lies on the betslip reads "Applied"; once its bet is placed, "Activated". */
export function deriveBadgeType(state: WelcomeOfferState, hasMadeFirstTimeDeposit: boolean): WelcomeOfferBadgeType {
  switch (state) {
    case 'available':
      return hasMadeFirstTimeDeposit ? 'applied' : 'depositRequired';
    case 'eligible':
      return 'depositRequired';
    case 'cancelled':
      return 'cancelled';
    case 'applied':
      return 'activated';
    default:
      return 'notRendered';
  }
}

export function deriveStateFromStatus(status: WelcomeOfferStatus): WelcomeOfferState {
  if (!status.shouldFetchWelcomeOffer) return 'idle';
  return status.hasMadeFirstTimeDeposit ? 'available' : 'eligible';
}

/** The same context when the event is refused. */
export function transition(context: WelcomeOfferContext, event: WelcomeOfferEvent): WelcomeOfferContext {
  const state = deriveNextState(context.state, event);
  if (!state) return context;
  const hasMadeFirstTimeDeposit = event === 'FTD_CONFIRMED' || context.hasMadeFirstTimeDeposit;
  return { ...context, state, hasMadeFirstTimeDeposit, badgeType: deriveBadgeType(state, hasMadeFirstTimeDeposit) };
}
