import { authState, AuthStatus } from '@varantis/core-auth';
import { Kyc } from '@varantis/core-kyc/store';
import { areSafeguardsRunning } from '@varantis/platform';
import { observable } from '@varantis/state';

import { getMinTotalStake } from '../bets/display/betRules';
import { getBetConfig } from '../config';
import { penniesToDollars } from '../math';
import { betBuildingService } from '../quotes';
import { betslipStore$, coolOffState$, resolvedSegment$, selectActiveSegmentModels, type BetslipState } from '../store';
import {
  deriveBetActionState,
  derivePlaceBetButtonState,
  type BetActionState,
  type PlaceBetButtonState,
} from './actionState';

export type { BetActionState, BetslipAction } from './actionState';

/** A bonus that can't be had is told, and keeps nobody from betting. */
const isObstacle = ({ errorStatus }: NonNullable<BetslipState['errors']>[number]) =>
  errorStatus !== 'INFO' && errorStatus !== 'WARNING';

// Both read what lies outside the betslip by themselves. Inside a computed value they follow it, so that
// a button changes with a login, a cool-off or a decision on the player's identity.

export const selectBetActionState = (slip: BetslipState): BetActionState =>
  deriveBetActionState({
    isAuthenticated: authState.status.get() === AuthStatus.AUTHENTICATED,
    isAccountChecked: areSafeguardsRunning(),
    isIdentityAccepted: Kyc.isLoading() || Kyc.isVerified(),
    hasPendingChange: slip.pendingPriceOrLineChange,
    isAwaitingQuote: slip.isBetBuildingLoading || slip.pendingTaxRecalculation,
    hasQuoteError: slip.betDetailsHasError && (slip.errors ?? []).some(isObstacle),
    isOffline: betBuildingService.getShouldRetryOnNextChange(),
    isCoolOff: coolOffState$.isActive.get(),
  });

const selectPlaceBetButtonState = (slip: BetslipState): PlaceBetButtonState =>
  derivePlaceBetButtonState(
    selectBetActionState(slip),
    selectActiveSegmentModels(slip),
    penniesToDollars(getMinTotalStake(getBetConfig()) ?? 0),
    slip.currency,
  );

/** For the bets that show, which need not be those of the stored segment. */
export const placeBetButtonInfo$ = observable(() =>
  selectPlaceBetButtonState({ ...betslipStore$.get(), fullBetslipSegment: resolvedSegment$.get() }),
);
