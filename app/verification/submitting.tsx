export { VerificationSubmittingRoute as default } from '@varantis/registration/capture';
