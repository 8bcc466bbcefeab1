import { replaceEqualDeep } from '@tanstack/react-query';
import { selectBetActionState } from '@varantis/betslip-data/actionState';
import { segmentedTotalTax } from '@varantis/betslip-data/bets';
import { selectSentBets } from '@varantis/betslip-data/placement';
import { betAuthStore$ } from '@varantis/betslip-data/referral';
import {
  type Bet,
  type BetslipState,
  betslipStore$,
  coolOffState$,
  placeWagerStore$,
  resolvedSegment$,
  selectActiveSegmentModels,
  selectionIdKey$,
  setPlacementState,
} from '@varantis/betslip-data/store';
import { dollarsToCents } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { useEffect, useRef, useState } from 'react';
import { findBlockingState } from './blockingStates';
import { deriveBetslipMessages } from './messages';
import { buildWagerDescription, isBettable, sumBets } from './totals';
import type { BetslipPlayerProps } from './types';

type Player = Pick<BetslipPlayerProps, 'isAuthenticated' | 'balance' | 'geoStatus'>;

/** What waits to be accepted: after a refused placement, or since a price moved on its own. */
function readChange({ pendingPriceOrLineChange, straights }: BetslipState): string | null {
  const refused = placeWagerStore$.autoAcceptState.get();
  if (refused || !pendingPriceOrLineChange) return refused;
  // Changes that the player's preference has accepted wait for nobody.
  const reasons = new Set(straights.flatMap(({ agreed, modelChangeReason }) => (agreed && modelChangeReason) ?? []));
  return reasons.size > 1 ? 'lineAndOddsChanged' : ([...reasons][0] ?? 'oddsChanged');
}

function readActionArea({ isAuthenticated, balance, ...player }: Player) {
  const slip = betslipStore$.get();
  const segment = resolvedSegment$.get();
  const models = selectActiveSegmentModels({ ...slip, fullBetslipSegment: segment })?.models ?? [];
  // A round robin or parlay that is off offer keeps its stake, while a press on the button places the others. Straights
  // are placed together or not at all. Where nothing can be placed, the player still sees what the bets come to.
  const sent = segment === 'straight' ? models : selectSentBets(slip, segment);
  const counted = sent.length > 0 ? sent : models;
  const totals = sumBets(counted);
  const taxes = segmentedTotalTax(counted);
  const costCents = taxes.reduce((sum, tax) => sum + tax.totalAmountCents, totals.cashCents);
  const { placementState, errorMessage, validationErrors } = placeWagerStore$.get();

  // Until its first check, which is fetched with the login, the location is being found out.
  const geoStatus = player.geoStatus === 'idle' ? 'checking' : player.geoStatus;

  const block = findBlockingState({
    actionState: selectBetActionState(slip),
    geoStatus,
    costCents,
    balanceCents: balance === undefined ? undefined : dollarsToCents(balance),
  });
  const [alert] = deriveBetslipMessages({
    isCoolOff: coolOffState$.isActive.get(),
    isBettable: models.some(isBettable),
    autoAcceptState: readChange(slip),
    segment,
    // After a refusal its reason matters more.
    hasSuspendedSelections: placementState !== 'error' && slip.straights.some(({ isSuspended }) => isSuspended),
    referralState: betAuthStore$.referralState.get(),
    placementStatus: placementState,
    placementError: errorMessage ?? validationErrors[0],
    lostOffer: slip.lostOffer,
    storeErrors: slip.errors,
    straights: slip.straights,
    isAuthenticated,
  });
  const staked = models.filter(({ wager }) => wager > 0);
  const isSuspended = staked.length > 0 && staked.every((model) => model.isSuspended);
  return {
    block,
    geoStatus,
    alert,
    taxes,
    costCents,
    description: isSuspended
      ? 'Suspended. Your wager is kept.'
      : buildWagerDescription({
          totalWagerCents: totals.wagerCents,
          bonusCents: totals.freebetCents,
          rewardCreditsRaw: totals.rewardCredits,
          totalPayoutCents: totals.payoutCents,
          currency: slip.currency,
          isFlexSliderEnabled: totals.isFlexSliderEnabled,
        }),
  };
}

type ActionArea = ReturnType<typeof readActionArea>;

export function dismissPlacementError(): void {
  setPlacementState('notPlacing');
  placeWagerStore$.assign({ error: null, errorCategory: null, errorMessage: null, validationErrors: [] });
}

/** The selections, and the amounts as typed: not even a moved price changes them. */
function readEntries(): string {
  const { straights, parlays, roundRobins, teaser } = betslipStore$.get();
  const bets: (Bet | undefined)[] = [...straights, ...parlays, ...roundRobins, teaser];
  // A quote may bring further bets, which are no change of the player's.
  const amounts = bets.map((bet) => bet?.userEnteredWagerString).filter(Boolean);
  return [selectionIdKey$.get(), ...amounts].join();
}

/** A refusal is about the bet as it was. Once the player has changed it, the reason would mislead. */
export function useForgottenRefusal(): void {
  const entries = useValue(readEntries);
  const refused = useRef(entries);
  useEffect(() => {
    if (refused.current === entries) return;
    refused.current = entries;
    const { placementState, errorCategory } = placeWagerStore$.peek();
    if (placementState === 'error' && errorCategory !== 'IndeterminateError') dismissPlacementError();
  }, [entries]);
}

function keepWhileEqual() {
  let last: ActionArea | undefined;
  return (next: ActionArea): ActionArea => (last = replaceEqualDeep(last, next));
}

/** All that the foot of the betslip shows. It is worked out anew when a price moves, and redrawn when it differs. */
export function useBetslipActionArea(player: Player) {
  const [keep] = useState(keepWhileEqual);
  return useValue(() => keep(readActionArea(player)));
}
