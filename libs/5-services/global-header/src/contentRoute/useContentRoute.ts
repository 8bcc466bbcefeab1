import { useGlobalSearchParams, usePathname } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import { type ContentRoute, readContentRoute } from './contentRouteLatch';
import { surfacePathFromTabsState } from './surfacePaths';
import { useRootState } from './useRootState';

/** What the content under the chrome shows; it stays as it is while an overlay is in front. */
export function useContentRoute(): ContentRoute {
  const pathname = usePathname();
  const searchParams = useGlobalSearchParams();
  const rootState = useRootState();
  const nearestSurface = useNavigationState(surfacePathFromTabsState);
  return readContentRoute({ pathname, searchParams, rootState, nearestSurface });
}
