/** Where the credit shop stands among the app's pages. */
export { sbkShopNavigationConfig, type ShopNavigationConfig } from './shopNavigation';
