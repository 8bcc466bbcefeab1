import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { whenFlagsKnown } from '@varantis/feature-flags';
import { DRAWS_HOME_AHEAD } from '@varantis/onboarding-screens';
import { Platform } from 'react-native';
import { jurisdictionReady } from './jurisdictionReady';

/** Uses the splash's second for the home page's requests. A browser that opens another page sends none. */
export function askForHomeAhead(): void {
  if (Platform.OS === 'web' && !DRAWS_HOME_AHEAD) return;
  if (isCasinoOnly) {
    // There a browser's page brings neither the frame nor the lobby along.
    Promise.all([import('../casinoApp/CasinoTabsLayout'), import('@varantis/casino-lobby/routes')]).catch(() => {});
    return;
  }
  Promise.all([import('@varantis/sportsbook-shared/home'), jurisdictionReady.then(() => whenFlagsKnown())])
    .then(([{ prefetchHome }]) => prefetchHome())
    // The page then asks for itself.
    .catch(() => {});
}
