export { SuccessScreen as default } from '@varantis/registration/verification';
