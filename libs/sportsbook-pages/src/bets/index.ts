export { BetsScreen } from './BetsScreen';
