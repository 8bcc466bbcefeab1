export { RegistrationLayout as default } from '@varantis/registration/layout';
