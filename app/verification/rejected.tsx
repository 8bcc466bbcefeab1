export { RejectedScreen as default } from '@varantis/identity/verification';
