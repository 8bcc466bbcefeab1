/*
 * Runs the real machine and store against the real message bus, without any view. Each test emits
 * what the server, the game or a press would send, then checks the store and a log of side
 * effects. The bus is shared between tests, so whatever `start` sets up has to be taken down after
 * each one.
 */
import { gameClosedTopic, gameCloseRequestedTopic, launchCompletedTopic, messageBus } from '@varantis/core-data-stream';
import { createActor } from 'xstate';

import { sessionStateTopic } from '../topics';
import { realtimeTrackingCompletedTopic, realtimeW2gReceivedTopic } from '../topics/notices';
import { createW2GMachine } from './noticeMachine';
import { createW2GStore } from './noticeStore';
import { pwtConfirmExitConfirmedEvent, pwtViewDetailsRequestedEvent, w2gDismissedEvent } from './noticeTopics';

const stops: (() => void)[] = [];
afterEach(() => {
  // `splice(0)` empties the list as it hands it over, so no later test stops the same things
  // again.
  for (const stop of stops.splice(0)) stop();
});

function start() {
  const store = createW2GStore();
  store.setPromoRouteBase('/promos/casino/promo');
  // Navigation and requests to close the game go into one list, so that their order can be checked
  // too.
  const log: string[] = [];
  const navigationService = { navigateToPromo: (path: string) => void log.push(path) };
  const actor = createActor(createW2GMachine({ store, analyticsEnabled: false, navigationService })).start();
  stops.push(
    () => actor.stop(),
    messageBus.on(gameCloseRequestedTopic, () => log.push('close game')),
  );
  return { store, log, isShown: () => store.state$.isDisplaying.peek() };
}
/**
 * The slash in the id shows whether the path is encoded.
 */
const bonus = { title: 'Ready', bonusConfigurationId: 'spin/week' };

it('leads to the promotion, and first out of a game if the player agrees', () => {
  const { log, isShown } = start();
  messageBus.emit(realtimeTrackingCompletedTopic, bonus);
  messageBus.emit(pwtViewDetailsRequestedEvent, {});
  // `log.splice(0)` returns the entries and clears the log for the next step.
  expect([log.splice(0), isShown()]).toEqual([['/promos/casino/promo/spin%2Fweek'], false]);

  const game = { correlationId: 'c', gameId: '1', gameSessionId: 's', target: 'global' };
  const about = { launcherUrl: '', gameName: '', supplierName: '', gameType: '', mode: 'real' } as const;
  messageBus.emit(launchCompletedTopic, { ...game, ...about });
  messageBus.emit(realtimeTrackingCompletedTopic, bonus);
  messageBus.emit(pwtViewDetailsRequestedEvent, {});
  // With a game active, the press only raises the question: nothing is logged and the banner
  // stays.
  expect([log, isShown()]).toEqual([[], true]);
  messageBus.emit(pwtConfirmExitConfirmedEvent, {});
  expect(log.splice(0)).toEqual(['close game', '/promos/casino/promo/spin%2Fweek']);
  messageBus.emit(gameClosedTopic, { ...game, sessionDuration: 1 });
});

it('keeps the notice about a tax form until it is read, and shows the promotion after it, once', () => {
  const { store, isShown } = start();
  // Returns the title that was showing before it dismisses the notice.
  const read = () => {
    const { title } = store.state$.peek();
    messageBus.emit(w2gDismissedEvent, {});
    return title;
  };
  messageBus.emit(realtimeW2gReceivedTopic, { title: 'You won' });
  messageBus.emit(realtimeTrackingCompletedTopic, bonus);
  // The elements are evaluated from left to right: the first read dismisses the tax form and
  // brings up the promotion, the second dismisses that, and nothing is left.
  expect([read(), read(), isShown()]).toEqual(['You won', 'Ready', false]);

  messageBus.emit(realtimeW2gReceivedTopic, { title: 'You won' });
  messageBus.emit(realtimeTrackingCompletedTopic, bonus);
  // Logging out has to drop the waiting promotion as well as the visible notice, or it would
  // follow the next player's tax form.
  messageBus.emit(sessionStateTopic, { status: 'loggedOut' });
  messageBus.emit(realtimeW2gReceivedTopic, { title: 'The next player won' });
  expect([read(), isShown()]).toEqual(['The next player won', false]);
});

it('shows the newest notice with its own words, and none of a player who has left', () => {
  const { store, log, isShown } = start();
  messageBus.emit(realtimeTrackingCompletedTopic, bonus);
  messageBus.emit(realtimeW2gReceivedTopic, { title: 'You won', message: 'A form is on its way' });
  // The other order of arrival: a tax form does not wait for a banner but replaces it, and
  // dismissing it does not bring the banner back.
  expect(store.state$.peek()).toMatchObject({ notificationType: 'w2g', title: 'You won' });
  messageBus.emit(w2gDismissedEvent, {});
  expect(isShown()).toBe(false);
  // Without a promotion there is nowhere to go.
  messageBus.emit(realtimeTrackingCompletedTopic, { title: 'Ready' });
  messageBus.emit(pwtViewDetailsRequestedEvent, {});
  expect(log).toEqual([]);
  messageBus.emit(realtimeW2gReceivedTopic, { title: 'You won' });
  messageBus.emit(sessionStateTopic, { status: 'loggedOut' });
  // The empty title tells a reset from a dismissal, which would leave the words in the store.
  expect([isShown(), store.state$.title.peek()]).toEqual([false, '']);
});
