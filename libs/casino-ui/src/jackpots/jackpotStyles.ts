interface LinkedProgressiveStyle {
  /** The family under which the amount's font is loaded. */
  tickerFont: string;
  /** Nothing: gold. */
  tickerColor?: string;
  wrapperVariant: 'css-borders' | 'css-gradient-borders';
  headerVariant: 'hidden' | 'gold-gradient' | 'dark-glow';
  headerPillSurface: 'layer-two' | 'default';
}

/** How the edition's brand frames a jackpot that several games share. */
export const casinoLinkedProgressiveStyle: LinkedProgressiveStyle = {
  tickerFont: 'Tilt-Neon',
  wrapperVariant: 'css-gradient-borders',
  headerVariant: 'dark-glow',
  headerPillSurface: 'layer-two',
};

/** The theme's colour behind the name of a jackpot collection. */
export const jackpotCollectionBadgeConfig = { backgroundToken: '--color-bg-layer-two' };
