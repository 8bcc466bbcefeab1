export { RegistrationIndex as default } from '@varantis/registration/layout';
