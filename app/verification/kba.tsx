export { KbaStartScreen as default } from '@varantis/identity/verification';
