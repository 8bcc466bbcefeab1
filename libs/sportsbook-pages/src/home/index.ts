export { HomeRoute } from './HomeScreen';
export { useQuickPlayFeature } from './useQuickPlayFeature';
