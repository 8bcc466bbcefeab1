export { VerificationSubmittingRoute as default } from '@varantis/identity/capture';
