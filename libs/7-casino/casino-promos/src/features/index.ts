/** The features by which a host shows the casino's promotions. An opt-in feature belongs beside each of them. */
export {
  createPromosCancelFeature,
  createPromosCarouselFeature,
  createPromosDetailsFeature,
  createPromosListFeature,
  createPromosOptInFeature,
} from './features';
