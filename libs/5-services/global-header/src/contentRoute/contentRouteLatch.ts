import type { NavigationStateLike } from '@varantis/sportsbook-shared';
import { isRootOverlayFocused, surfacePathFromRootTabs } from './rootState';
import { pickChromeSurface } from './surfacePaths';

type SearchParams = Record<string, string | string[]>;

export interface ContentRoute {
  path: string;
  searchParams: SearchParams;
}

interface RouterReading {
  pathname: string;
  searchParams: Record<string, unknown>;
  rootState: NavigationStateLike | undefined;
  /** Surface of the navigator nearest to the caller. */
  nearestSurface: string;
}

const atHome = (): ContentRoute => ({ path: '/', searchParams: {} });

// One for the whole app: whoever asks while an overlay is open is told what lies under it.
let latch = atHome();

export function resetContentRouteLatchForTests(): void {
  latch = atHome();
}

export function contentSearchParams(params: Record<string, unknown>): SearchParams {
  const kept: SearchParams = {};
  for (const [name, value] of Object.entries(params)) {
    if (typeof value === 'string' && value !== '') kept[name] = value;
    else if (Array.isArray(value) && value.length > 0) kept[name] = [...value];
  }
  return kept;
}

export function readContentRoute({ pathname, searchParams, rootState, nearestSurface }: RouterReading): ContentRoute {
  if (isRootOverlayFocused(rootState)) return latch;
  const path = pathname || '/';
  latch = {
    // Tabs in groups have no address of their own: "/" may stand for any surface.
    path: path === '/' ? pickChromeSurface(surfacePathFromRootTabs(rootState), nearestSurface) : path,
    searchParams: contentSearchParams(searchParams),
  };
  return latch;
}
