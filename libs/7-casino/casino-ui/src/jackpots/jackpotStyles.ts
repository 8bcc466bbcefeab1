import { BRANDS, getBrand } from '@varantis/core-buildtime-config';
import { useThemeVar, useVUITheme } from '@varantis/ui/theme';

interface LinkedProgressiveStyle {
  /** The family under which the amount's font is loaded. */
  tickerFont: string;
  /** Nothing: gold. */
  tickerColor?: string;
  wrapperVariant: 'lottie' | 'css-borders' | 'css-gradient-borders';
  headerVariant: 'hidden' | 'gold-gradient' | 'dark-glow';
  headerPillSurface: 'layer-two' | 'default';
}

const GOLD_LINES: LinkedProgressiveStyle = {
  tickerFont: 'Tilt-Neon',
  wrapperVariant: 'css-gradient-borders',
  headerVariant: 'dark-glow',
  headerPillSurface: 'layer-two',
};

const STYLES: Partial<Record<string, LinkedProgressiveStyle>> = {
  [BRANDS.VARANTIS_CASINO]: { ...GOLD_LINES, wrapperVariant: 'lottie' },
  [BRANDS.QUENMARK]: { ...GOLD_LINES, wrapperVariant: 'css-borders', headerVariant: 'gold-gradient' },
};

/** How the edition's brand frames a jackpot that several games share. */
export const casinoLinkedProgressiveStyle: LinkedProgressiveStyle = STYLES[getBrand()] ?? GOLD_LINES;

/** The theme's colour behind the name of a jackpot collection. */
export const jackpotCollectionBadgeConfig = { backgroundToken: '--color-bg-layer-two' };

/** Of a jackpot's card. */
export const JACKPOT_NIGHT = '#1c1328';

/** What golden letters stand on. The surfaces of a light theme are too bright for them. */
export function useGoldSurface(token: string): string {
  const surface = useThemeVar(token);
  return useVUITheme().mode === 'dark' && surface ? surface : JACKPOT_NIGHT;
}
