export { RewardsSuccess as default } from '@varantis/registration/verification';
