export { RejectedScreen as default } from '@varantis/registration/verification';
