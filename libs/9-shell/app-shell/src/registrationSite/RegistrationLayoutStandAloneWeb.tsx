/*
 * Starts the sign-up site's modules when it is loaded and lays out the frame around its pages. The
 * outage gate encloses the session boundary, and that holds the page stack, the screen tracking
 * and most of the extra components. Pages runs the hooks that need to live as long as the stack
 * does.
 */
import { ACCOUNT_FLOW_SCREEN_OPTIONS } from '@varantis/account-flow/routes';
import { SessionActivityBoundary } from '@varantis/core-auth/keepalive';
import { dialogScreenOptions, modalScreenOptions } from '@varantis/modal-shell';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { OutageGate } from '@varantis/onboarding-screens';
import { setRouterReady } from '@varantis/platform';
import { SHARED_STACK_SCREEN_OPTIONS } from '@varantis/sportsbook-shared';
import { Stack, ThemeProvider } from 'expo-router';
import { useEffect } from 'react';
import { useHitchHangScreenContext } from '../monitoring/useHitchHangScreenContext';
import { AppFrame } from '../root/AppFrame';
import { mountWhenDue } from '../root/mountWhenDue';
import { pageLayout } from '../root/pageLayout';
import { playerComponents } from '../root/playerComponents';
import { SheetClock } from '../root/SheetClock';
import { useNavigationTheme } from '../root/useNavigationTheme';
import { useReturnAfterOutage } from '../root/useReturnAfterOutage';
import { startApp } from '../startup/startApp';
import { siteModules } from './siteModules';
import { StandaloneScreenTracking } from './StandaloneScreenTracking';

// Before the first render, as in the whole app.
startApp(siteModules);

/**
 * Both lists are made once at load, so a new render of the layout reuses the same elements. The
 * outsideGate flag splits playerComponents in two without overlap: an entry with it is mounted
 * next to the gate instead of as its child.
 */
const besidePages = mountWhenDue(playerComponents.filter((entry) => !entry.outsideGate));
const outsideGate = mountWhenDue(playerComponents.filter((entry) => entry.outsideGate));

/** The steps lie at the site's root, and beside them what they lead to. */
function Pages() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  useReturnAfterOutage(jurisdictionCode);
  useHitchHangScreenContext();
  // Effects run after the first render is committed, so the router is called ready once the stack
  // has been mounted, and no longer ready when it goes away.
  useEffect(() => {
    setRouterReady();
    return () => setRouterReady(false);
  }, []);
  // The theme hook is called inside the markup but still runs on each render, so no early return
  // may be put before this.
  return (
    <ThemeProvider value={useNavigationTheme()}>
      <Stack screenLayout={pageLayout} screenOptions={SHARED_STACK_SCREEN_OPTIONS}>
        <Stack.Screen name="(steps)" />
        <Stack.Screen name="(modal)" options={modalScreenOptions} />
        <Stack.Screen name="(dialog)" options={dialogScreenOptions} />
        <Stack.Screen name="verification" options={ACCOUNT_FLOW_SCREEN_OPTIONS} />
      </Stack>
    </ThemeProvider>
  );
}

/** Around the sign-up where it is a web site of its own: what the whole app would bring along. */
export const RegistrationLayoutStandAloneWeb = () => (
  <AppFrame>
    <SheetClock>
      <OutageGate>
        <SessionActivityBoundary>
          <Pages />
          <StandaloneScreenTracking />
          {besidePages}
        </SessionActivityBoundary>
      </OutageGate>
      {outsideGate}
    </SheetClock>
  </AppFrame>
);
