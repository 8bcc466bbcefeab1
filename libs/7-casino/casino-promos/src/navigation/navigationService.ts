/*
 * Turns presses on promotions into moves of the router. A detail target's kind picks a path
 * segment and its param goes encoded behind the base path, while the list and the leaderboards
 * come from the configured paths. Leaving for the casino or home clears the dismissable screens
 * first. Links from banners are sorted into in-app paths, short links that carry a target, and
 * outside addresses for the system browser.
 */
import { promosNavigateToListTopic } from '@varantis/casino-bridge/topics';
import { deeplinkingConfig } from '@varantis/core-buildtime-config';
import { messageBus } from '@varantis/core-data-stream';
import { getRouteMappings, mapRoute, resolveRoute } from '@varantis/core-deeplinking';
import { openUrl } from '@varantis/platform';
import { ROUTES } from '@varantis/sportsbook-shared';
import { router } from 'expo-router';

import type { PromosNavigationPaths } from '../config';
import type { PromoDetailTarget } from './detailTarget';

const DEFAULT_PATHS: PromosNavigationPaths = {
  basePath: '/rewards/promo',
  listPath: '/rewards/promotions',
  leaderboardsListPath: '/rewards/leaderboards',
};

const SEGMENTS: Record<PromoDetailTarget['kind'], string> = {
  bonus: '',
  static: '/static',
  staticById: '/static/id',
};

const go = (path: string) => router.navigate(path);

/**
 * The order matters: replace swaps only the screen on top, so what lies under it has to be
 * dismissed before.
 */
function leaveFor(path: string): void {
  if (router.canDismiss()) router.dismissAll();
  router.replace(path);
}

const parse = (link: string): URL | undefined => {
  try {
    return new URL(link);
  } catch {
    return undefined;
  }
};

/**
 * The added dots make whole labels match: for the host `x.y`, both `x.y` and `a.x.y` pass, but
 * `ax.y` doesn't. Only the link's side is lowercased, so the configured hosts must be in lower
 * case.
 */
const isShortLink = ({ hostname }: URL): boolean =>
  deeplinkingConfig.oneLinkHosts.some(({ host }) => `.${hostname.toLowerCase()}`.endsWith(`.${host}`));

/** Opens what an editor put behind a banner's button. */
function navigateToLink(link: string): void {
  const url = parse(link);
  // A bare path such as `/rewards/promotions` isn't a full URL and fails to parse, which marks it
  // as a place within the app.
  if (!url) return go(link);
  if (!isShortLink(url)) {
    void openUrl(link, { browser: 'system' });
    return;
  }
  const target = url.searchParams.get('deep_link_value');
  if (!target) return;
  try {
    go(resolveRoute(mapRoute(target, getRouteMappings())));
  } catch {
    // A target that this app doesn't know leads nowhere.
  }
}

export const createPromosNavigationService = (paths: PromosNavigationPaths) => ({
  navigateToDetail: ({ kind, param }: PromoDetailTarget, bonusInstanceId?: string | null) => {
    // With the default paths, kind `staticById` and param `a b` lead to
    // `/rewards/promo/static/id/a%20b`. A missing id leaves out the query.
    const query = bonusInstanceId ? `?bonusInstanceId=${encodeURIComponent(bonusInstanceId)}` : '';
    go(`${paths.basePath}${SEGMENTS[kind]}/${encodeURIComponent(param)}${query}`);
  },
  navigateToLeaderboards: () => go(paths.leaderboardsListPath ?? `${ROUTES.PROMOS.path()}/leaderboards`),
  navigateToList: () => {
    messageBus.emit(promosNavigateToListTopic, {});
    go(paths.listPath);
  },
  navigateToCasino: () => leaveFor(ROUTES.CASINO.path()),
  navigateToCrossSell: () => leaveFor(ROUTES.HOME.path()),
  navigateToLink,
  /** A page that was opened by its address has nothing behind it. */
  navigateBack: () => (router.canGoBack() ? router.back() : router.replace(paths.listPath)),
});

export type PromosNavigationService = ReturnType<typeof createPromosNavigationService>;

/**
 * The defaults are taken whole or not at all: given paths without a leaderboards path fall back to
 * the route under `ROUTES.PROMOS`, not to the default one.
 */
export const resolveNavigationService = (paths?: PromosNavigationPaths): PromosNavigationService =>
  createPromosNavigationService(paths ?? DEFAULT_PATHS);
