export { DepositButton } from './DepositButton';
export { DepositButtonStyles } from './depositButtonStyles';
export { DepositIcon } from './DepositIcon';
export { formatBalance } from './formatBalance';
export { useDepositButton } from './useDepositButton';
export type { DepositButtonProps } from './useDepositButton';
