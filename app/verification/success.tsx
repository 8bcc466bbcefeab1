export { SuccessScreen as default } from '@varantis/identity/verification';
