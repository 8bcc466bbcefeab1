export { AllSportsCompetitionsRoute } from './AllSportsCompetitionsScreen';
export { AllSportsScreen } from './AllSportsScreen';
