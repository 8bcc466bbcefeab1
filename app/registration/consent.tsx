export { RegistrationConsentRoute as default } from '@varantis/identity/capture';
