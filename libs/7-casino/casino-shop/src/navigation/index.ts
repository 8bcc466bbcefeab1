/** Where the credit shop stands among the app's pages. */
export { sbkShopNavigationConfig } from './shopNavigation';
