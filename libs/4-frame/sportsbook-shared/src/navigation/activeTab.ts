/** The bottom tabs. */
export const ActiveTab = {
  HOME: 'home',
  PROMOS: 'promos',
  BETS: 'bets',
  BETSLIP: 'betslip',
  IN_PLAY: 'in_play',
  ALL_SPORTS: 'all_sports',
  CASINO: 'casino',
} as const;
export type ActiveTab = (typeof ActiveTab)[keyof typeof ActiveTab];

/** The first screen of a tab's stack. */
export const INITIAL_ROUTE_NAME = 'index';
