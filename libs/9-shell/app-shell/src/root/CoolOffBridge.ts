import { setCoolOffActive } from '@varantis/betslip-data/store';
import { isCoolingOff$ } from '@varantis/cashier/open';
import { setSafeguardRunning } from '@varantis/platform';
import {
  COOL_OFF_STATE,
  deriveCoolOffState,
  endExcludedSession,
  isSelfExcluded,
  ownExclusion$,
  useCoolOffStatus,
} from '@varantis/responsible-gaming/coolOff';
import { useValue } from '@varantis/state';
import { useEffect, useLayoutEffect } from 'react';

/**
 * Tells the app whether the player takes a break from betting, and holds bets back until that is known. Who has
 * excluded themselves is locked out of the same, and logged out as soon as they have read that it holds.
 */
export function CoolOffBridge(): null {
  const { data } = useCoolOffStatus();
  const ownExclusion = useValue(ownExclusion$);
  const isKnown = data !== undefined;
  const isExcluded = ownExclusion !== 'none' || isSelfExcluded(data);
  // A cool-off ends by the clock, while its record stays the same: each poll looks at it anew.
  const isActive = isExcluded || deriveCoolOffState(data) === COOL_OFF_STATE.ACTIVE;
  useLayoutEffect(() => {
    setCoolOffActive(isActive);
    isCoolingOff$.set(isActive);
  }, [isActive]);
  useLayoutEffect(() => setSafeguardRunning('known cool-off', isKnown), [isKnown]);
  const isToLeave = isExcluded && ownExclusion !== 'shown';
  useEffect(() => {
    if (isToLeave) endExcludedSession();
  }, [isToLeave]);
  return null;
}
