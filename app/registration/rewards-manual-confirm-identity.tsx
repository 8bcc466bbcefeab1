export { RewardsManualConfirmIdentity as default } from '@varantis/registration/rewards';
