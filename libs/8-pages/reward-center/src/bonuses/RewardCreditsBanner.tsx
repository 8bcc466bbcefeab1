/*
 * Draws a dark banner whose whole surface, and the button on it, run the same `onPress`. The
 * layers matter: a faint laurel and a darkening gradient lie at the bottom, then a pressable that
 * fills the banner, then the content. The content lets touches through to that pressable, except
 * on the button, which takes its own. The laurel is twice as high as the banner and gets cropped
 * by it.
 */
import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { VUITheme, type ThemeKey } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';

const GOLD = '#B8860B';
const WHITE = 'fg-global-white';

/**
 * Starts and ends at 0,0, so that the transforms below turn and shift a leaf about its base. Its
 * tip is at 18,3.
 */
const LEAF = 'M0 0C7-4 14-3 18 3 11 7 4 6 0 0Z';
/**
 * Steps along one branch, with two leaves at each: the rotation runs from 62 degrees at step 0 to
 * 62 - 6 * 21 = -64 at step 6. A scale of -1 mirrors the branch for the other side, which makes 28
 * leaves.
 */
const BRANCH = [0, 1, 2, 3, 4, 5, 6];

/** Two branches that meet below, as around a victor's name. */
const SplashLaurelLight = () => (
  <Svg width="100%" height="100%" viewBox="-60 -60 120 120">
    {[1, -1].map((side) => (
      <G key={side} scale={`${side} 1`}>
        {BRANCH.map((step) => (
          <G key={step} rotation={62 - step * 21}>
            <Path d={LEAF} fill="#FFFFFF" transform="translate(38 0) rotate(-62)" />
            <Path d={LEAF} fill="#FFFFFF" transform="translate(34 2) rotate(-128) scale(.8)" />
          </G>
        ))}
      </G>
    ))}
  </Svg>
);

/** Invites the player to redeem reward credits. */
export const RewardCreditsBanner = ({ onPress }: { onPress: () => void }) => (
  <View className="overflow-hidden rounded-xl" style={{ backgroundColor: '#0F2A23', minHeight: 44 }}>
    <View
      className="absolute left-0 right-0 opacity-15"
      style={{ top: '-50%', height: '200%' }}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
    >
      <SplashLaurelLight />
    </View>
    <LinearGradient
      colors={['rgba(0,0,0,0.3)', 'rgba(0,0,0,0.5)']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={StyleSheet.absoluteFill}
    />
    <Pressable
      role="button"
      accessibilityLabel="Get Rewarded — Redeem Your Reward Credits"
      style={StyleSheet.absoluteFill}
      onPress={onPress}
    />
    <View className="flex-row items-center gap-sm p-sm" pointerEvents="box-none">
      <View
        className="size-11 items-center justify-center rounded-lg"
        style={{ borderWidth: 1.5, borderColor: GOLD, backgroundColor: '#0F2A23CC' }}
        pointerEvents="none"
      >
        <Icon name="brand_vrn_goblet" size={24} color={GOLD} decorative />
      </View>
      <View className="flex-1" pointerEvents="none">
        <Body size="md-bold" color={WHITE}>
          Get Rewarded
        </Body>
        <Body size="xs" color={WHITE} className="opacity-80">
          Redeem Your Reward Credits®
        </Body>
      </View>
      {/* The banner is dark in every theme. */}
      <VUITheme theme={vuiForceDarkTheme as ThemeKey}>
        <View>
          <Button type="secondary" size="xs" text="Redeem Now" onPress={onPress} />
        </View>
      </VUITheme>
    </View>
  </View>
);
