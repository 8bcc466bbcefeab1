export { AccountMenuProvider, useAccountMenuConfig, type AccountMenuProviderConfig } from './AccountMenuProvider';
export { AccountScreen } from './AccountScreen';
export { injectMenuItems, removeMenuItemById, type MenuItemInjection } from './editMenu';
export { fetchedView } from './fetchedView';
