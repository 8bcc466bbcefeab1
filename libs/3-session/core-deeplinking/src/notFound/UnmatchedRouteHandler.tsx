import { authState, AuthStatus } from '@varantis/core-auth';
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { mapRoute } from '../mapper/mapRoute';
import { normalizePath } from '../mapper/normalizePath';
import { resolveDeeplinkJurisdiction } from '../mapper/resolveDeeplinkJurisdiction';
import { getRouteMappings } from '../mapper/routeMappings';
import { hasTranslationConfig, resolveRoute } from '../registry/resolveRoute';
import { NotFoundView } from './NotFoundView';
import { ReturnTo } from './ReturnTo';

const goHome = () => router.dismissTo('/');

/** The catch-all route: an old or foreign address goes to its screen, any other shows that there is none. */
export function UnmatchedRouteHandler() {
  const { unmatched } = useLocalSearchParams<{ unmatched?: string | string[] }>();
  const path = [unmatched ?? []].flat().join('/');
  const mapping = mapRoute(path, getRouteMappings());
  const { normalizedPath, regionCode } = mapping;

  useEffect(() => {
    // The address of the start has been followed already, and a session that is still being read would not be seen.
    if (regionCode && authState.status.peek() !== AuthStatus.LOADING) resolveDeeplinkJurisdiction(regionCode);
  }, [regionCode]);

  if (!path) return <ReturnTo href="/" />;
  // Some targets are no routes themselves: "promos/leaderboard" leads to the list of them.
  if (mapping.wasMapped || hasTranslationConfig(normalizedPath)) {
    const route = resolveRoute(mapping);
    // An address that maps to itself and has no screen would come back here for ever.
    if (normalizePath(route).path !== normalizePath(path).path) return <ReturnTo href={route} />;
  }
  return <NotFoundView onGoHome={goHome} />;
}
