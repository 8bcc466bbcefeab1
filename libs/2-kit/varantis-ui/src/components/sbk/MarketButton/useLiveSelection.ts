import { SyncPauseContext } from '@varantis/core-data-stream/sportsbook';
import { useContext, useMemo, useSyncExternalStore } from 'react';
import type { IsSelectedBuilder, LiveSelection, SelectionSync, Watched } from './types';

interface Snapshot extends LiveSelection {
  isSelected?: boolean;
}

/** A copy, since a store changes its value in place. */
const snapshotOf = (live: LiveSelection | undefined, isSelected: boolean | undefined): Snapshot => ({
  price: live?.price && { ...live.price },
  line: live?.line,
  isDisabled: live?.isDisabled,
  isSelected,
});

const isSame = (a: Snapshot, b: Snapshot) =>
  a.isSelected === b.isSelected &&
  a.isDisabled === b.isDisabled &&
  a.line === b.line &&
  a.price?.a === b.price?.a &&
  a.price?.d === b.price?.d &&
  a.price?.f === b.price?.f;

/** With plain listeners: a list has hundreds of buttons, and an observer would renew its own with every price. */
function follow(sync?: SelectionSync, isSelected$?: Watched<boolean>, isPaused$?: Watched<boolean> | null) {
  let snapshot = snapshotOf(sync?.peek(), isSelected$?.peek());
  return {
    read: () => snapshot,
    subscribe: (redraw: () => void) => {
      let stopSync: (() => void) | undefined;
      const update = () => {
        const next = snapshotOf(stopSync ? sync?.peek() : snapshot, isSelected$?.peek());
        if (isSame(snapshot, next)) return;
        snapshot = next;
        redraw();
      };
      const pauseOrResume = () => {
        if (isPaused$?.peek()) {
          stopSync?.();
          stopSync = undefined;
        } else {
          stopSync ??= sync?.onChange(update);
        }
        update();
      };
      // The selection is followed even then: a page shows behind the betslip, and this costs no subscription.
      const stopSelected = isSelected$?.onChange(update);
      const stopPaused = isPaused$?.onChange(pauseOrResume);
      pauseOrResume();
      return () => {
        stopSync?.();
        stopSelected?.();
        stopPaused?.();
      };
    },
  };
}

/**
 * A selection's pushed values and whether it is in the betslip. Watching `sync` is what keeps its topic
 * subscribed, so it stops while the page is out of focus. Unlike `useSync`, this redraws only for a
 * change that shows: leaving a page must not redraw its hundreds of buttons.
 */
export function useLiveSelection(id: string, sync?: SelectionSync, isSelectedBuilder?: IsSelectedBuilder): Snapshot {
  const isPaused$ = useContext(SyncPauseContext);
  const store = useMemo(
    () => follow(sync, isSelectedBuilder?.(id), isPaused$),
    [id, sync, isSelectedBuilder, isPaused$],
  );
  return useSyncExternalStore(store.subscribe, store.read, store.read);
}
