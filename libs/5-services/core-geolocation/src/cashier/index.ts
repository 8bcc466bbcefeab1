export { usePerformDepositGeoCheckRequirement, usePerformWithdrawalGeoCheckRequirement } from './softChecks';
