/** The player's list of promotions. */
export { getPromoKey, orderPromosByConfigIds, sortIgamingPromos } from './ordering';
export {
  getListStore,
  initListStore,
  type ListStore,
  useIsListStoreInitialized,
  useListStorePromosSafe,
} from './store';
export { PromoColumnList, threeColumnStrategy } from './columnLists';
