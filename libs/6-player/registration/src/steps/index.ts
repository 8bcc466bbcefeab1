export { Authenticate } from './Authenticate';
export { Details } from './Details';
export { DocUploadStep } from './DocUploadStep';
export { SignUp } from './SignUp';
export { WelcomeOfferChoice } from './WelcomeOfferChoice';
