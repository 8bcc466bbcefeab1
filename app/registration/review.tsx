export { RegistrationReviewRoute as default } from '@varantis/identity/capture';
