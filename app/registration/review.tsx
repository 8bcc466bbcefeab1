export { RegistrationReviewRoute as default } from '@varantis/registration/capture';
