/** Where presses on the casino's promotions lead. */
export { resolvePromoDetailTarget } from './detailTarget';
export {
  createPromosNavigationService,
  type PromosNavigationService,
  resolveNavigationService,
} from './navigationService';
