import { PromotionsView } from './PromotionsView';
import { SportsbookPromotionsList } from './SportsbookPromotionsList';

/** The casino adds its promotions here. */
export const PromotionsTab = () => <PromotionsView />;
export const GamesTab = () => <SportsbookPromotionsList vertical="games" />;
export const LearnTab = () => <SportsbookPromotionsList vertical="faq" includeRewardsCenterInfo />;
