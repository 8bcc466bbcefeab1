import { observable } from '@varantis/state';

import type { PlacementRequest } from '../api/placement';
import type { OddsPreference } from './betslipStore';
import type { ModelChangeReason, PriceChangeDirection } from './models';

/** "referring": the bet went to a trader for review. */
export type PlacementState = 'notPlacing' | 'placing' | 'referring' | 'placedSuccess' | 'error' | 'timeout';

/** "IndeterminateError" has a dialog: the bet may have been placed, or its slip is gone that would say that it was not. */
export type PlacementErrorCategory = 'NetworkError' | 'IndeterminateError' | 'GenericError' | 'SystemError';

interface PlacementReceiptRecord<Card = unknown> {
  betId?: string;
  betIds: string[];
  correlationId?: string;
  /** Cards of the bet history. None when the bet is placed but its cards could not be had. */
  receiptCards: Card[];
  /** ISO 8601. */
  placedAt: string;
  /** By selection id: the alternative lines that were bet on. */
  requestedLines?: Record<string, string>;
  /** The new player's offer, if it went with this bet. */
  welcomeOffer?: { headline: string | null; imageUrl: string | null };
}

interface PlaceWagerState {
  placementState: PlacementState;
  /** Of the last placed bet. It is there before the state becomes "placedSuccess". */
  receipt: PlacementReceiptRecord | null;
  error: unknown;
  errorCategory: PlacementErrorCategory | null;
  errorMessage: string | null;
  /** Why nothing was sent. */
  validationErrors: string[];
  /** As built when the player pressed the button. A referral looks up prices in it. */
  cachedPlacementRequest: PlacementRequest | null;
  wasPlacementFromQuickBet: boolean;
  /** What was on the betslip at the press: whatever comes later is no part of the placed bets. */
  pressedSelectionIds: string[];
  /** What the last placement met and the player's preference does not accept, or that a staked bet has lost a leg since. */
  autoAcceptState: ModelChangeReason | 'selectionClosed' | null;
}

const initialState = (): PlaceWagerState => ({
  placementState: 'notPlacing',
  receipt: null,
  error: null,
  errorCategory: null,
  errorMessage: null,
  validationErrors: [],
  cachedPlacementRequest: null,
  wasPlacementFromQuickBet: false,
  pressedSelectionIds: [],
  autoAcceptState: null,
});

const TRANSITIONS: Record<PlacementState, readonly PlacementState[]> = {
  notPlacing: ['placing', 'error'],
  placing: ['placedSuccess', 'error', 'referring'],
  referring: ['placedSuccess', 'error', 'timeout', 'notPlacing'],
  placedSuccess: ['notPlacing'],
  error: ['notPlacing'],
  timeout: ['notPlacing'],
};

/** Where the placement of a bet stands, and what the last one left. */
export const placeWagerStore$ = observable<PlaceWagerState>(initialState());

/** A step that can't follow the current state is ignored, so that a late callback moves nothing. */
export function setPlacementState(next: PlacementState): void {
  const { placementState } = placeWagerStore$;
  if (TRANSITIONS[placementState.peek()].includes(next)) placementState.set(next);
}

export const resetPlaceWager = (): void => placeWagerStore$.set(initialState());

const ACCEPTED_DIRECTIONS: Record<OddsPreference, readonly PriceChangeDirection[]> = {
  acceptAll: ['up', 'down', 'none'],
  acceptAllLongerOdds: ['up', 'none'],
  default: ['none'],
  notYetSelected: ['none'],
};

/** Whether a price may move that way without asking the player. */
export const shouldAutoAcceptOddsChange = (
  preference: OddsPreference,
  direction: PriceChangeDirection,
): boolean | undefined => ACCEPTED_DIRECTIONS[preference]?.includes(direction);
