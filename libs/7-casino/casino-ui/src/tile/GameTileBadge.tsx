/*
 * Chooses and draws the badge of a game tile. The type picks between a jackpot's amount,
 * "exclusive" and any other word, and gameTileBadgeConfig decides whether the first two get a
 * gradient outline and text or the flat pill. Both shapes take their place and padding from the
 * same two helpers. Theme colours and the question whether the badge stands on the page matter
 * only to the flat pill.
 */
import { GradientText } from '@varantis/ui/GradientText';
import { useThemeVar, useVUITheme } from '@varantis/ui/theme';
import { Display, Heading } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import type { Ref } from 'react';
import { View, type ViewStyle } from 'react-native';

import {
  SILVER_FILL,
  SILVER_LINEAR,
  SILVER_LINEAR_LOCATIONS,
  VOG_GOLD_FILL,
  VOG_GOLD_LINEAR,
  VOG_GOLD_LINEAR_LOCATIONS,
  VRN_DARK_GREEN_GRADIENT,
} from '../brand/colors';
import { gameTileBadgeConfig } from './gameTileBadgeConfig';
import { useLinkedProgressiveContext } from './linkedProgressive';
import { SteadyWidth } from './SteadyWidth';
import { useResponsiveLayout } from './useResponsiveLayout';

/**
 * Without a variant the flat badge takes `default`, but the gradient one takes `xs-bold`, the size
 * of `compact`.
 */
const SIZES = { compact: 'xs-bold', default: 'sm-bold', medium: 'md-bold' } as const;
const ON_TILE = 'rgba(35,36,36,0.75)';

/**
 * A video's badge goes to the left corner, a picture's to the right. With `positionRelative` only
 * `flexShrink: 0` remains, which keeps a crowded row from squeezing the badge.
 */
const placeOf = (isVideoAsset = false, positionRelative = false): ViewStyle => ({
  flexShrink: 0,
  ...(!positionRelative && {
    position: 'absolute',
    top: 6,
    zIndex: 10,
    ...(isVideoAsset ? { left: 6 } : { right: 6 }),
  }),
});
const paddingOf = (isDesktop: boolean): ViewStyle => ({ paddingHorizontal: 8, paddingVertical: isDesktop ? 2 : 0.5 });

interface Place {
  /**
   * On the gradient badge it points at the box around the text, on the flat one at the bordered
   * box, so measured sizes differ by padding and border.
   */
  ref?: Ref<View>;
  isVideoAsset?: boolean;
  /** It stays in the flow of its parent, in place of a corner of the tile. */
  positionRelative?: boolean;
}

interface GradientBadgeProps extends Place {
  outlineColors: readonly [string, string, ...string[]];
  /**
   * One for each of `outlineColors`, rising from 0 to 1.
   */
  outlineLocations: readonly [number, number, ...number[]];
  textColors: readonly string[];
  text: string;
  isDesktop: boolean;
  textSize?: (typeof SIZES)[keyof typeof SIZES];
}

/**
 * The outline is the outer gradient showing through one point of padding. The inner radius is 9,
 * one less than the outer 10, so the line keeps its width around the corners. `textSize` may
 * arrive as undefined and then gets its default.
 */
const GradientBadge = ({ textSize = 'xs-bold', text, ...props }: GradientBadgeProps) => (
  <LinearGradient
    colors={props.outlineColors}
    locations={props.outlineLocations}
    start={{ x: 0, y: 1 }}
    end={{ x: 1, y: 0 }}
    style={[{ borderRadius: 10, padding: 1, overflow: 'hidden' }, placeOf(props.isVideoAsset, props.positionRelative)]}
  >
    <View className="items-center bg-bg-default" style={[{ borderRadius: 9 }, paddingOf(props.isDesktop)]}>
      <View ref={props.ref} accessible role="img" accessibilityLabel={text} testID="game-tile-badge">
        <GradientText colors={[...props.textColors]} angle={180}>
          <Heading size={textSize}>{text}</Heading>
        </GradientText>
      </View>
    </View>
  </LinearGradient>
);

export interface GameTileBadgeProps extends Place {
  type: string;
  /**
   * Not used for a jackpot. For the others it replaces the type, which is otherwise shown in lower
   * case.
   */
  text?: string;
  /** It stands beside a tile, on the page. */
  isOffTile?: boolean;
  /** The amount, ready to be read. */
  jackpotValue?: string;
  /**
   * Read only when the type is neither a jackpot nor exclusive; it colours both border and text.
   */
  customColor?: string;
  variant?: keyof typeof SIZES;
}

