/*
 * Plays short stories of what a player does and checks which router moves follow. Each story runs
 * the real page machine and the real service on the shared message bus, with a recording router in
 * place of the app's. The steps stand in for the game's screens: they send the bus messages and
 * set `isShown`, as the mounted page would.
 */
import { type SessionState, sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { createActor } from 'xstate';

import { entryTileOpenFeatureTopic, navigateRequestedTopic, pageBackToMainTopic, pageCloseTopic } from '../data/topics';
import { createPageNavigationMachine } from './navigationMachine';
import { createRouterDominaraBuilderNavigationService, resolveDominaraBuilderNavOptions } from './navigationService';
import { pageView$ } from './pageView';

const moves: string[] = [];
let hasHistory = true;
/**
 * Records the call as text, with the path if there is one: `back()` gives "back", and
 * `dismissTo('/casino')` gives "dismissTo /casino".
 */
const move = (name: string) => (path?: unknown) =>
  void moves.push(path === undefined ? name : `${name} ${String(path)}`);
const router = {
  canDismiss: () => hasHistory,
  back: move('back'),
  dismissTo: move('dismissTo'),
  navigate: move('navigate'),
  replace: move('replace'),
};
const loggedIn: SessionState = {
  status: 'loggedIn',
  playerId: 'A',
  userName: '',
  fullName: '',
  sessionToken: 't',
  loggedInAt: '',
};

const steps = {
  tile: () => {
    messageBus.emit(entryTileOpenFeatureTopic, {});
    pageView$.isShown.set(true);
  },
  // Nothing lies behind the page, so `canDismiss` answers false and the service has to replace the
  // page instead of dismissing to a route.
  address: () => {
    hasHistory = false;
    pageView$.isShown.set(true);
  },
  'address, over another page': () => pageView$.isShown.set(true),
  close: () => messageBus.emit(pageCloseTopic, {}),
  'system back': () => pageView$.isShown.set(false),
  casino: () => messageBus.emit(navigateRequestedTopic, { destination: 'navigateToCasino' }),
  boosts: () => messageBus.emit(navigateRequestedTopic, { destination: 'navigateToRCBInfo' }),
  'back to main': () => messageBus.emit(pageBackToMainTopic, {}),
  login: () => messageBus.emit(sessionStateTopic, loggedIn),
  logout: () => messageBus.emit(sessionStateTopic, { status: 'loggedOut' }),
};

it.each<[(keyof typeof steps)[], string[]]>([
  [
    ['tile', 'close'],
    ['navigate /dominara-builder', 'back'],
  ],
  [['address', 'close'], ['replace /promos']],
  [['address, over another page', 'close'], ['dismissTo /promos']],
  [
    ['tile', 'casino'],
    ['navigate /dominara-builder', 'dismissTo /casino'],
  ],
  [['address', 'casino'], ['replace /casino']],
  [
    ['login', 'tile', 'logout'],
    ['navigate /dominara-builder', 'dismissTo /promos'],
  ],
  // A player who left the page another way stays where they are.
  [['login', 'tile', 'system back', 'logout'], ['navigate /dominara-builder']],
  // A guest may look around.
  [['logout', 'address', 'logout'], []],
  [['tile', 'boosts', 'back to main'], ['navigate /dominara-builder']],
])('%j leads to %j', (names, expected) => {
  // The moves, the view and the session are shared by all the cases, so they are reset before the
  // actor starts. Otherwise one story would leak into the next.
  moves.length = 0;
  hasHistory = true;
  pageView$.assign({ view: 'main', isShown: false });
  messageBus.emit(sessionStateTopic, { status: 'loggedOut' });
  const options = resolveDominaraBuilderNavOptions('/promos');
  const service = createRouterDominaraBuilderNavigationService(options, router);
  const actor = createActor(createPageNavigationMachine(service)).start();
  // Peeks at the view after each step, not just at the end, so a story with "boosts" must pass
  // through "rcb-info" and be on "main" again after "back to main".
  const views = names.map((name) => {
    steps[name]();
    return pageView$.view.peek();
  });
  actor.stop();
  expect(moves).toEqual(expected);
  expect(views).toEqual(names.map((name) => (name === 'boosts' ? 'rcb-info' : 'main')));
});
