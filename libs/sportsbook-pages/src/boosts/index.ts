export { BoostsScreen } from './BoostsScreen';
