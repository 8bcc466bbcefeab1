export { RegistrationSubmittingRoute as default } from '@varantis/identity/capture';
