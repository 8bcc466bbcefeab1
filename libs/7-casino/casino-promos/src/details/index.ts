/** The page of one promotion. */
export type { DetailPlace } from './detailLoader';
export { createDetailsMachine } from './detailsMachine';
export { PromoDetailRoot } from './PromoDetailRoot';
export { initDetailsStore } from './store';
