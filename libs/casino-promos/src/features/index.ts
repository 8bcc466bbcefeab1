/** The features by which a host shows the casino's promotions. An opt-in feature belongs beside each of them. */
export {
  cancelFeatureConfigSchema,
  createPromosCancelFeature,
  createPromosCarouselFeature,
  createPromosDetailsFeature,
  createPromosListFeature,
  createPromosLobbyBonusCarousel,
  createPromosLobbyDataProvider,
  createPromosOptInFeature,
} from './features';
