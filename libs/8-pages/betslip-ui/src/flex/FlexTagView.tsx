import { Icon, type IconProps } from '@varantis/ui/Icon';
import { LinearGradient } from 'expo-linear-gradient';
import { DEFAULT_GRADIENT, type FlexGradient } from './gradients';

/** Room around the mark, at the sides and above and below, by the size's name. */
const INSETS: Record<string, readonly [number, number]> = {
  '2xs': [2, 1],
  xs: [3, 2],
  sm: [4, 2],
  md: [5, 3],
  lg: [5, 3],
  xl: [6, 4],
  '2xl': [8, 5],
  '3xl': [10, 6],
  '4xl': [12, 7],
  '5xl': [14, 8],
};
const NUMERIC_INSET = [6, 4] as const;

interface FlexTagViewProps {
  /** A parlay that can't be bet as a flex parlay has a faded tag. */
  bettable?: boolean;
  size?: IconProps['size'];
  gradient?: FlexGradient;
}

/** The mark of a flex parlay. */
export function FlexTagView({ bettable = true, size = 'xl', gradient = DEFAULT_GRADIENT }: FlexTagViewProps) {
  const [paddingHorizontal, paddingVertical] = INSETS[String(size)] ?? NUMERIC_INSET;
  const { colors, start, end, locations } = gradient;
  return (
    <LinearGradient
      testID="betslip-flex-icon"
      colors={colors}
      start={start}
      end={end}
      locations={locations}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        borderRadius: 1,
        overflow: 'hidden',
        paddingHorizontal,
        paddingVertical,
        opacity: bettable ? 1 : 0.5,
      }}
    >
      <Icon name="icon_ui_flex_logo" size={size} color="fg-inverse" alt="Flex parlay" />
    </LinearGradient>
  );
}
