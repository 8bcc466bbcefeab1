export { TabScreenContainer } from './TabScreenContainer';
