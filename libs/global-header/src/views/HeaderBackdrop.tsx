/*
 * Paints the header's background from the page's own colours, filled up from the theme. The
 * resolved paint doubles as the identity of the animated layer, so a change of any value replaces
 * the layer and cross-fades.
 */
import { Background } from '@varantis/ui/Background';
import { useGlobalHeaderBackground } from '@varantis/ui/GlobalHeader';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import type { PageHeaderBackground } from '../pageHeader/types';

const FADE_MS = 200;

interface Colors {
  primaryColor: string;
  secondaryColor: string;
}

/** Colours that a page leaves open are the theme's. */
export function getPaint({ primaryColor, secondaryColor, ...rest }: PageHeaderBackground = {}, theme: Colors) {
  // HOME_HEADER, with gradient 'none', counts as having none: its colour mode becomes 'primary',
  // even if the page names another.
  const hasGradient = rest.gradient !== undefined && rest.gradient !== 'none';
  // The secondary colour falls back to the page's primary before the theme's: a page that gives
  // only '#18493D' gets it for both.
  return {
    ...rest,
    primaryColor: primaryColor ?? theme.primaryColor,
    secondaryColor: secondaryColor ?? primaryColor ?? theme.secondaryColor,
    colorMode: hasGradient ? (rest.colorMode ?? 'both') : 'primary',
  };
}

/** Fills its parent with the page's colours, and fades from one page's to the next one's. */
export function HeaderBackdrop({ background }: { background?: PageHeaderBackground }) {
  const theme = useGlobalHeaderBackground();
  // Serialised as the layer's key below: equal values in a new object keep the mounted layer, so a
  // plain re-render starts no fade. The theme's primary colour lies behind both layers while they
  // cross.
  const paint = getPaint(background, theme);
  return (
    <View className="pointer-events-none absolute inset-0 overflow-hidden" style={{ backgroundColor: theme.primaryColor }}>
      <Animated.View
        key={JSON.stringify(paint)}
        entering={FadeIn.duration(FADE_MS)}
        exiting={FadeOut.duration(FADE_MS)}
        style={StyleSheet.absoluteFill}
      >
        <Background {...paint} position="absolute" inset />
      </Animated.View>
    </View>
  );
}
