export { Authenticate } from './Authenticate';
export { Details } from './Details';
export { SignUp } from './SignUp';
