import { getSettings } from '@varantis/core-buildtime-config';
import type { QuickLink } from '../api';
import { ROUTES } from '../navigation/routes';
import type { TabName } from '../tabs';

export const QuickLinksType = {
  COMPETITION: 'COMPETITIONS',
  EVENT: 'EVENT',
  INTERNAL: 'INTERNAL',
  EXTERNAL: 'EXTERNAL',
  SPORT: 'SPORT',
} as const;

export const InternalQuickLinkPaths = {
  ALL_SPORTS_MENU: 'all_sports_menu',
  BOOST: 'boost',
  LIVE: 'live',
  CASINO: 'casino',
  PROMOTIONS: 'promotions',
  REFER_A_FRIEND: 'refer_a_friend',
  BLACKJACK: 'blackjack',
  RACEBOOK: 'racebook',
  XTP_FREE_TO_PLAY: 'free_to_play_launch_game',
} as const;

/** The page that hosts each provider's free-to-play games. */
const InternalQuickLinkPathsByProvider = {
  low_6: 'low6_game',
  low6: 'low6_game',
  FREE_TO_PLAY_GAME: 'promos/games',
} as const;

const pathsByProvider = new Map<string, string>(Object.entries(InternalQuickLinkPathsByProvider));

const internalRoutes = new Map<string, string>([
  [InternalQuickLinkPaths.BOOST, ROUTES.BOOSTS.path()],
  [InternalQuickLinkPaths.LIVE, ROUTES.INPLAY.path()],
  [InternalQuickLinkPaths.PROMOTIONS, ROUTES.PROMOS.path()],
  ['quick_pick_hub', ROUTES.QUICKPICKS_HUB.path()],
  [InternalQuickLinkPaths.ALL_SPORTS_MENU, ROUTES.ALL_SPORTS.path()],
  [InternalQuickLinkPaths.XTP_FREE_TO_PLAY, ROUTES.PROMOS_GAMES.path()],
  [InternalQuickLinkPaths.REFER_A_FRIEND, ROUTES.PROMOS_REFER.path()],
]);

/** The links that lead to a tab, and go with it. */
const tabsBehindLinks = new Map<string, TabName>([
  [InternalQuickLinkPaths.LIVE, '(inplay)'],
  [InternalQuickLinkPaths.ALL_SPORTS_MENU, '(sports)'],
  [InternalQuickLinkPaths.CASINO, 'casino'],
  [InternalQuickLinkPaths.PROMOTIONS, 'promos'],
]);

export interface QuickLinkSwitches {
  hiddenTabs?: readonly TabName[];
  isInternalRacebookEnabled?: boolean;
  isExternalRacebookEnabled?: boolean;
  isCasinoEnabled?: boolean;
  isBlackjackEnabled?: boolean;
  /** The poker brand. */
  isZktrEnabled?: boolean;
  isWeb?: boolean;
  isDesktopWeb?: boolean;
  /** The player takes a break from betting. */
  isOnBreak?: boolean;
}

function parseUrl(url: string): URL | undefined {
  try {
    return new URL(url);
  } catch {
    return undefined;
  }
}

/** True for a link that may be shown. */
function filterInvalidExternalQuickLinks(url = '', isZktrEnabled = false, isExternalRacebookEnabled = false): boolean {
  if (!parseUrl(url)) return false;
  if (url.includes('zktr') && !isZktrEnabled) return false;
  return isExternalRacebookEnabled || !url.includes('racebook');
}

/** True for a link that may be shown. */
function filterInvalidInternalQuickLinks(path = '', switches: QuickLinkSwitches = {}): boolean {
  const tab = tabsBehindLinks.get(path);
  if (tab && switches.hiddenTabs?.includes(tab)) return false;
  switch (path) {
    // The phone app has the Live tab.
    case InternalQuickLinkPaths.LIVE:
      return Boolean(switches.isWeb);
    // The casino takes the menu's place in the tab bar; the desktop has the menu in its side bar.
    case InternalQuickLinkPaths.ALL_SPORTS_MENU:
      return Boolean(switches.isCasinoEnabled) && !switches.isDesktopWeb;
    case InternalQuickLinkPaths.BOOST:
      return !switches.isOnBreak;
    case InternalQuickLinkPaths.RACEBOOK:
      return Boolean(switches.isInternalRacebookEnabled);
    case InternalQuickLinkPaths.CASINO:
      return Boolean(switches.isCasinoEnabled);
    case InternalQuickLinkPaths.BLACKJACK:
      return Boolean(switches.isBlackjackEnabled);
    default:
      return true;
  }
}

/** Makes the predicate that keeps the links which may be shown. */
export const filterInvalidQuickLinks =
  (switches: QuickLinkSwitches) =>
  ({ type, path }: QuickLink): boolean => {
    if (!type || !path) return false;
    if (type === QuickLinksType.EXTERNAL) {
      return filterInvalidExternalQuickLinks(path, switches.isZktrEnabled, switches.isExternalRacebookEnabled);
    }
    return type !== QuickLinksType.INTERNAL || filterInvalidInternalQuickLinks(path, switches);
  };

/** The back-end can only write a game's link as a URL, on a host that stands for "inside the app". */
export function rewriteFreeToPlayLinks(links: readonly QuickLink[]): QuickLink[] {
  const host = getSettings().freeToPlayLinkHost;
  return links.map((link) => {
    const url = link.type === QuickLinksType.EXTERNAL && host && link.path?.includes(host) && parseUrl(link.path);
    if (!url) return link;
    const provider = url.searchParams.get('game_provider') ?? '';
    const slug = url.searchParams.get('slug_url');
    const page = pathsByProvider.get(provider) ?? InternalQuickLinkPathsByProvider.FREE_TO_PLAY_GAME;
    const path = slug ? `${page}?slug_url=${encodeURIComponent(slug)}` : page;
    return { ...link, type: QuickLinksType.INTERNAL, path };
  });
}

/** The route or URL that a press opens; empty when there is none. */
export function getQuickLinkRedirectPath({ type, path = '', sportId = '', typeIds }: QuickLink): string {
  switch (type) {
    case QuickLinksType.COMPETITION:
      return ROUTES.SPORT.path(sportId, undefined, typeIds?.[0]);
    case QuickLinksType.EVENT:
      return ROUTES.EVENT.path(sportId, typeIds?.[0] ?? '');
    case QuickLinksType.SPORT:
      return ROUTES.SPORT.path(sportId);
    case QuickLinksType.INTERNAL:
      return path && (internalRoutes.get(path) ?? `/${path}`);
    case QuickLinksType.EXTERNAL:
      return path;
    default:
      return '';
  }
}
