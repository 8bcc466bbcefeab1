/*
 * Draws the picture for a welcome step: the brand's mark, and below it an outline with the state's
 * code in capitals. The outline is the same for every state; only the letters differ.
 */
import { BrandMark } from '@varantis/sign-up-journey/views';
import { useThemeVar } from '@varantis/ui/theme';
import { Display } from '@varantis/ui/Typography';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const WIDTH = 175;
const HEIGHT = 132;
/**
 * Without a viewBox, these coordinates are in the units of WIDTH and HEIGHT. The points span 14 to
 * 166 across and 10 to 122 down, which leaves room for the 2 units by which the stroke of 4
 * reaches outwards. A smaller size would cut the shape off, not shrink it.
 */
const LAND = 'M16 24 L92 10 L118 18 L160 14 L166 52 L152 68 L160 104 L122 122 L84 112 L50 122 L14 98 L24 62 Z';

/** A piece of land under the operator's logo, with the state's letters on it. */
export function CsaWelcomeGraphic({ jurisdictionCode }: { jurisdictionCode: string }) {
  // The fixed green stands in when the theme has no value for the variable, as the path needs a
  // colour for both fill and stroke.
  const color = useThemeVar('--color-fg-primary') ?? '#0F7F4F';
  return (
    <View className="items-center gap-md">
      <BrandMark />
      <View aria-hidden className="items-center justify-center" style={{ width: WIDTH, height: HEIGHT }}>
        <View style={StyleSheet.absoluteFill}>
          <Svg width={WIDTH} height={HEIGHT}>
            <Path d={LAND} fill={color} fillOpacity={0.14} stroke={color} strokeWidth={4} strokeLinejoin="round" />
          </Svg>
        </View>
        <Display size="2xl-bold" color="fg-primary">
          {jurisdictionCode.toUpperCase()}
        </Display>
      </View>
    </View>
  );
}
