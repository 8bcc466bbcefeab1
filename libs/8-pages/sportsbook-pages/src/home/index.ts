export { HomeRoute } from './HomeScreen';
