export { RewardsConfirmIdentity as default } from '@varantis/registration/rewards';
