export { RegistrationConsentRoute as default } from '@varantis/registration/capture';
