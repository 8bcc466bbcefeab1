import { setCoolOffActive } from '@varantis/betslip-data/store';
import { isCoolingOff$ } from '@varantis/cashier/open';
import { setSafeguardRunning } from '@varantis/platform';
import { COOL_OFF_STATE, deriveCoolOffState, useCoolOffStatus } from '@varantis/responsible-gaming/coolOff';
import { useLayoutEffect } from 'react';

/** Tells betslip and cashier whether the player takes a break from betting, and holds bets back until that is known. */
export function CoolOffBridge(): null {
  const { data } = useCoolOffStatus();
  const isKnown = data !== undefined;
  // A cool-off ends by the clock, while its record stays the same: each poll looks at it anew.
  const isActive = deriveCoolOffState(data) === COOL_OFF_STATE.ACTIVE;
  useLayoutEffect(() => {
    setCoolOffActive(isActive);
    isCoolingOff$.set(isActive);
  }, [isActive]);
  useLayoutEffect(() => setSafeguardRunning('known cool-off', isKnown), [isKnown]);
  return null;
}
