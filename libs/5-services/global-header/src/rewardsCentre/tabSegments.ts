/** Pages of the rewards centre read "/promos/{tab segment}/{nested segment}". These are of one thing each. */
export const DETAIL_VIEW_TAB_SEGMENTS = ['bonus', 'casino', 'leaderboard', 'promo', 'tier-list'] as const;
export const AUTH_PROTECTED_TAB_SEGMENTS = ['bonuses', 'varantis-rewards', 'refer', 'welcome-offer'] as const;
/** Under these the centre's own tab navigation is hidden. */
const NAV_HIDDEN_TAB_SEGMENTS = ['leaderboard', 'casino'] as const;
const CASINO_NAV_HIDDEN_TAB_SEGMENTS = ['promo'] as const;
export const NAV_HIDDEN_NESTED_SEGMENTS = ['selection'] as const;

export function resolveHiddenTabSegments(build: { isCasinoOnly: boolean; isWeb: boolean }): string[] {
  if (!build.isCasinoOnly) return [...NAV_HIDDEN_TAB_SEGMENTS];
  return [
    ...NAV_HIDDEN_TAB_SEGMENTS.filter((segment) => !(build.isWeb && segment === 'leaderboard')),
    ...CASINO_NAV_HIDDEN_TAB_SEGMENTS,
  ];
}

interface RewardsLocation {
  isDesktopWeb: boolean;
  onRewardsBase: boolean;
  isAuthenticated: boolean;
  tabSegment: string | undefined;
}

/** A logged-out player on a page of the rewards centre that belongs to a player. */
export const isAuthBlockedDesktopRoute = ({
  isDesktopWeb,
  onRewardsBase,
  isAuthenticated,
  tabSegment,
}: RewardsLocation): boolean =>
  isDesktopWeb &&
  onRewardsBase &&
  !isAuthenticated &&
  (AUTH_PROTECTED_TAB_SEGMENTS as readonly (string | undefined)[]).includes(tabSegment);
