import { authState } from '@varantis/core-auth';

import { betslipStore$, getBetslipStateId } from '../store';
import { clearBetsOn } from '../store/betslip-actions';

/** What a player has left on the betslip. It waits for them, and nobody else bets it. */
interface LeftSelections {
  playerId: string;
  /** They have an account in each state. */
  globalId?: string;
  selectionIds: string[];
}

let left: (LeftSelections & { slipId: string }) | undefined;

/** The selections that are a player's own. A guest's go with whoever logs in. */
export function peekOwned(): LeftSelections | undefined {
  const user = authState.user.peek();
  const selectionIds = betslipStore$.straights.peek().map(({ selectionId }) => selectionId);
  if (user) return { playerId: user.id, globalId: user.globalId, selectionIds };
  return left?.slipId === getBetslipStateId() ? left : undefined;
}

/** Call it before the player is gone, or when their selections are back after a restart. */
export function keepFor(owned: LeftSelections | undefined): void {
  left = owned && { ...owned, slipId: getBetslipStateId() };
}

/** Takes off what another player has left. What was pressed since, before the login, stays. */
export function takeOffLeft(): void {
  const user = authState.user.peek();
  if (!left || !user) return;
  const { playerId, globalId, slipId, selectionIds } = left;
  left = undefined;
  const isSamePlayer = user.id === playerId || (Boolean(globalId) && user.globalId === globalId);
  if (!isSamePlayer && slipId === getBetslipStateId()) clearBetsOn(selectionIds);
}
