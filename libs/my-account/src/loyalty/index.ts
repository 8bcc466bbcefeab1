export { VarantisRewardsView } from './VarantisRewardsView';
