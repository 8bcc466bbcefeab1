import { useCashierStore } from '@varantis/cashier/store';
import { playerScope } from '@varantis/platform';
import { useIsLetThrough } from '@varantis/responsible-gaming/holding';
import { observable, useValue, when } from '@varantis/state';
import { showToast } from '@varantis/ui/Toast';
import { useEffect } from 'react';

/** A player whose sheet was stuck has gone on to their money or their limits, and has not come back yet. */
export const hasGoneOn$ = observable(false);
playerScope.register({ name: 'gone on from a sheet after login', reset: () => hasGoneOn$.set(false) });

/** For what a player has to know who is back: in a browser, the open cashier would cover it. */
export async function tellOnReturn(text: string): Promise<void> {
  const player = playerScope.mark();
  await when(() => !hasGoneOn$.get());
  if (playerScope.isCurrent(player)) showToast(text);
}

/** Whether no sheet may come in the player's way, whatever answer arrives meanwhile. */
export function useHasGoneOn(isStuck = false): boolean {
  const isElsewhere = useIsLetThrough(true);
  // The sheet stays until the withdrawal is there, and the answer may come before it.
  const isOnTheirWay = useCashierStore(({ ui }) => ui.isPreloading && ui.entryPoint === 'WITHDRAWAL');
  const hasLeft = isElsewhere || isOnTheirWay;
  const hasGoneOn = useValue(hasGoneOn$);
  useEffect(() => {
    if (!hasLeft) hasGoneOn$.set(false);
    else if (isStuck) hasGoneOn$.set(true);
  }, [hasLeft, isStuck]);
  return isElsewhere && (isStuck || hasGoneOn);
}
