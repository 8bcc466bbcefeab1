/*
 * Listens to the game's bus messages, the session and the page's visibility, and turns them into
 * events of a machine with two states, closed and open. The machine decides whether an event
 * counts at that moment, and the navigation service carries out the move. The feature at the end
 * builds the service from the configured rewards route and registers the machine.
 */
import { attempt, createHeadlessFeature, listen } from '@varantis/casino-bridge/runner';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { observe } from '@varantis/state';
import { createMachine } from 'xstate';
import { z } from 'zod';

import {
  entryTileOpenFeatureTopic,
  type NavDestination,
  navigateRequestedTopic,
  pageBackToMainTopic,
  pageCloseTopic,
} from '../data/topics';
import {
  createRouterDominaraBuilderNavigationService,
  type NavigationService,
  resolveDominaraBuilderNavOptions,
} from './navigationService';
import { pageView$ } from './pageView';

type Event =
  | { type: 'OPEN' | 'CLOSE' | 'BACK_TO_MAIN' | 'LOGOUT' | 'SHOWN' | 'HIDDEN' }
  | { type: 'NAVIGATE'; destination: NavDestination };

/**
 * `wasLoggedIn` remembers the last session status, so LOGOUT goes out just on the change from
 * logged in to something else. Two "loggedOut" messages in a row send nothing.
 */
const busListener = listen<Event>((send) => {
  let wasLoggedIn = false;
  return [
    messageBus.on(entryTileOpenFeatureTopic, () => send({ type: 'OPEN' })),
    messageBus.on(pageCloseTopic, () => send({ type: 'CLOSE' })),
    messageBus.on(pageBackToMainTopic, () => send({ type: 'BACK_TO_MAIN' })),
    messageBus.on(navigateRequestedTopic, ({ destination }) => send({ type: 'NAVIGATE', destination })),
    // A guest who opens the page by its address may look around.
    messageBus.on(sessionStateTopic, ({ status }) => {
      if (wasLoggedIn && status !== 'loggedIn') send({ type: 'LOGOUT' });
      wasLoggedIn = status === 'loggedIn';
    }),
    observe(() => send({ type: pageView$.isShown.get() ? 'SHOWN' : 'HIDDEN' })),
  ];
});

/** Turns what the game's screens ask for into moves of the router. */
export function createPageNavigationMachine(service: NavigationService) {
  // The method is looked up when the action runs, so a service needs no more methods than the
  // events that really occur will use.
  const act = (name: keyof NavigationService) => () => attempt('dominara_builder.navigation_error', service[name]);
  // The destination is itself the name of a service method: "navigateToCasino" calls
  // `service.navigateToCasino`. The check narrows the type, as the action is typed for every
  // event.
  const navigate = ({ event }: { event: Event }) => {
    if (event.type === 'NAVIGATE') act(event.destination)();
  };
  // CLOSE and LOGOUT count only while open, so a second CLOSE does nothing. NAVIGATE leaves the
  // state alone; HIDDEN closes it once the page has gone.
  return createMachine({
    types: {} as { events: Event },
    id: 'dominaraBuilderPageNavigation',
    invoke: { src: busListener },
    initial: 'closed',
    on: { BACK_TO_MAIN: { actions: act('backToMain') }, NAVIGATE: { actions: navigate } },
    states: {
      closed: { on: { OPEN: { target: 'open', actions: act('openPage') }, SHOWN: 'open' } },
      open: {
        on: {
          OPEN: { actions: act('openPage') },
          CLOSE: { target: 'closed', actions: act('closePage') },
          LOGOUT: { target: 'closed', actions: act('dismissOnLogout') },
          HIDDEN: 'closed',
        },
      },
    },
  });
}

export const createDominaraBuilderNavigationFeature = createHeadlessFeature({
  schema: z.object({ rewardsCenterRoute: z.string() }),
  name: 'Dominara Builder — Navigation',
  modules: [
    async ({ featureConfiguration: { rewardsCenterRoute }, addStateMachine }) => {
      const options = resolveDominaraBuilderNavOptions(rewardsCenterRoute);
      addStateMachine(createPageNavigationMachine(createRouterDominaraBuilderNavigationService(options)));
    },
  ],
});
