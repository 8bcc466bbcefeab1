export { RewardsSuccess as default } from '@varantis/identity/verification';