interface BadgeColors {
  isOffTile?: boolean;
  isOffTileInLight: boolean;
  variant?: keyof typeof SIZES;
  black?: string;
  highlight?: string;
  primary?: string;
}

/**
 * The config's black wins even beside a tile on a light page. After it comes the config's colour
 * for such pages, if there is one, and then the theme's highlight.
 */
function jackpotColor({ isOffTileInLight, black, highlight }: BadgeColors): string | undefined {
  if (gameTileBadgeConfig.gradientJackpotTextColor === 'fgGlobalBlack') return black;
  return (isOffTileInLight && gameTileBadgeConfig.offTileLightBadgeColor) || highlight;
}

/**
 * A compact badge skips the config's light-page colour and takes the theme's primary one when it
 * stands beside a tile. On a tile, the variant makes no difference.
 */
function exclusiveColor({ isOffTile, isOffTileInLight, variant, primary }: BadgeColors): string | undefined {
  const { offTileLightBadgeColor } = gameTileBadgeConfig;
  if (isOffTileInLight && offTileLightBadgeColor && variant !== 'compact') return offTileLightBadgeColor;
  return isOffTile ? primary : VRN_DARK_GREEN_GRADIENT.colors[0];
}

/** A jackpot's amount, "exclusive", or a word of the editors. */
export function GameTileBadge(props: GameTileBadgeProps) {
  const { text, isVideoAsset, positionRelative, isOffTile = false, jackpotValue, variant } = props;
  const kind = props.type.toLowerCase();
  const { enabled: isLinked } = useLinkedProgressiveContext();
  const { isDesktop } = useResponsiveLayout();
  const { mode } = useVUITheme();
  const black = useThemeVar('--color-fg-global-black');
  const highlight = useThemeVar('--color-highlight-one');
  const primary = useThemeVar('--color-fg-primary');

  const isJackpot = kind === 'jackpot';
  // The hooks above have to run before this return. While linked progressives are enabled, a
  // jackpot gets no badge here, whatever its amount.
  if (isJackpot && isLinked) return null;
  // `||` in place of `??`, so that an empty amount reads JACKPOT too.
  const amount = jackpotValue || 'JACKPOT';
  const place = { ref: props.ref, isVideoAsset, positionRelative };
  const gradient = { ...place, isDesktop, textSize: variant && SIZES[variant] };
  if (isJackpot && gameTileBadgeConfig.useGradientJackpot) {
    return (
      <GradientBadge
        {...gradient}
        outlineColors={VOG_GOLD_LINEAR}
        outlineLocations={VOG_GOLD_LINEAR_LOCATIONS}
        textColors={VOG_GOLD_FILL}
        text={amount}
      />
    );
  }
  if (kind === 'exclusive' && gameTileBadgeConfig.useGradientExclusive) {
    return (
      <GradientBadge
        {...gradient}
        outlineColors={SILVER_LINEAR}
        outlineLocations={SILVER_LINEAR_LOCATIONS}
        textColors={SILVER_FILL}
        text={text ?? kind}
      />
    );
  }

  const isOffTileInLight = isOffTile && mode === 'light';
  const colors = { isOffTile, isOffTileInLight, variant, black, highlight, primary };
  const color = isJackpot ? jackpotColor(colors) : kind === 'exclusive' ? exclusiveColor(colors) : props.customColor;
  // Beside a tile in light mode, an "Exclusive" badge has no ground of its own and shows the page,
  // while a "custom" one keeps the dark ground. On a tile, both have the dark one.
  const backgroundColor = kind !== 'custom' && isOffTileInLight ? 'transparent' : ON_TILE;
  const size = SIZES[variant ?? 'default'];
  return (
    <View
      ref={props.ref}
      className="GameTileBadge items-center"
      style={[
        { borderWidth: 1, borderColor: color, borderRadius: 10, backgroundColor },
        paddingOf(isDesktop),
        placeOf(isVideoAsset, positionRelative),
      ]}
    >
      {isJackpot ? (
        <SteadyWidth text={amount} size={size}>
          <Display size={size} color={color}>
            {amount}
          </Display>
        </SteadyWidth>
      ) : (
        <Display size={size} color={color}>
          {text ?? kind}
        </Display>
      )}
    </View>
  );
}
