import type { NavigationStateLike } from '@varantis/sportsbook-shared';
import { useNavigationContainerRef, useRootNavigationState } from 'expo-router';
import { useSyncExternalStore } from 'react';

type Container = ReturnType<typeof useNavigationContainerRef>;

interface Watch {
  latest?: NavigationStateLike;
  listeners: Set<() => void>;
}

const watches = new WeakMap<Container, Watch>();

function watchOf(container: Container): Watch {
  const known = watches.get(container);
  if (known) return known;
  const watch: Watch = { latest: container.current?.getRootState(), listeners: new Set() };
  watches.set(container, watch);
  container.addListener('state', () => {
    watch.latest = container.getRootState();
    for (const listener of watch.listeners) listener();
  });
  return watch;
}

/**
 * The root navigator's state as of the router's last announcement. The live state is ahead of the
 * pathname for a moment: read together, a modal that closes would pass for a page of the content.
 */
export function useRootState(): NavigationStateLike | undefined {
  const watch = watchOf(useNavigationContainerRef());
  const atStart = useRootNavigationState() as NavigationStateLike | undefined;
  const latest = useSyncExternalStore(
    (listener) => {
      watch.listeners.add(listener);
      return () => watch.listeners.delete(listener);
    },
    () => watch.latest,
    () => watch.latest,
  );
  return latest ?? atStart;
}
