/** A new player's welcome offer on the home page, among the promotions, and on a page of its own. */
export { HomeWelcomeOffer } from './HomeWelcomeOffer';
export { useWelcomeOfferBanner } from './useWelcomeOfferBanner';
export { WelcomeOfferDetail } from './WelcomeOfferDetail';
