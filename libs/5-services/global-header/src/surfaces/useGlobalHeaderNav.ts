/*
 * Turns a list of surfaces into header items, each with a guarded press action and a mark that
 * tells whether it holds the current content path.
 */
import { ROUTES } from '@varantis/sportsbook-shared';
import { isAtOrBelow } from '../contentRoute/surfacePaths';
import { useContentRoute } from '../contentRoute/useContentRoute';
import { useGuardedNavigate } from '../navigation/useGuardedNavigate';
import type { SurfaceItem } from './surfaceItems';

/**
 * Serves both item lists: on '/rewards' the sportsbook's '/' item stays unmarked, though that list
 * has no such item.
 */
const NAMED_SURFACES = ['/casino', '/promos', '/rewards'];

/** "/" stands for every page that lies on no other surface. */
export const isSurfaceSelected = (route: string, path: string): boolean =>
  route === '/' ? !NAMED_SURFACES.some((surface) => isAtOrBelow(path, surface)) : isAtOrBelow(path, route);

export function useGlobalHeaderNav(items: readonly SurfaceItem[]) {
  const { path } = useContentRoute();
  const { guardedPush } = useGuardedNavigate();
  return items.map(({ id, label, route }) => {
    // The root item opens the home route's own path; its '/' serves for matching.
    const open = () => guardedPush(route === '/' ? ROUTES.HOME.path() : route);
    return { id, label, onPress: open, onClick: open, selected: isSurfaceSelected(route, path) };
  });
}
