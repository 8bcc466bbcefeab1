export { BonusesView as default } from '@varantis/reward-center/bonuses';
