export { SearchTrigger } from './SearchTrigger';
