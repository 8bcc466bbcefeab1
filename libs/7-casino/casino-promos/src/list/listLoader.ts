import { messageBus } from '@varantis/core-data-stream';
import { jurisdictionScope, platformNow, playerScope } from '@varantis/platform';

import { AggregatePromoAndStaticError, type PromosHttpService, PromosHttpServiceV4 } from '../client';
import { listLoaded } from '../topics';
import { sortIgamingPromos } from './ordering';
import type { ListStore } from './store';

const toError = (reason: unknown): Error => (reason instanceof Error ? reason : new Error(String(reason)));

/** Fetches the promotions and the history for whoever is logged in. */
export function createListLoader({ service, store }: { service: PromosHttpService; store: ListStore }) {
  let playerId: string | null = null;
  let running: AbortController | undefined;
  /** Something has changed while a load was running. */
  let isOutdated = false;
  let historyCalls = 0;

  /** Whether what is being asked for is still wanted when the answer comes. */
  function whileSame(): () => boolean {
    const marks = [playerScope.mark(), jurisdictionScope.mark()] as const;
    return () => playerScope.isCurrent(marks[0]) && jurisdictionScope.isCurrent(marks[1]);
  }

  /** One at a time: the balance moves with every bet. Only the first one shows placeholders. */
  async function load(): Promise<void> {
    if (running) {
      isOutdated = true;
      return;
    }
    const controller = new AbortController();
    running = controller;
    isOutdated = false;
    const isWanted = whileSame();
    if (!store.hasLoaded() && store.promos$.peek().length === 0) store.setLoading(true);
    const [bonuses, banners] = await Promise.allSettled([
      service.getPromos(playerId, controller.signal),
      service.getStaticPromos(playerId, controller.signal),
    ]);
    if (controller.signal.aborted) return;
    running = undefined;
    // The session's own message starts the load for the next player.
    if (!isWanted()) return;

    const known = store.promos$.peek();
    const failures = [bonuses, banners].flatMap((half) => (half.status === 'rejected' ? [half.reason] : []));
    if (failures.length === 2) {
      store.setError(new AggregatePromoAndStaticError(failures));
    } else {
      // A half that didn't arrive stays as it was: the player's own bonuses must not vanish.
      const halves = [
        bonuses.status === 'fulfilled' ? bonuses.value : known.filter(({ isStatic }) => !isStatic),
        banners.status === 'fulfilled' ? banners.value : known.filter(({ isStatic }) => isStatic),
      ];
      store.setPromos(sortIgamingPromos(halves.flat()));
      store.setError(failures.length > 0 ? toError(failures[0]) : null);
      if (service instanceof PromosHttpServiceV4) store.setWageringCoefficients(service.getWageringCoefficients());
      if (failures.length === 0) {
        store.markLoaded();
        messageBus.emit(listLoaded, { timestamp: platformNow() });
      }
    }
    store.setLoading(false);
    if (isOutdated) void load();
  }

  /** An answer on its way knows nothing of what has just happened, and would undo it. Tells whether one was. */
  function askAnew(): boolean {
    if (!running) return false;
    running.abort();
    running = undefined;
    void load();
    return true;
  }

  async function loadHistory(): Promise<void> {
    if (!playerId) return;
    const call = (historyCalls += 1);
    const isSame = whileSame();
    const isWanted = () => call === historyCalls && isSame();
    store.setHistoryError(null);
    if (store.historyPromos$.peek().length === 0) store.setHistoryLoading(true);
    try {
      const items = await service.getPromoHistory(playerId);
      if (isWanted()) store.setHistoryPromos(items);
    } catch (error) {
      if (isWanted()) store.setHistoryError(toError(error));
    }
    if (call === historyCalls) store.setHistoryLoading(false);
  }

  function stop(): void {
    historyCalls += 1;
    store.setHistoryLoading(false);
    if (!running) return;
    running.abort();
    running = undefined;
    store.setLoading(false);
  }

  return {
    load,
    askAnew,
    loadHistory,
    stop,
    loadFor(nextPlayerId: string | null): void {
      stop();
      playerId = nextPlayerId;
      void load();
      if (store.showHistory$.peek()) void loadHistory();
    },
  };
}
