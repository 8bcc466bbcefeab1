/*
 * Chooses and draws what lies behind the game menu. Two brands get a plain colour, slightly
 * see-through on a dark theme; the others get a picture from their branded assets, or a plain
 * colour if there is none. None of the backgrounds takes touches, and the theme's colour goes
 * before the built-in one.
 */
import { useBrandedAssets } from '@varantis/branded';
import { type BrandId, getBrand } from '@varantis/core-buildtime-config';
import { useThemeVar, useVUITheme } from '@varantis/ui/theme';
import { Image } from 'expo-image';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

const TEST_ID = 'ige-menu-background';

function createSolidIGEMenuBackground(opacity: number, fallbackColor: string): ComponentType {
  return function SolidIGEMenuBackground() {
    const backgroundColor = useThemeVar('--color-bg-default') ?? fallbackColor;
    // On a light ground the game's colours would show through the texts.
    const isLight = useVUITheme().mode === 'light';
    return (
      <View
        testID={TEST_ID}
        pointerEvents="none"
        style={[StyleSheet.absoluteFill, { backgroundColor, opacity: isLight ? 1 : opacity }]}
      />
    );
  };
}

/**
 * The test ID sits on the picture if there is one and on the view otherwise, so a search for it
 * finds one element either way.
 */
function VOGIGEMenuBackground() {
  const { GameBackgroundGradient: picture } = useBrandedAssets();
  const backgroundColor = useThemeVar('--color-bg-default') ?? '#1c1c2e';
  return (
    <View
      testID={picture ? undefined : TEST_ID}
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, { backgroundColor }]}
    >
      {picture && (
        <Image
          testID={TEST_ID}
          accessibilityLabel=""
          source={picture as number}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

/**
 * Made once, when the module loads. A component created anew for each call would be a new type to
 * React and would be mounted afresh.
 */
const SOLID: Partial<Record<BrandId, ComponentType>> = {
  'quenmark-online-casino': createSolidIGEMenuBackground(0.95, '#1a1a2e'),
  'varantis-sportsbook': createSolidIGEMenuBackground(0.9, '#0d1117'),
};

/** What lies behind the menu in the app of this brand. */
export const getIGEMenuBackground = (): ComponentType => SOLID[getBrand()] ?? VOGIGEMenuBackground;
