export {
  RewardsAccountLoader,
  RewardsConfirmIdentity,
  RewardsManualConfirmIdentity,
  RewardsPassword,
  RewardsSignUp,
  RewardsTerms,
} from './RewardsSteps';
export { VarantisRewardsOptIn } from './VarantisRewardsOptIn';
