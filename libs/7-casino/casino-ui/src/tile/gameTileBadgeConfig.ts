interface GameTileBadgeConfig {
  useGradientJackpot: boolean;
  /** Of a badge that stands beside a tile, on a light page. */
  offTileLightBadgeColor: string | null;
  gradientJackpotTextColor: 'fgGlobalBlack' | null;
  useGradientExclusive: boolean;
}

export const gameTileBadgeConfig: GameTileBadgeConfig = {
  useGradientJackpot: false,
  offTileLightBadgeColor: '#886A00',
  gradientJackpotTextColor: null,
  useGradientExclusive: false,
};
