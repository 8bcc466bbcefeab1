/*
 * Shows a row of gold-framed tiles, one for each kind of thing credits can buy. What is on sale is
 * read from the loaded page in the landing store. A press only emits a message; the landing
 * machine listens for it and does the navigating, so the tiles know no routes.
 */
import { VOG_GOLD_LINEAR, VOG_GOLD_LINEAR_LOCATIONS } from '@varantis/casino-ui/brand';
import { messageBus } from '@varantis/core-data-stream';
import { useValue } from '@varantis/state';
import { Heading } from '@varantis/ui/Heading';
import { Pressable } from '@varantis/ui/Pressable';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { useWindowDimensions, View, type ViewStyle } from 'react-native';

import { shopLandingBonusCashSelected, shopLandingPicksSelected, shopLandingSpinsSelected } from '../topics';
import { landing$ } from './landingStore';
import { DiamondBlue, DiamondGreen, DiamondPink, IconBonusCash, IconBonusSpins, TileOrnament } from './tileDrawings';

/**
 * Used for both the tile's inside and the strip behind the label, so the two look like one surface
 * and the strip hides what lies under it.
 */
const PANEL = '#030407';
const LABEL = '#f6f2ed';

/**
 * Three gems of 40% make 120% of the row; the two outer ones each pull in by 10%, which brings
 * them to exactly 100%. A change to the width needs a change to those margins.
 */
const Gem = ({ style, children }: { style: ViewStyle; children: ReactNode }) => (
  <View style={[{ width: '40%', aspectRatio: 1 }, style]}>{children}</View>
);

/** Three gems that lean on each other. */
const PickAndWinIcon = () => (
  <View className="flex-row items-end justify-center" style={{ width: '70%', aspectRatio: 2.2 }}>
    <Gem style={{ marginRight: '-10%', transform: [{ rotate: '-15deg' }] }}>
      <DiamondGreen />
    </Gem>
    <Gem style={{ zIndex: 1, transform: [{ translateY: '-8%' }] }}>
      <DiamondBlue />
    </Gem>
    <Gem style={{ marginLeft: '-10%', transform: [{ rotate: '15deg' }] }}>
      <DiamondPink />
    </Gem>
  </View>
);

/**
 * Gives a drawing the full width and 65% of the height of the space above the label. The gems
 * don't use it, because they set their own width and proportions.
 */
const tall = (icon: ReactNode) => <View style={{ width: '100%', height: '65%' }}>{icon}</View>;

interface ShopCategoryTileProps {
  label: string;
  icon: ReactNode;
  onPress: () => void;
}

/** On the smallest phones three labels fit beside each other in small type only. */
const useLabelSize = () => (useWindowDimensions().width < 360 ? 'xs-bold' : 'sm-bold');

/**
 * The frame is the gradient showing through 2 points of padding around the dark panel. The inner
 * radius of 6 is the outer 8 less that padding, which keeps the corners even. Tiles share the row
 * equally, but none grows wider than 140, so a single tile on a wide page stays small. The
 * ornament is placed absolutely and comes first, so icon and label are drawn over it.
 */
const ShopCategoryTile = ({ label, icon, onPress }: ShopCategoryTileProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    className="aspect-square flex-1 active:opacity-80"
    style={{ maxWidth: 140 }}
  >
    <LinearGradient
      colors={VOG_GOLD_LINEAR}
      locations={VOG_GOLD_LINEAR_LOCATIONS}
      start={{ x: 0, y: 0.21 }}
      end={{ x: 1, y: 0.79 }}
      style={{ flex: 1, borderRadius: 8, padding: 2 }}
    >
      <View className="flex-1 overflow-hidden" style={{ borderRadius: 6, backgroundColor: PANEL }}>
        <View className="absolute left-0 top-0 w-full" style={{ height: '80%' }} pointerEvents="none">
          <TileOrnament />
        </View>
        <View className="flex-1 items-center justify-center">{icon}</View>
        <View className="px-2xs py-xs" style={{ backgroundColor: PANEL }}>
          <Heading size={useLabelSize()} color={LABEL} numberOfLines={1} className="text-center">
            {label}
          </Heading>
        </View>
      </View>
    </LinearGradient>
  </Pressable>
);

/** What credits buy, a tile for each kind that is on sale. */
export function ShopCategoryTiles() {
  // Without a page there is nothing to offer. Bonus Cash then needs no flag, and Bonus Spins needs
  // its own. Pick & Win needs a listing id besides its flag, because the landing machine opens
  // that page by id and does nothing without one.
  const page = useValue(landing$.page);
  if (!page) return null;
  return (
    <View className="flex-row justify-center gap-sm">
      <ShopCategoryTile
        label="Bonus Cash"
        icon={tall(<IconBonusCash />)}
        onPress={() => messageBus.emit(shopLandingBonusCashSelected, {})}
      />
      {page.picksAvailable && !!page.picksListingId && (
        <ShopCategoryTile
          label="Pick & Win"
          icon={<PickAndWinIcon />}
          onPress={() => messageBus.emit(shopLandingPicksSelected, {})}
        />
      )}
      {page.spinsAvailable && (
        <ShopCategoryTile
          label="Bonus Spins"
          icon={tall(<IconBonusSpins />)}
          onPress={() => messageBus.emit(shopLandingSpinsSelected, {})}
        />
      )}
    </View>
  );
}
