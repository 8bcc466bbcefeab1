export { Authenticate as default } from '@varantis/registration/steps';
