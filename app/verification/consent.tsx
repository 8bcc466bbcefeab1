export { VerificationConsentRoute as default } from '@varantis/identity/capture';
