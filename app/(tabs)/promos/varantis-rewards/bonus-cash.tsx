export { RedeemScreen as default } from '@varantis/reward-center/loyalty';
