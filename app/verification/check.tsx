export { KycCheckScreen as default } from '@varantis/registration/verification';
