export { ManualReviewScreen as default } from '@varantis/registration/verification';
