/*
 * Passes analytics notices from the message bus on to the app's analytics. When the feature is
 * switched on, the factory adds a state machine whose one task is to listen to two topics, events
 * and screen views. Each notice goes through a guard that reports a failure instead of letting it
 * reach the bus.
 */
import { analytics } from '@varantis/core-analytics';
import { messageBus } from '@varantis/core-data-stream';
import { createMachine } from 'xstate';

import { listen } from '../runner/listen';
import type { ModuleFactory } from '../runner/startRun';
import { reportError } from '../runner/failures';
import { analyticsEventTopic, analyticsScreenViewTopic } from '../topics/notices';
import { type BridgeConfig, CasinoBridgeError } from './config';

/**
 * An error thrown by the call is wrapped with its cause and reported under the given metric, so
 * one bad notice doesn't disturb the sender.
 */
function log(call: () => void, message: string, metric: string, context: Record<string, string>): void {
  try {
    call();
  } catch (cause) {
    reportError(new CasinoBridgeError(`AnalyticsBridge:${message}`, { cause }), metric, context);
  }
}

/**
 * The listening is invoked at the machine's root, so it belongs to the machine's whole run and not
 * to a single state. For screens, screen_class is added only when it is given, and a value of the
 * same name in custom replaces it.
 */
const createAnalyticsBridgeMachine = () =>
  createMachine({
    id: 'casino-bridge-analytics',
    invoke: {
      src: listen(() => [
        messageBus.on(analyticsEventTopic, ({ name, event }) =>
          log(
            () => void analytics.logEvent({ name, parameters: event }),
            `logEventFailed [${name}]`,
            'analytics_bridge.log_event_failed',
            { eventName: name },
          ),
        ),
        messageBus.on(analyticsScreenViewTopic, ({ screen, screenClass, custom }) =>
          log(
            () => void analytics.logScreen(screen, { ...(screenClass && { screen_class: screenClass }), ...custom }),
            `logScreenFailed [${screen}]`,
            'analytics_bridge.log_screen_failed',
            { screen },
          ),
        ),
      ]),
    },
  });

export const AnalyticsModuleFactory: ModuleFactory<BridgeConfig> = async ({
  featureConfiguration,
  addStateMachine,
}) => {
  // Switched off, no machine is added and the notices go unheard here.
  if (featureConfiguration.enableAnalytics) addStateMachine(createAnalyticsBridgeMachine());
};
