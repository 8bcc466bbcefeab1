import { placeBetButtonInfo$ } from '@varantis/betslip-data/actionState';
import {
  betslipStore$,
  placeWagerStore$,
  resolvedSegment$,
  selectActiveSegmentModels,
  type Bet,
  type ParlayModel,
  type StraightModel,
} from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Button, useIsAnswerable } from '@varantis/ui/Button';
import { getDecimalOdds } from '@varantis/ui/sbk/Odds';
import { View } from 'react-native';
import type { BetslipAction } from '@varantis/betslip-data/actionState';
import { isBettable, tokenOf } from './totals';

type Model = Bet & Pick<ParlayModel, 'legs' | 'flex'> & Partial<Pick<StraightModel, 'selectionId' | 'selectedToken'>>;

function readModels(): Model[] {
  const slip = { ...betslipStore$.get(), fullBetslipSegment: resolvedSegment$.get() };
  return selectActiveSegmentModels(slip)?.models ?? [];
}

const pricesOf = (bets: readonly Bet[]) => bets.map(({ odds }) => getDecimalOdds(odds));

/** The prices and lines that a press agrees to. */
function readTerms(isAsked: boolean): string {
  const combined = readModels().filter(({ selectionId }) => !selectionId);
  // Of a selection's new odds the player is asked, unless they accept them. What its parlay pays may change alone.
  if (!isAsked) return betslipStore$.oddsPreference.get() === 'acceptAll' ? '' : pricesOf(combined).join();
  const straights = betslipStore$.straights.get();
  return [...pricesOf([...straights, ...combined]), ...straights.map(({ line }) => line)].join();
}

/**
 * What a press would bet on, and what pays for it: all that the feed can change. The amounts are the player's own, and
 * typing one more digit, or the first, must not cost them the press that follows.
 */
function readBets(): string {
  const isAsked = betslipStore$.pendingPriceOrLineChange.get();
  const bets = readModels().map((bet) => [
    bet.selectionId ?? bet.legs?.flatMap(({ included, selectionId }) => (included ? selectionId : [])),
    bet.numOfLines,
    // Its stake waits, and counts again as soon as the bet is back on offer.
    bet.wager > 0 && (!isBettable(bet) || (isAsked && bet.hasError)),
    bet.flex?.enabled && bet.flex.betLegs[0]?.selectedSliderPosition,
    tokenOf(bet)?.id,
    bet.selectedBonus?.campaignId,
    bet.rewardCreditsStakePerLine > 0,
  ]);
  return JSON.stringify([resolvedSegment$.get(), bets]);
}

/**
 * A press accepts only odds that can have been read. Those of live matches may never rest: whoever has seen them
 * move for a while accepts them as they are at the press, or could never bet.
 */
function useCanAccept(terms: string): boolean {
  const isRead = useIsAnswerable(terms);
  const isMoving = !useIsAnswerable(terms, 1000);
  const hasMovedLong = useIsAnswerable(isMoving ? 'moving' : 'at rest', 2000);
  return isRead || (isMoving && hasMovedLong);
}

interface PlaceBetButtonProps {
  /** Stakes and payout. */
  description?: string;
  onAction: (action: BetslipAction) => void;
}

export function PlaceBetButton({ description, onAction }: PlaceBetButtonProps) {
  const { action, ...look } = useValue(placeBetButtonInfo$);
  const isBusy = useValue(
    () => betslipStore$.isBetBuildingLoading.get() || placeWagerStore$.placementState.get() === 'placing',
  );
  const asksToAccept = !isBusy && (action === 'acceptAndPlaceBet' || action === 'acceptChanges');
  const canAccept = useCanAccept(useValue(() => readTerms(asksToAccept)));
  const bets = useValue(readBets);
  // "Deposit Now", the question about other odds, or another bet may have stood here a moment ago.
  const isNew = !useIsAnswerable(`${asksToAccept ? 'accept' : 'place'} ${bets}`);
  const isAnswerable = !isNew && canAccept;
  return (
    <View pointerEvents={isAnswerable ? 'auto' : 'box-only'}>
      <Button
        size="lg"
        fluid
        {...look}
        description={look.description ?? description ?? 'Enter a wager'}
        loading={isBusy}
        testID="place-bet"
        // A key, or a finger that was down already, gets here all the same.
        onPress={() => isAnswerable && onAction(action)}
      />
    </View>
  );
}
