export { ActionButtonItem } from './ActionButtonItem';
export { AvatarItem } from './AvatarItem';
export { BalanceDisplay } from './BalanceDisplay';
export type { ActionButton } from './types';
