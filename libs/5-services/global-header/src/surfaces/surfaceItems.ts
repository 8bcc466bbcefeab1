/**
 * Lists the places a header can link to, in two sets that each give '/' to their first item;
 * `route` serves both for opening and for matching the current path.
 */
export interface SurfaceItem {
  id: string;
  label: string;
  route: string;
}

export const SBK_NAV_ITEMS: readonly SurfaceItem[] = [
  { id: 'sports', label: 'Sportsbook', route: '/' },
  { id: 'casino', label: 'Casino', route: '/casino' },
  { id: 'promos', label: 'Rewards', route: '/promos' },
];

export const CASINO_NAV_ITEMS: readonly SurfaceItem[] = [
  { id: 'casino', label: 'Casino', route: '/' },
  { id: 'rewards', label: 'Rewards', route: '/rewards' },
];
