/*
 * Draws a tilted paper slip on a round backdrop, with a tick in a badge at its lower right.
 * Colours come from the theme's variables, so the picture follows the theme, and it is hidden from
 * screen readers. The paper's parts share one group turned by 6 degrees about the backdrop's
 * centre, while the badge lies outside it and stays upright. The torn edge is eight steps of 9.5,
 * which make up the paper's width of 76.
 */
import { useThemeVar } from '@varantis/ui/theme';
import { View } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

/**
 * Middles of the rows, also used as keys, so no two may be equal; the bars start 3 higher, being 6
 * high.
 */
const LEGS = [48, 68, 88];

/** A printed betslip with three legs on it. */
export function BetSlipIllustration() {
  const paper = useThemeVar('--color-bg-layer-one');
  const backdrop = useThemeVar('--color-bg-layer-two');
  const edge = useThemeVar('--color-fg-minimal');
  const faint = useThemeVar('--color-fg-subtle');
  const brand = useThemeVar('--color-bg-primary');
  const onBrand = useThemeVar('--color-fg-inverse');
  return (
    <View aria-hidden>
      <Svg width={168} height={148} viewBox="0 0 168 148">
        <Circle cx={84} cy={74} r={70} fill={backdrop} />
        <G transform="rotate(-6 84 74)">
          <Path
            d="M46 20a6 6 0 0 1 6-6h64a6 6 0 0 1 6 6v112l-9.5-7-9.5 7-9.5-7-9.5 7-9.5-7-9.5 7-9.5-7-9.5 7z"
            fill={paper}
            stroke={edge}
            strokeWidth={2}
          />
          <Rect x={58} y={25} width={34} height={7} rx={3.5} fill={brand} />
          {LEGS.map((y) => (
            <G key={y}>
              <Circle cx={63} cy={y} r={5.5} fill={edge} />
              <Rect x={74} y={y - 3} width={20} height={6} rx={3} fill={edge} />
              <Rect x={100} y={y - 3} width={11} height={6} rx={3} fill={faint} />
            </G>
          ))}
          <Path d="M58 104h52" stroke={edge} strokeWidth={2} strokeDasharray="4 4" />
        </G>
        <Circle cx={122} cy={108} r={19} fill={brand} stroke={paper} strokeWidth={4} />
        <Path
          d="M113.5 108.5l6 6 11-12"
          fill="none"
          stroke={onBrand}
          strokeWidth={4}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
}
