import {
  acceptPriceChanges,
  clearAllBonuses,
  clearPlaced,
  holdsPlaced,
  refreshBetBuilding,
  setSegment,
} from '@varantis/betslip-data';
import {
  type Bet,
  betslipStore$,
  placeWagerStore$,
  requestCloseFullBetslip,
  setPlacementState,
} from '@varantis/betslip-data/store';
import { batch } from '@varantis/state';

/** The button is free again for the next bet. */
function closeReceipt(): void {
  setPlacementState('notPlacing');
  placeWagerStore$.receipt.set(null);
}

/** Also takes the full betslip away, which has nothing left to show. */
export function closeReceiptAndSlip(): void {
  batch(() => {
    closeReceipt();
    clearPlaced();
    requestCloseFullBetslip();
  });
}

const withoutStake = <Model extends Bet>(model: Model): Model => ({
  ...model,
  wager: 0,
  payout: 0,
  originalPayout: undefined,
  userEnteredWagerString: '',
  userEnteredWinString: '',
  rewardCreditsStakePerLine: 0,
  potentialReturns: undefined,
  hasError: false,
  errorMessage: null,
  appliedTaxes: null,
});

/** The same selections, ready for another bet: nobody places a stake twice by a stray press. */
export function betAgain(): void {
  if (!holdsPlaced()) return closeReceipt();
  const { straights, parlays, roundRobins, teaser, selectionCount } = betslipStore$;
  batch(() => {
    closeReceipt();
    // What was asked about the placed bets means nothing for the next.
    acceptPriceChanges();
    clearAllBonuses({ forceClear: true });
    straights.set(straights.peek().map(withoutStake));
    parlays.set(
      parlays
        .peek()
        .map(withoutStake)
        .map((parlay) => (parlay.flex ? { ...parlay, flex: { ...parlay.flex, enabled: false } } : parlay)),
    );
    roundRobins.set(roundRobins.peek().map(withoutStake));
    const currentTeaser = teaser.peek();
    if (currentTeaser) teaser.set(withoutStake(currentTeaser));
    if (selectionCount.peek() > 1) setSegment('parlay');
  });
  refreshBetBuilding();
}
