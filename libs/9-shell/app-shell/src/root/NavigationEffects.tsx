import { useScreenTracking } from '@varantis/core-analytics';
import { useIsJurisdictionFromLink } from '@varantis/core-deeplinking';
import { usePushDeeplinkNavigation } from '@varantis/core-deeplinking/push';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { setRouterReady } from '@varantis/platform';
import { useEffect } from 'react';
import { useHitchHangScreenContext } from '../monitoring/useHitchHangScreenContext';
import { useReturnAfterOutage } from './useReturnAfterOutage';
import { useStatePicks } from './useStatePicks';
import { useResetNavigationOnJurisdictionChange } from './useResetNavigationOnJurisdictionChange';

/** What follows the player from page to page. Mounted beside the navigator, so it is ready here. */
export function NavigationEffects() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  useReturnAfterOutage(jurisdictionCode);
  // After the return, so that a link that has waited out the outage has the last word.
  useEffect(() => {
    setRouterReady();
    return () => setRouterReady(false);
  }, []);
  useScreenTracking();
  useHitchHangScreenContext();
  usePushDeeplinkNavigation(true);
  useStatePicks();
  // A link that names another state brings its own page along.
  useResetNavigationOnJurisdictionChange(jurisdictionCode, useIsJurisdictionFromLink());
  return null;
}
