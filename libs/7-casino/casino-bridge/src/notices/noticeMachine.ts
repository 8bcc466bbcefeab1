/*
 * Turns pushed messages and the player's presses into changes of the notice store, and into
 * navigation. A tax form notice shows at once, while a promotion that arrives during one waits in
 * a single slot until it is dismissed. Opening a promotion during a game takes a second press to
 * confirm. The listeners belong to the machine itself, not to a state, so they last until its
 * actor stops.
 */
import { gameClosedTopic, gameCloseRequestedTopic, launchCompletedTopic, messageBus } from '@varantis/core-data-stream';
import { createMachine } from 'xstate';

import { listen } from '../runner/listen';
import { analyticsEventTopic, realtimeTrackingCompletedTopic, realtimeW2gReceivedTopic } from '../topics/notices';
import { sessionStateTopic } from '../topics/session';
import type { W2GStore } from './noticeStore';
import {
  pwtConfirmExitConfirmedEvent,
  pwtConfirmExitDismissedEvent,
  pwtViewDetailsRequestedEvent,
  w2gDismissedEvent,
} from './noticeTopics';

interface W2GMachineOptions {
  store: W2GStore;
  analyticsEnabled: boolean;
  navigationService: { navigateToPromo: (path: string) => void };
}

/** Shows and hides the notices; the views only tell what was pressed. */
export function createW2GMachine({ store, analyticsEnabled, navigationService }: W2GMachineOptions) {
  const report = (notice: string) => {
    if (analyticsEnabled) messageBus.emit(analyticsEventTopic, { name: 'casino_notice_shown', event: { notice } });
  };
  /** A promotion's banner, until the notice about a tax form has been read. */
  let waiting: (() => void) | undefined;
  // The store is hidden before the waiting banner shows, or that banner would be hidden too. The
  // slot is emptied first, so a second dismissal finds nothing to show again.
  function dismiss(): void {
    store.dismiss();
    const next = waiting;
    waiting = undefined;
    next?.();
  }
  function openDetails(): void {
    const path = store.peekPromoPath();
    store.dismiss();
    if (path) navigationService.navigateToPromo(path);
  }
  return createMachine({
    id: 'casino-w2g',
    invoke: {
      src: listen(() => [
        messageBus.on(realtimeW2gReceivedTopic, ({ title, message }) => {
          store.show(title, message);
          report('w2g');
        }),
        messageBus.on(realtimeTrackingCompletedTopic, ({ title, message, bonusConfigurationId }) => {
          // Reporting sits inside the closure, so a banner that waits is counted when it appears,
          // and not at all if it is dropped.
          const show = () => {
            store.showPwt(title, message, bonusConfigurationId);
            report('pwt');
          };
          const { isDisplaying, notificationType } = store.state$.peek();
          // There is one slot: a later promotion replaces one that is already waiting.
          if (isDisplaying && notificationType === 'w2g') waiting = show;
          else show();
        }),
        messageBus.on(w2gDismissedEvent, dismiss),
        messageBus.on(pwtViewDetailsRequestedEvent, () => {
          // The page of the promotion would take the place of the game.
          if (store.state$.isGameActive.peek()) store.setShowConfirmExit(true);
          else openDetails();
        }),
        messageBus.on(pwtConfirmExitDismissedEvent, () => store.setShowConfirmExit(false)),
        messageBus.on(pwtConfirmExitConfirmedEvent, () => {
          // The game is asked to close before the navigation is requested. The answer is not
          // awaited: `isGameActive` stays true until `gameClosedTopic` arrives, and `openDetails`
          // does not look at it.
          messageBus.emit(gameCloseRequestedTopic, {});
          openDetails();
        }),
        messageBus.on(launchCompletedTopic, () => store.setGameActive(true)),
        messageBus.on(gameClosedTopic, () => store.setGameActive(false)),
        // A notice is about one player's winnings.
        messageBus.on(sessionStateTopic, ({ status }) => {
          if (status === 'loggedIn') return;
          // Resetting the store does not reach this closure. Left in place, it would show after
          // the next player's tax form.
          waiting = undefined;
          store.reset();
        }),
      ]),
    },
  });
}
