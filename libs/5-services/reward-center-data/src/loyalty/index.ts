/** The player's loyalty account. */
export {
  getVarantisRewards,
  invalidateVarantisRewards,
  readVarantisRewards,
  useVarantisRewards,
  VARANTIS_REWARDS_ACCOUNT_QUERY_KEY,
  varantisRewards$,
} from './account';
export type { VarantisRewardsAccount } from './account';
export { buildRewardsUrl, getTransferUrl } from './requests';
