export { GamesTab, LearnTab } from './pages';
export { PromotionsView } from './PromotionsView';
