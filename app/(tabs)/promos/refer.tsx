export { ReferPage as default } from '@varantis/reward-center/referrals';
