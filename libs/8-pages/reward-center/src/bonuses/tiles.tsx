/*
 * Draws the tiles for bonuses, pick-and-win games and reward credits, which share one size through
 * useTileStyle. A bonus tile takes one of two forms: BonusTile lays logos and a label on a
 * backdrop, while the casino's form puts a footer over a picture in BonusTileFrame, as the
 * pick-and-win tile does too. No tile decides what a press does; each calls the handler it was
 * given.
 */
import {
  BONUS_TILE_BORDER_RADIUS,
  BONUS_TILE_HEIGHT,
  BONUS_TILE_WIDTH,
  type BonusVertical,
  type TransformedBonus,
} from '@varantis/reward-center-data/bonuses';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Heading } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { createContext, useContext, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BonusBackdrop, BonusLabel, BonusLogos, ExpiryBadge } from './pieces';

/** A grid may have narrower tiles than a carousel, so that two stand side by side on the smallest phones. */
export const BonusTileWidth = createContext(BONUS_TILE_WIDTH);

/**
 * The width comes from the nearest BonusTileWidth provider, or is BONUS_TILE_WIDTH without one;
 * height and corners are the same in either case. It reads a context, so it has to be called
 * during render and never under a condition.
 */
const useTileStyle = () => ({
  width: useContext(BonusTileWidth),
  height: BONUS_TILE_HEIGHT,
  borderRadius: BONUS_TILE_BORDER_RADIUS,
});
/** Leaves the badge above it free. */
const TILE_ICON = 36;
/**
 * A colour name for the text components, for words that stand on dark pictures and gradients.
 */
const WHITE = 'fg-global-white';

interface BonusTileProps {
  bonus: TransformedBonus;
  /**
   * Gets the whole bonus, so one handler can serve a list of tiles. The function that
   * useBonusPress returns has this shape.
   */
  onPress: (bonus: TransformedBonus) => void;
}

function BonusTile({ bonus, onPress }: BonusTileProps) {
  const isDesktopWeb = useIsDesktopWeb();
  // Kept in a variable because the backdrop needs the same width as the Pressable around it.
  const style = useTileStyle();
  return (
    <Pressable
      role="button"
      accessibilityLabel={bonus.displayName}
      className="active:opacity-80"
      style={style}
      onPress={() => onPress(bonus)}
    >
      <BonusBackdrop bonus={bonus} width={style.width} height={BONUS_TILE_HEIGHT}>
        <View className="flex-1 p-xs" style={isDesktopWeb && { height: 108 }}>
          <ExpiryBadge expiresAt={bonus.expiresAt} />
          <View className="flex-1" />
          <View className="gap-2xs">
            <BonusLogos bonus={bonus} iconSize={TILE_ICON} />
            <BonusLabel bonus={bonus} />
          </View>
        </View>
      </BonusBackdrop>
    </Pressable>
  );
}

interface BonusTileFrameProps {
  /**
   * Without one, or with an empty one, the tile shows its plain dark ground under the gradient.
   */
  imageUrl?: string;
  expiresAt?: string;
  accessibilityLabel: string;
  /**
   * Takes no argument, since the frame knows nothing of bonuses; a caller that needs one wraps it
   * in a closure.
   */
  onPress: () => void;
  /**
   * Pushed to the lower edge by the empty flexible view above it, where the gradient is darkest.
   */
  footer: ReactNode;
}

/** A picture with its words at the lower edge. */
function BonusTileFrame({ imageUrl, expiresAt, accessibilityLabel, onPress, footer }: BonusTileFrameProps) {
  // The order of the children below is the order of the layers: picture, gradient, then badge and
  // footer. A gradient placed before the picture would be covered by it and no longer darken the
  // ground behind the white words.
  const style = useTileStyle();
  return (
    <Pressable
      role="button"
      accessibilityLabel={accessibilityLabel}
      className="overflow-hidden active:opacity-80"
      style={[style, { backgroundColor: '#1a1a2e' }]}
      onPress={onPress}
    >
      {imageUrl ? (
        <View aria-hidden style={StyleSheet.absoluteFill}>
          <Image source={imageUrl} contentFit="cover" style={{ flex: 1 }} />
        </View>
      ) : null}
      <LinearGradient colors={['transparent', 'rgba(0,0,0,0.8)']} style={StyleSheet.absoluteFill} />
      <View className="flex-1 p-xs">
        <ExpiryBadge expiresAt={expiresAt} />
        <View className="flex-1" />
        {footer}
      </View>
    </Pressable>
  );
}

/**
 * Fits a bonus into the general frame. The label is hidden from screen readers, and the name,
 * which can be cut to one line on screen, is given to them in full as the label of the whole tile.
 */
const CasinoBonusTile = ({ bonus, onPress }: BonusTileProps) => (
  <BonusTileFrame
    imageUrl={bonus.imageUrl}
    expiresAt={bonus.expiresAt}
    accessibilityLabel={bonus.displayName}
    onPress={() => onPress(bonus)}
    footer={
      <View className="items-center">
        <Body size="sm-bold" color={WHITE} aria-hidden>
          {bonus.label}
        </Body>
        <Body size="xs" color={WHITE} numberOfLines={1}>
          {bonus.displayName}
        </Body>
      </View>
    }
  />
);

/**
 * Takes vertical out of the props, so the tiles never receive it. Only 'casino' picks the picture
 * tile; any other value, undefined included, gets the one with logos.
 */
export function BonusTileSwitch({ vertical, ...props }: BonusTileProps & { vertical?: BonusVertical }) {
  return vertical === 'casino' ? <CasinoBonusTile {...props} /> : <BonusTile {...props} />;
}

/**
 * The props are spread first, so the fixed label and footer win over anything that comes with
 * them.
 */
export const PickAndWinTile = (props: { imageUrl: string; expiresAt: string; onPress: () => void }) => (
  <BonusTileFrame
    {...props}
    accessibilityLabel="Picks Available"
    footer={
      <Body size="sm-bold" color={WHITE} className="text-center">
        Picks Available
      </Body>
    }
  />
);

/** Offers to turn reward credits into something. */
export const RewardCreditsTile = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    role="button"
    accessibilityLabel="Get Rewarded: Redeem your credits"
    className="overflow-hidden active:opacity-80"
    style={useTileStyle()}
    onPress={onPress}
  >
    <LinearGradient colors={['#0F2A23', '#1B4A3D']} style={StyleSheet.absoluteFill} />
    <View className="flex-1 items-center justify-center gap-2xs p-xs">
      <Icon name="brand_vrn_goblet" size={32} color="#E3B341" decorative />
      <Heading size="sm-bold" color={WHITE}>
        Get Rewarded
      </Heading>
      <Body size="xs" color={WHITE}>
        Redeem your credits
      </Body>
    </View>
  </Pressable>
);
