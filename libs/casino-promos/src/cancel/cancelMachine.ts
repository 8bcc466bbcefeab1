import { createNewestOnly, listen } from '@varantis/casino-bridge/runner';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { forYouRefreshRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { isUnanswered } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { createMachine } from 'xstate';

import { PromotionNotCancellableError, type PromosHttpService } from '../client';
import { refreshBonuses } from '../shared/freshness';
import { cancelConfirmed, cancelDismissed, cancelled, cancelRequested } from '../topics';
import type { CancelStore } from './store';

const newestOnly = createNewestOnly();

interface CancelMachineOptions {
  service: Pick<PromosHttpService, 'cancel'>;
  store: CancelStore;
}

/** Gives up a bonus, once the player has confirmed what that costs. */
export function createCancelMachine({ service, store }: CancelMachineOptions) {
  async function cancel(bonusInstanceId: string): Promise<void> {
    const session = messageBus.last(sessionStateTopic);
    if (session?.status !== 'loggedIn') return store.reset();
    const player = playerScope.mark();
    store.setCancelling(true);
    try {
      await service.cancel(session.playerId, bonusInstanceId);
      if (!playerScope.isCurrent(player)) return undefined;
      store.reset();
      messageBus.emit(cancelled, { bonusInstanceId });
      refreshBonuses();
    } catch (error) {
      if (!playerScope.isCurrent(player)) return undefined;
      store.setCancelling(false);
      if (error instanceof PromotionNotCancellableError) store.showNotCancellable(error.gameName);
      else {
        store.showGenericError(isUnanswered(error));
        // A lost answer may have been a yes.
        messageBus.emit(forYouRefreshRequestedTopic, {});
        refreshBonuses();
      }
    }
    return undefined;
  }

  return createMachine({
    id: 'casino-promos-cancel',
    invoke: {
      src: listen(() => {
        const turn = newestOnly.enter();
        let asked: string | undefined;
        return [
          messageBus.on(cancelRequested, (request) => {
            if (!turn.isNewest() || store.peekIsCancelling()) return;
            asked = request.bonusInstanceId;
            store.showConfirm(request);
          }),
          messageBus.on(cancelConfirmed, () => {
            if (turn.isNewest() && asked !== undefined && !store.peekIsCancelling()) void cancel(asked);
          }),
          // What has begun goes on at the server. Its outcome is told when it is known.
          messageBus.on(cancelDismissed, () => store.hide()),
          turn.leave,
          () => store.hide(),
        ];
      }),
    },
  });
}
