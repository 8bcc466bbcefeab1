/** Promotions as cards, lists and pages, and what their buttons do. */
export { CTA_TYPE, getCtaText, getCtaType, tokenCTAsByType } from './ctaType';
export { resolveCtaLink, resolveMoreInfoRoute, resolveTokenRoute } from './links';
export { GamesTab, LearnTab } from './pages';
export { PromotionCard } from './PromotionCard';
export { PromotionsView } from './PromotionsView';
export { SportsbookPromotionsList } from './SportsbookPromotionsList';
