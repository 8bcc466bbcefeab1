export { KbaStartScreen as default } from '@varantis/registration/verification';
