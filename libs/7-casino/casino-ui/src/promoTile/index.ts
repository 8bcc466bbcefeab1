/** A promotion's tile of the newer design, with what stands on its two sides. */
export {
  CasinoPromoBetTileBack,
  CasinoPromoDepositTileBack,
  CasinoPromoEarnTileBack,
  CasinoPromoFreeSpinTileBack,
  CasinoPromoLossbackTileBack,
  CasinoPromoStandardTileBack,
} from './backs';
export { CardHeader, CasinoPromoTileRevampedBack, CtaButtonGroup, GoldProgressBar } from './blocks';
export { CasinoPromoTileFlipper, PROMO_TILE_FLIPPER_TOP_OVERFLOW } from './flipper';
export { LossbackActivation, ProgressBar, type PromoTileCompletedState, type PromoTileStatus } from './front';
export { formatWageringValue } from './formatWageringValue';
export { CARD_HEIGHT, CARD_WIDTH } from './measures';
export { PrimaryCtaButton } from './pills';
