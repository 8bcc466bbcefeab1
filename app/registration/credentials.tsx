export { SignUp as default } from '@varantis/registration/steps';
