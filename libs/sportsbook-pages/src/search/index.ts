export { SearchRoute, SearchScreen } from './SearchScreen';
