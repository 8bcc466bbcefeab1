export { Authenticate } from './Authenticate';
export { Details } from './Details';
export { WelcomeOfferChoice } from '../offers/WelcomeOfferChoice';
export { SignUp } from './SignUp';
