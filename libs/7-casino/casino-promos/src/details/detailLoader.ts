import { isNotFound } from '@varantis/core-networking';

import type { PromosHttpService } from '../client';
import type { PromoDetail } from '../records';
import type { DetailsStore } from './store';

export interface DetailPlace {
  /** Part of the address: a slug, or an id. */
  promoId: string;
  isStatic: boolean;
  bonusInstanceId: string | null;
}

/** What the server doesn't know by one name it may know by another. */
const orElse = (first: Promise<PromoDetail>, next: () => Promise<PromoDetail>): Promise<PromoDetail> =>
  first.catch((error) => {
    if (isNotFound(error)) return next();
    throw error;
  });

interface DetailLoaderOptions extends DetailPlace {
  service: PromosHttpService;
  store: DetailsStore;
  onShown: () => void;
}

export function createDetailLoader({ service, store, promoId, isStatic, onShown, ...place }: DetailLoaderOptions) {
  let { bonusInstanceId } = place;
  let playerId: string | null = null;
  /** Numbers the loads: an answer counts only for the last one that was begun anew. */
  let turn = 0;
  let isRunning = false;
  let isOutdated = false;

  function fetchDetail(): Promise<PromoDetail> {
    if (isStatic) {
      return orElse(service.getStaticPromoDetail(promoId), () => service.getStaticPromoDetailById(promoId));
    }
    const offer = () => service.getPromoDetail(promoId, playerId);
    if (!bonusInstanceId || !playerId) return offer();
    // A link may be older than the end of its bonus.
    return orElse(service.getPromoDetailByInstance(bonusInstanceId, playerId), offer);
  }

  /** One at a time: the balance moves with every bet. Only the first one shows a placeholder. */
  async function load(): Promise<void> {
    if (isRunning) {
      isOutdated = true;
      return;
    }
    isRunning = true;
    isOutdated = false;
    const own = turn;
    const isFirst = store.promoDetail$.peek() === null;
    if (isFirst) {
      store.setError(null);
      store.setLoading(true);
    }
    try {
      const detail = await fetchDetail();
      if (own !== turn) return;
      store.setPromoDetail(detail);
      store.setError(null);
      if (isFirst) onShown();
    } catch (error) {
      if (own !== turn) return;
      // What is shown already stays.
      if (isFirst) store.setError(error instanceof Error ? error : new Error(String(error)));
    }
    isRunning = false;
    store.setLoading(false);
    if (isOutdated) void load();
  }

  const startAnew = () => {
    turn += 1;
    isRunning = false;
  };

  return {
    load,
    stop: startAnew,
    /** Another player's funds must not stay on the page. */
    loadFor(nextPlayerId: string | null): void {
      startAnew();
      playerId = nextPlayerId;
      store.reset();
      void load();
    },
    /** The offer is shown again in its place. */
    forgetInstance: () => void (bonusInstanceId = null),
  };
}
