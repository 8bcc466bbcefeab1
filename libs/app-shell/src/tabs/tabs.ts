export interface TabEntry {
  /** The folder of the tab among the routes. */
  name: string;
  href: string;
  label: string;
  icon: string;
}

/** In the order of the bar. A tab that is not offered keeps its routes and loses its button. */
export const tabs: readonly TabEntry[] = [
  { name: '(home)', href: '/(home)', label: 'Home', icon: 'ui_home' },
  { name: '(inplay)', href: '/(inplay)', label: 'Live', icon: 'ui_live' },
  { name: 'all-sports', href: '/all-sports', label: 'All Sports', icon: 'ui_all_sports' },
  { name: 'casino', href: '/casino', label: 'Casino', icon: 'ui_casino' },
  { name: '(my-bets)', href: '/(my-bets)', label: 'Bets', icon: 'ui_my_bets' },
  { name: 'promos', href: '/promos', label: 'Rewards', icon: 'ui_promotions' },
];
