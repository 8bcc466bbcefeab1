export { WelcomeOfferChoice as default } from '@varantis/registration/steps';
