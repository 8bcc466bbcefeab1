/** The pages of the credit shop below its landing page. */
export { SelectionScreen, SpinsListScreen } from './ShopScreens';
