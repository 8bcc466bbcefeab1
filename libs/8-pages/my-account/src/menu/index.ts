export { AccountMenuProvider } from './AccountMenuProvider';
export { AccountScreen } from './AccountScreen';
export { type MenuItemInjection } from './editMenu';
export { fetchedView } from './fetchedView';
