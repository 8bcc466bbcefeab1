export { ACCOUNT_PATHS } from './accountPaths';
export type { AccountMenuItem, AccountViewProps, MenuNavigationContext } from './types';
export { openAccountMenu, shownAccountSection$ } from './openAccountMenu';
