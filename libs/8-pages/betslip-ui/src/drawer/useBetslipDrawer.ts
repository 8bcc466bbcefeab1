/*
 * Turns an action of the betslip's buttons into the calls that carry it out. Placing first passes
 * mayPlace, and where price changes are accepted as well, that happens between this check and the
 * placement. Logging in, confirming identity and depositing are left to the caller. The hook wraps
 * the same function for the drawer and adds whether anything is on the slip.
 */
import { acceptPriceChanges, clearAll, removeSelection } from '@varantis/betslip-data';
import { trackAcceptOddsMovementsModal } from '@varantis/betslip-data/analytics';
import { cacheBetPlacementRequest, placeWager } from '@varantis/betslip-data/placement';
import { betslipStore$, placeWagerStore$, resolvedSegment$, setBetDetailsHasError } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { useMemo } from 'react';
import { wasPriceAccepted$ } from '../receipt/AutoAcceptReminder';
import { dismissPlacementError } from '../actionArea/useBetslipActionArea';
import type { BetslipAction } from '@varantis/betslip-data/actionState';

interface Ways {
  onLogIn: () => void;
  onNavigateToBetslip: () => void;
  onConfirmIdentity: () => void;
  onDeposit?: () => void;
}

/** A failed placement is over once the player presses again. One that runs, or shows its receipt, is not. */
function mayPlace(): boolean {
  const state = placeWagerStore$.placementState.peek();
  if (state === 'error' || state === 'timeout') dismissPlacementError();
  // Read again, because the dismissal above may have changed it: after an error the answer is true
  // only if the state is back at 'notPlacing'.
  return placeWagerStore$.placementState.peek() === 'notPlacing';
}

/**
 * Clears what the last attempt left before a new request is cached and placed. The segment is read
 * once, so both calls get the same one. The placement is not awaited: this returns before its
 * outcome is known.
 */
function place(): void {
  setBetDetailsHasError(false);
  placeWagerStore$.assign({ error: null, errorCategory: null, errorMessage: null });
  const segment = resolvedSegment$.peek();
  cacheBetPlacementRequest(segment, false);
  void placeWager(segment);
}

function acceptChanges(): void {
  trackAcceptOddsMovementsModal({ changed: true });
  acceptPriceChanges();
}

/** Runs what the betslip's buttons stand for, in the drawer, the full betslip and the desktop's panel alike. */
export function runBetslipAction(action: BetslipAction, ways: Omit<Ways, 'onNavigateToBetslip'>): void {
  switch (action) {
    case 'placeBet':
      if (!mayPlace()) break;
      wasPriceAccepted$.set(false);
      place();
      break;
    case 'acceptAndPlaceBet':
      if (!mayPlace()) break;
      // No preference accepts a closed selection.
      wasPriceAccepted$.set(placeWagerStore$.autoAcceptState.peek() !== 'selectionClosed');
      // Has to come before place(), which caches the request at once. The flag above is taken from
      // the state before this acceptance.
      acceptChanges();
      place();
      break;
    case 'acceptChanges':
      acceptChanges();
      break;
    case 'login':
      ways.onLogIn();
      break;
    case 'confirmIdentity':
      ways.onConfirmIdentity();
      break;
    case 'deposit':
      // Without onDeposit the press does nothing.
      ways.onDeposit?.();
  }
}

export function useBetslipDrawer({ onLogIn, onNavigateToBetslip, onConfirmIdentity, onDeposit }: Ways) {
  const open = useValue(() => betslipStore$.selectionCount.get() > 0);
  return useMemo(
    () => ({
      open,
      callbacks: {
        onAction: (action: BetslipAction) => runBetslipAction(action, { onLogIn, onConfirmIdentity, onDeposit }),
        onRemoveSelection: removeSelection,
        onClearAll: clearAll,
        onViewAllBets: onNavigateToBetslip,
      },
    }),
    [open, onLogIn, onNavigateToBetslip, onConfirmIdentity, onDeposit],
  );
}
