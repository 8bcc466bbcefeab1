import '@varantis/core-deeplinking/click-ids';
import { registerOutageInterceptor } from '@varantis/onboarding-screens';
import { steerFocus, watchSystemBack } from '@varantis/platform';
import { bootstrapMonitoring } from '../monitoring/bootstrapMonitoring';
import { connectSession } from '../startup/connectSession';
import { restoreJurisdiction } from '../startup/jurisdictionReady';
import type { StartupModule } from '../startup/runModules';
import { startAppearance } from '../startup/startAppearance';
import { startFeatureFlags } from '../startup/startFeatureFlags';
import { readFirstAddress } from '../startup/webDeeplinkBootstrap';
import { wireLibraries } from '../startup/wiring';

/** Of the app's start what a sign-up needs, in the same order. */
export const siteModules: readonly StartupModule[] = [
  { name: 'wiring', start: wireLibraries },
  { name: 'the browser’s back', start: watchSystemBack },
  { name: 'the browser’s focus', start: steerFocus },
  { name: 'signs of an outage', start: registerOutageInterceptor },
  { name: 'appearance', start: startAppearance },
  { name: 'persisted jurisdiction', start: restoreJurisdiction },
  { name: 'what the link says about the player', start: readFirstAddress },
  { name: 'monitoring', start: bootstrapMonitoring },
  { name: 'feature flags', start: startFeatureFlags },
  { name: 'session and pushes', start: connectSession },
];
