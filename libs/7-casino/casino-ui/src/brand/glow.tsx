/*
 * Chooses the border of a game tile and draws it. One resolver looks at the theme and the tile's
 * facts, the other at the theme alone, and both return undefined for a theme they don't list.
 * GlowWrapper takes the resulting config and lays a gradient border around its children.
 */
import { GradientBorder } from '@varantis/ui/GradientBorder';
import type { ThemeKey } from '@varantis/ui/theme';
import type { ReactNode } from 'react';
import { PixelRatio, View } from 'react-native';

import { QMK_CREAM_GRADIENT, VOG_GOLD_GRADIENT, VRN_DARK_GREEN_GRADIENT, VRN_LIGHT_GREEN_GRADIENT } from './colors';

/** The border of one game tile. */
export interface GlowConfig {
  colors: readonly string[];
  /**
   * May be left out: GlowWrapper then takes "horizontal".
   */
  direction?: 'horizontal' | 'vertical' | 'diagonal';
  borderWidth: number;
  borderRadius: number;
  glow: boolean;
  glowRadius: number;
  glowOpacity: number;
}

interface TileFacts {
  /** As the casino's content names it. */
  gameType?: string;
  backgroundType?: 'video' | 'image';
  /** The lobby's row, such as "tallCarousel". */
  trayType?: string;
  hasJackpot?: boolean;
  isExclusive?: boolean;
}

/** What every border leaves for the picture inside it. */
export const TILE_BORDER_RADIUS = 14;

const NO_GLOW = { glow: false, glowRadius: 0, glowOpacity: 0 };
const GLOW = { glow: true, glowRadius: 2, glowOpacity: 0.7 };
/**
 * In both presets the radius less the width is TILE_BORDER_RADIUS: 15 - 1 and 17 - 3 are 14.
 * Change the two numbers together, or the inner corner changes with them.
 */
const THIN = { borderWidth: 1, borderRadius: 15 };
const THICK = { borderWidth: 3, borderRadius: 17 };

const LIVE = ['#3CFF00', '#249900', '#3CFF00', '#249900'];
/** The services write it in several ways. */
export const isLiveTable = (gameType = '') => /^live[ _-]?(casino|dealer)?$/i.test(gameType);

/**
 * The first match wins, so a live table with a video gets the live colours and not the brand's
 * green. Without a match, only a tile of the tall carousel has a border, a thick one that doesn't
 * glow.
 */
function sportsbookGlow(tile: TileFacts, green: readonly string[]): GlowConfig | undefined {
  if (isLiveTable(tile.gameType)) return { colors: LIVE, direction: 'vertical', ...THIN, ...GLOW };
  if (tile.backgroundType === 'video') return { colors: green, ...THIN, ...GLOW };
  return tile.trayType === 'tallCarousel' ? { colors: green, ...THICK, ...NO_GLOW } : undefined;
}

/**
 * The order is a ranking: an exclusive game with a jackpot shows the jackpot's colours. The last
 * line has no condition, so here even a plain tile gets a border.
 */
function casinoGlow({ gameType, hasJackpot, isExclusive }: TileFacts): GlowConfig {
  const border = (colors: string[], direction: GlowConfig['direction']) => ({
    colors,
    direction,
    ...THIN,
    ...NO_GLOW,
  });
  if (isLiveTable(gameType)) return border(LIVE, 'vertical');
  if (hasJackpot) return border(['#EAFB00', '#FCCA33', '#B3AA4F', '#FCE700'], 'diagonal');
  if (isExclusive) return border(['#FF8512', '#D17824', '#FF8512', '#D17824'], 'vertical');
  return border(['#FF7E5E', '#D65DFE', '#A39A3C', '#8BD25F', '#2BBFCA'], 'diagonal');
}

/** The border by which a tile says what it is; nothing for a plain one. */
export function resolveGlowConfig(theme: ThemeKey, tile: TileFacts): GlowConfig | undefined {
  switch (theme) {
    case 'vrn-dark':
      return sportsbookGlow(tile, VRN_DARK_GREEN_GRADIENT.colors);
    case 'vrn-light':
      return sportsbookGlow(tile, VRN_LIGHT_GREEN_GRADIENT.colors);
    case 'vrn-orlenza-light':
    case 'vrn-orlenza-dark':
      return casinoGlow(tile);
    case 'quenmark-light':
    case 'quenmark-dark':
      return { colors: QMK_CREAM_GRADIENT.colors, ...THIN, ...NO_GLOW };
    default:
      return undefined;
  }
}

/** The brand's plain border, the same for every tile of a row. */
export function resolveNoBlurBorderConfig(theme: ThemeKey): GlowConfig | undefined {
  switch (theme) {
    case 'vrn-orlenza-light':
    case 'vrn-orlenza-dark':
      return { ...VOG_GOLD_GRADIENT, borderWidth: 1, borderRadius: TILE_BORDER_RADIUS, ...NO_GLOW };
    case 'quenmark-light':
    case 'quenmark-dark':
      return { ...QMK_CREAM_GRADIENT, ...THIN, ...NO_GLOW };
    case 'vrn-dark':
      return { ...VRN_DARK_GREEN_GRADIENT, ...THICK, ...NO_GLOW };
    case 'vrn-light':
      return { ...VRN_LIGHT_GREEN_GRADIENT, ...THICK, ...NO_GLOW };
    default:
      return undefined;
  }
}

export function GlowWrapper({ config, children }: { config?: GlowConfig; children?: ReactNode }) {
  // Without a config no view is added around the children.
  if (!config) return children;
  // Snaps the width to whole device pixels: at a density of 2.625, a width of 1 is drawn as 3
  // pixels, about 1.14. The inner radius below is reckoned from this rounded width, so that it
  // still fits the border's inner edge.
  const borderWidth = PixelRatio.roundToNearestPixel(config.borderWidth);
  return (
    <GradientBorder
      {...config}
      borderWidth={borderWidth}
      direction={config.direction ?? 'horizontal'}
      fluid
      contentOverflow="visible"
      style={{ flex: 1 }}
    >
      <View
        testID={`glow-color-${config.colors.join(',')}`}
        style={{ flex: 1, borderRadius: config.borderRadius - borderWidth }}
      >
        {children}
      </View>
    </GradientBorder>
  );
}
