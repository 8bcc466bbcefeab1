export interface TabEntry {
  /** The folder of the tab among the routes. */
  name: string;
  href: string;
  /** The path of its first page, as the address bar shows it. */
  path: string;
  /** The name of that page in the tab's own stack. */
  firstPage: string;
  label: string;
  icon: string;
  testID: string;
}

/** In the order of the tab bar, and of the header's links on the desktop. */
// oxfmt-ignore
export const tabs: readonly TabEntry[] = [
  { name: '(home)', href: '/(home)', path: '/', firstPage: 'index', label: 'Home', icon: 'ui_home', testID: 'tab-home' },
  { name: '(inplay)', href: '/(inplay)', path: '/inplay', firstPage: 'inplay', label: 'Live', icon: 'ui_live', testID: 'tab-live' },
  { name: '(sports)', href: '/all-sports', path: '/all-sports', firstPage: 'all-sports/index', label: 'All Sports', icon: 'ui_all_sports', testID: 'tab-all-sports' },
  { name: 'casino', href: '/casino', path: '/casino', firstPage: 'index', label: 'Casino', icon: 'ui_casino', testID: 'tab-casino' },
  { name: '(my-bets)', href: '/(my-bets)', path: '/my-bets', firstPage: 'my-bets', label: 'Bets', icon: 'ui_my_bets', testID: 'tab-bets' },
  { name: 'promos', href: '/promos', path: '/promos', firstPage: 'index', label: 'Rewards', icon: 'ui_promotions', testID: 'tab-rewards' },
];
