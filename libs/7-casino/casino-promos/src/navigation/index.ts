/** Where presses on the casino's promotions lead. */
export { resolvePromoDetailTarget } from './detailTarget';
export { type PromosNavigationService, resolveNavigationService } from './navigationService';
