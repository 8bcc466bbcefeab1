export { VarantisRewardsOptIn } from './VarantisRewardsOptIn';
