/** Where presses on the casino's promotions lead. */
export { type PromoDetailTarget, resolvePromoDetailTarget } from './detailTarget';
export {
  createPromosNavigationService,
  type PromosNavigationService,
  resolveNavigationService,
} from './navigationService';
