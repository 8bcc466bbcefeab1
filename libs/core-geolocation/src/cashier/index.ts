export {
  performSoftGeoCheck,
  usePerformDepositGeoCheckRequirement,
  usePerformWithdrawalGeoCheckRequirement,
} from './softChecks';
