/** The casino brands' colours and the borders of game tiles. */
export * from './colors';
export {
  type GlowConfig,
  GlowWrapper,
  resolveGlowConfig,
  resolveNoBlurBorderConfig,
  TILE_BORDER_RADIUS,
  type TileFacts,
} from './glow';
