export { VerificationReviewRoute as default } from '@varantis/registration/capture';
