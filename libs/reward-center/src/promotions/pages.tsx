/*
 * Both tabs are the same promotions list, told apart by its `vertical`.
 */
import { SportsbookPromotionsList } from './SportsbookPromotionsList';

export const GamesTab = () => <SportsbookPromotionsList vertical="games" />;
export const LearnTab = () => <SportsbookPromotionsList vertical="faq" includeRewardsCenterInfo />;
