export { DepositButton } from './DepositButton';
export { DepositButtonStyles } from './depositButtonStyles';
