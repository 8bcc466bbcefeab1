import { authState } from '@varantis/core-auth';
import '@varantis/core-deeplinking/click-ids';
import { registerOutageInterceptor } from '@varantis/onboarding-screens';
import { forgetSearchesWithPlayer } from '@varantis/sportsbook-pages/recentSearches';
import { steerFocus, keepSplash, watchSystemBack, whenIdle } from '@varantis/platform';
import { bootstrapMonitoring } from '../monitoring/bootstrapMonitoring';
import { wireLibraries, wireLiveChat } from './wiring';
import { askForHomeAhead } from './askForHomeAhead';
import { connectSession } from './connectSession';
import { restoreJurisdiction } from './jurisdictionReady';
import { refetchWhenOnline } from './refetchWhenOnline';
import { runModulesInTurn, type StartupModule } from './runModules';
import { startAppearance } from './startAppearance';
import { startFeatureFlags } from './startFeatureFlags';
import { startTempSportsbook } from './startTempSportsbook';
import { runWebDeeplinkBootstrap } from './webDeeplinkBootstrap';

/** Loaded when the app has nothing better to do, so that they cost the first screen nothing. */
export const idleModules: readonly StartupModule[] = [
  { name: 'teams', start: async () => (await import('@varantis/ui/sbk/TeamsMetadata')).startTeams() },
  {
    name: 'live chat',
    start: async () => {
      const { loadLiveChat, sprinklrProvider } = await import('@varantis/live-chat');
      loadLiveChat({ provider: sprinklrProvider, authState$: authState });
      await wireLiveChat();
    },
  },
  {
    name: 'push notifications',
    start: async () => (await import('@varantis/core-deeplinking/push')).startPushNotifications(),
  },
  {
    name: 'betslip subscriptions',
    start: async () => (await import('@varantis/betslip-data/preferences')).followPreferences(),
  },
  {
    name: 'search conversions',
    start: async () => (await import('@varantis/betslip-data/searchConversions')).initSearchConversionTracking(),
  },
  {
    name: 'feedback',
    start: async () => {
      const { FeedbackService, feedbackSurveyConfig } = await import('@varantis/live-chat/feedback');
      FeedbackService.initialize(feedbackSurveyConfig.appId);
    },
  },
];

/**
 * What happens when the app starts, in this order, before anything is drawn. The order is
 * behaviour: a module may count on those before it.
 */
export const startupModules: readonly StartupModule[] = [
  { name: 'wiring', start: wireLibraries },
  { name: 'the browser’s back', start: watchSystemBack },
  { name: 'the browser’s focus', start: steerFocus },
  // The gate is drawn after the fonts: the system's end of the splash and the first answer come sooner.
  { name: 'the system’s splash', start: keepSplash },
  { name: 'signs of an outage', start: registerOutageInterceptor },
  { name: 'appearance', start: startAppearance },
  { name: 'persisted jurisdiction', start: restoreJurisdiction },
  { name: 'temporary back-end of a developer', start: startTempSportsbook },
  { name: 'web deeplinks', start: runWebDeeplinkBootstrap },
  { name: 'monitoring', start: bootstrapMonitoring },
  { name: 'feature flags', start: startFeatureFlags },
  // Before the session, which may end at once.
  { name: 'recent searches', start: forgetSearchesWithPlayer },
  { name: 'session and pushes', start: connectSession },
  { name: 'data of the home page', start: askForHomeAhead },
  { name: 'data after a gap in the network', start: refetchWhenOnline },
  { name: 'idle modules', start: () => void whenIdle(() => void runModulesInTurn(idleModules)) },
];
