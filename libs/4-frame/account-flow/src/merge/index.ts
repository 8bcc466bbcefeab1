export { trackFormFlow } from '../analytics/accountAnalytics';
export { reportMergeDiscoveryError } from '../analytics/selfServiceMonitoring';
export { Z_INDEX } from '../parts/zIndex';
export {
  markMergePrompted,
  mergeAccounts$,
  resetMergeAccounts,
  setMergeFlowOpen,
  setMergeMatchResponse,
  setMergeResult,
} from './mergeAccountsStore';
