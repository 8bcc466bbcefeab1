export { ManualReviewScreen as default } from '@varantis/identity/verification';
