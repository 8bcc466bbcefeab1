import { createNewestOnly, listen, type Turn } from '@varantis/casino-bridge/runner';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { playerScope } from '@varantis/platform';
import { createMachine } from 'xstate';

import { PromotionNotCancellableError, type PromosHttpService } from '../client';
import { refreshBonuses } from '../shared/freshness';
import { cancelOnce, pageNow, type PromosRecord, resumeOutcomes, tellLateCancellation } from '../shared/outcomes';
import { cancelConfirmed, cancelDismissed, cancelled, cancelRequested } from '../topics';
import type { CancelStore } from './store';

const newestOnly = createNewestOnly();

interface CancelMachineOptions {
  service: PromosRecord & Pick<PromosHttpService, 'cancel'>;
  store: CancelStore;
}

/** Gives up a bonus, once the player has confirmed what that costs. */
export function createCancelMachine({ service, store }: CancelMachineOptions) {
  async function cancel(bonusInstanceId: string, turn: Turn): Promise<void> {
    const session = messageBus.last(sessionStateTopic);
    if (session?.status !== 'loggedIn') return store.reset();
    const player = playerScope.mark();
    const pressedAt = pageNow();
    store.setCancelling(true);
    let isLate = false;
    /** Also for a page that lies under another one. A question on a newer page stays. */
    const free = () => {
      if (!isLate && turn.isNewest()) store.reset();
    };
    /** Other bonuses can be given up meanwhile. */
    const goOn = () => {
      if (playerScope.isCurrent(player)) free();
      isLate = true;
    };
    const outcome = await cancelOnce(bonusInstanceId, () => service.cancel(session.playerId, bonusInstanceId), goOn);
    // Into another state, perhaps.
    if (outcome.state === 'left') return playerScope.isCurrent(player) ? store.reset() : undefined;
    free();
    if (isLate || pageNow() !== pressedAt) return tellLateCancellation(outcome);
    if (outcome.state === 'done') {
      messageBus.emit(cancelled, { bonusInstanceId });
      refreshBonuses();
    } else if (outcome.error instanceof PromotionNotCancellableError) store.showNotCancellable(outcome.error.gameName);
    else store.showGenericError();
    return undefined;
  }

  return createMachine({
    id: 'casino-promos-cancel',
    invoke: {
      src: listen(() => {
        const turn = newestOnly.enter();
        resumeOutcomes(service);
        // What another bonus's page has left.
        store.reset();
        let asked: string | undefined;
        return [
          messageBus.on(cancelRequested, (request) => {
            if (!turn.isNewest() || store.peekIsCancelling()) return;
            asked = request.bonusInstanceId;
            store.showConfirm(request);
          }),
          messageBus.on(cancelConfirmed, () => {
            if (turn.isNewest() && asked !== undefined && !store.peekIsCancelling()) void cancel(asked, turn);
          }),
          // What has begun goes on at the server. Its outcome is told when it is known.
          messageBus.on(cancelDismissed, () => store.hide()),
          turn.leave,
          store.reset,
        ];
      }),
    },
  });
}
