export { BonusDetailSheet as default } from '@varantis/reward-center/bonuses';
