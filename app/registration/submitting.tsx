export { RegistrationSubmittingRoute as default } from '@varantis/registration/capture';
