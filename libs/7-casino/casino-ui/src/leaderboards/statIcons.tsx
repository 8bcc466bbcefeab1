/*
 * Draws four small icons as SVG, each in a single colour with a default size of 20. They are
 * hidden from screen readers, so whatever they stand beside has to say in words what is meant.
 */
import Svg, { Circle, Path } from 'react-native-svg';

export interface StatIconProps {
  /**
   * The width. The player's drawing is taller than wide, so 20 gives it a height of 22.
   */
  size?: number;
  color?: string;
}

/**
 * The width is in view box units and scales along: at size 10 the line is 1 thick. `as const`
 * keeps 'round' a literal, which the SVG props ask for.
 */
const LINE = { strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A cheering player. */
export const PlayerIcon = ({ size = 20, color = 'currentColor' }: StatIconProps) => (
  <Svg width={size} height={(size * 22) / 20} viewBox="0 0 20 22" fill="none" aria-hidden>
    <Path d="M10 0v3M5 1l1 2.500M15 1l-1 2.500" stroke={color} strokeWidth={1.4} strokeLinecap="round" />
    <Circle cx={10} cy={7.6} r={2.8} fill={color} />
    <Path
      d="M2.200 6.200a1.100 1.100 0 0 1 1.500.4l2.500 4.300h7.600l2.500-4.300a1.100 1.100 0 1 1 1.900 1.100l-3.200 5.500V20.500a1.500 1.500 0 0 1-1.500 1.500h-7A1.500 1.500 0 0 1 5 20.500v-7.300L1.800 7.700a1.100 1.100 0 0 1 .4-1.500z"
      fill={color}
    />
  </Svg>
);

/**
 * The cup is filled and the handles are stroked. They inherit no fill from the root, or their open
 * curves would be closed into solid shapes.
 */
export const TrophyIcon = ({ size = 20, color = 'currentColor' }: StatIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 20 20" fill="none" aria-hidden>
    <Path d="M5.500 2h9v5.500a4.500 4.500 0 0 1-9 0zM8.800 11.500h2.400V15H8.800zM6 15.500h8V18H6z" fill={color} />
    <Path
      d="M5 3.500H2.200c0 3 1.300 4.800 3.500 5M15 3.500h2.800c0 3-1.300 4.800-3.500 5"
      stroke={color}
      strokeWidth={1.5}
    />
  </Svg>
);

export const MedalIcon = ({ size = 20, color = 'currentColor' }: StatIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 20 20" fill="none" aria-hidden>
    <Path d="M6 1.500h3l2 5M14 1.500h-3l-2 5" stroke={color} {...LINE} />
    <Circle cx={10} cy={13} r={5} stroke={color} {...LINE} />
    <Path
      d="M10 10.500l.8 1.700 1.800.2-1.300 1.300.3 1.800-1.600-.9-1.600.9.3-1.800-1.300-1.300 1.800-.2z"
      fill={color}
    />
  </Svg>
);

/**
 * The radius of 8 and half the line's width reach 9 from the centre, which stays inside the box of
 * 20.
 */
export const ClockIcon = ({ size = 20, color = 'currentColor' }: StatIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 20 20" fill="none" aria-hidden>
    <Circle cx={10} cy={10} r={8} stroke={color} {...LINE} />
    <Path d="M10 5.500V10l3 2" stroke={color} {...LINE} />
  </Svg>
);
