export { AllSportsCollectionRoute, SportRoute } from './SportScreen';
