/*
 * Draws a centred notice: a scoreboard picture above a title and a description that the caller
 * supplies. The picture reads its colours from the theme on each render.
 */
import { useThemeVar, useVUITheme } from '@varantis/ui/theme';
import { Body, Display } from '@varantis/ui/Typography';
import { View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';

/** The theme's colours for a drawing, which can't take class names. */
export function useSvgColors() {
  // Each of these values comes from a hook, so none may be put behind a condition. bqBrand alone
  // depends on the mode: white in dark, the fixed navy otherwise.
  return {
    bgPrimary: useThemeVar('--color-bg-primary'),
    bgDefault: useThemeVar('--color-bg-default'),
    bgLayerTwo: useThemeVar('--color-bg-layer-two'),
    highlightBrand: useThemeVar('--color-highlight-brand'),
    fgMinimal: useThemeVar('--color-fg-minimal'),
    fgSubtle: useThemeVar('--color-fg-subtle'),
    bqBrand: useVUITheme().mode === 'dark' ? '#FFFFFF' : '#171945',
  };
}

/** A scoreboard with nothing on it. */
function EmptyScoreboard() {
  const colors = useSvgColors();
  // Without "none" SVG would fill the open paths with black, and "as const" keeps "round" narrow
  // enough for the prop's type.
  const line = { strokeLinecap: 'round', fill: 'none' } as const;
  // Later shapes cover earlier ones, so the disc comes first and the marks last. One unit of the
  // viewBox is one unit of layout. The board runs from x 20 to 156, so its middle is 88, the same
  // as the disc's.
  return (
    <Svg width={176} height={136} viewBox="0 0 176 136" aria-hidden>
      <Circle cx={88} cy={68} r={64} fill={colors.fgMinimal} opacity={0.5} />
      <Path d="M58 96v26M118 96v26M42 122h92" stroke={colors.fgSubtle} strokeWidth={4} {...line} />
      <Rect
        x={20}
        y={28}
        width={136}
        height={70}
        rx={10}
        fill={colors.bgDefault}
        stroke={colors.bqBrand}
        strokeWidth={3}
      />
      <Rect x={62} y={18} width={52} height={20} rx={10} fill={colors.bgPrimary} />
      <Path d="M76 28h8M92 28h8" stroke={colors.bgDefault} strokeWidth={3} {...line} />
      <Rect x={34} y={48} width={42} height={36} rx={6} fill={colors.bgLayerTwo} stroke={colors.fgMinimal} />
      <Rect x={100} y={48} width={42} height={36} rx={6} fill={colors.bgLayerTwo} stroke={colors.fgMinimal} />
      <Path d="M47 66h16M113 66h16" stroke={colors.bqBrand} strokeWidth={4} {...line} />
      <Circle cx={88} cy={60} r={2.5} fill={colors.highlightBrand} />
      <Circle cx={88} cy={72} r={2.5} fill={colors.highlightBrand} />
    </Svg>
  );
}

/**
 * Growing takes up the height that the parent has left, which is what centres the notice on a
 * short page.
 */
export function MarketsNotAvailable({ title, description }: { title: string; description: string }) {
  return (
    <View className="grow items-center justify-center gap-lg bg-bg-base px-lg py-2xl">
      <EmptyScoreboard />
      <View className="max-w-96 gap-xs">
        <Display size="md" className="text-center" testID="markets-not-available-title">
          {title}
        </Display>
        <Body size="md" color="fg-moderate" className="text-center" testID="markets-not-available-description">
          {description}
        </Body>
      </View>
    </View>
  );
}
