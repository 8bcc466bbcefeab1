export { RewardsPassword as default } from '@varantis/registration/rewards';
