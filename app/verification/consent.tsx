export { VerificationConsentRoute as default } from '@varantis/registration/capture';
