export { VerificationReviewRoute as default } from '@varantis/identity/capture';
