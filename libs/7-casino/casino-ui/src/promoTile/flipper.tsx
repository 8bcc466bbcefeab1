/*
 * Shows a promotion's front and, if there is a back, turns the tile over between the two. Two
 * values describe the turn: React state says which side can be used and changes at once, while a
 * shared value runs from 0 to 1 and drives rotation and opacity. Both sides stay mounted on top of
 * each other, so the hidden one is taken out of reach of presses and assistive technology. In a
 * browser, focus then moves to the button on the side that has come up.
 */
import { OUT_OF_REACH } from '@varantis/platform';
import { Pressable } from '@varantis/ui/Pressable';
import { Image } from 'expo-image';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { CasinoPromoTileRevampedFront, type CasinoPromoTileRevampedFrontProps } from './front';
import { CARD_HEIGHT, CARD_PADDING, CARD_WIDTH } from './measures';
import { TurnButton } from './pills';

/**
 * The negative top is the overflow named below, so the two numbers must change together.
 */
const TOP_IMAGE_LAYOUT = { width: 115, height: 115, right: -10, top: -20 } as const;
/** How far a tile reaches above its box. Whoever holds tiles leaves so much room. */
export const PROMO_TILE_FLIPPER_TOP_OVERFLOW = 20;

const TURN_MS = 450;

interface CasinoPromoTileFlipperProps {
  testId?: string;
  /**
   * onPress and topImage are left out because the flipper supplies them: the first from backSlot,
   * the second built from bannerTopImage.
   */
  frontProps: Omit<CasinoPromoTileRevampedFrontProps, 'onPress' | 'topImage'> & { bannerTopImage?: string };
  /** Without it the tile can't be turned over. */
  backSlot?: ReactNode;
}

/** A promotion's tile, which turns over for more about it. */
export function CasinoPromoTileFlipper({ testId, frontProps, backSlot }: CasinoPromoTileFlipperProps) {
  const { bannerTopImage, ...front } = frontProps;
  const [isTurned, setIsTurned] = useState(false);
  const flipProgress = useSharedValue(0);
  const sides = useRef<View>(null);
  // Sets the state and starts the animation together, so they can't drift apart. The timing starts
  // from the current value, so a press halfway through turns the tile back from where it stands.
  const turn = () => {
    setIsTurned(!isTurned);
    flipProgress.set(withTiming(isTurned ? 0 : 1, { duration: TURN_MS, easing: Easing.inOut(Easing.quad) }));
  };

  // In a browser the focus would be lost with the side that held it.
  const wasTurned = useRef(false);
  // On mount both values are false, so a page full of tiles doesn't grab the focus; only a real
  // turn gets past the first check. As an effect it runs after the new props are committed, when
  // the side can be reached again.
  useEffect(() => {
    if (wasTurned.current === isTurned) return;
    wasTurned.current = isTurned;
    if (Platform.OS !== 'web') return;
    const box = sides.current as unknown as HTMLElement | null;
    // The match is on the end of the test id: "promo-tile-turn-back" ends in "-turn-back" but not
    // in "-turn", so each selector skips the other side's button. Renaming those ids breaks the
    // focus without an error.
    box?.querySelector<HTMLElement>(`[data-testid$="${isTurned ? '-turn-back' : '-turn'}"]`)?.focus();
  }, [isTurned]);

  // One side is there until the tile stands on its edge, then the other.
  const frontStyle = useAnimatedStyle(() => ({
    opacity: flipProgress.get() >= 0.5 ? 0 : 1,
    transform: [{ perspective: 900 }, { rotateY: `${flipProgress.get() * 180}deg` }],
  }));
  // Runs 180 degrees behind the front: at 0 it stands at -180, at 0.5 at -90, at 1 at 0, while the
  // front goes 0, 90, 180. Both are edge-on at 0.5, so the swap of opacity isn't seen, and the
  // back ends up unmirrored.
  const backStyle = useAnimatedStyle(() => ({
    opacity: flipProgress.get() >= 0.5 ? 1 : 0,
    transform: [{ perspective: 900 }, { rotateY: `${flipProgress.get() * 180 - 180}deg` }],
  }));

  // The whole back can be pressed to turn it, but that outer pressable is kept out of focus and of
  // the accessibility tree; the turn button is the one named control for it.
  return (
    <View ref={sides} testID={testId} style={{ width: CARD_WIDTH, height: CARD_HEIGHT }}>
      <Animated.View
        style={[frontStyle, { pointerEvents: isTurned ? 'none' : 'auto' }]}
        {...(isTurned ? OUT_OF_REACH : {})}
      >
        <CasinoPromoTileRevampedFront
          {...front}
          onPress={backSlot ? turn : undefined}
          topImage={
            Boolean(bannerTopImage) && (
              <Image
                source={{ uri: bannerTopImage }}
                alt=""
                contentFit="contain"
                style={[{ position: 'absolute' }, TOP_IMAGE_LAYOUT]}
              />
            )
          }
        />
      </Animated.View>
      {Boolean(backSlot) && (
        <Animated.View
          style={[StyleSheet.absoluteFill, backStyle, { pointerEvents: isTurned ? 'auto' : 'none' }]}
          {...(isTurned ? {} : OUT_OF_REACH)}
        >
          <Pressable accessible={false} focusable={false} onPress={turn}>
            {backSlot}
            <View style={{ position: 'absolute', top: CARD_PADDING - 3, right: CARD_PADDING }}>
              <TurnButton
                testID="promo-tile-turn-back"
                accessibilityLabel={`Turn back: ${front.bannerTitle || front.bannerHeader || 'promotion'}`}
                onPress={turn}
              />
            </View>
          </Pressable>
        </Animated.View>
      )}
    </View>
  );
}
