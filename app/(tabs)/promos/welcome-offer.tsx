export { WelcomeOfferDetail as default } from '@varantis/reward-center/welcomeOffer';
