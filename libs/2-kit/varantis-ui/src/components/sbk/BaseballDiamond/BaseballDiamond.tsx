/*
 * Draws first, second and third base as three small squares on their tips, and fills those that
 * have a runner.
 */
import Svg, { Rect } from 'react-native-svg';
import { useThemeVar } from '../../../theme/useThemeVar';

interface BaseballDiamondProps {
  /**
   * A string is read as pixels: "24px" gives 24, while "auto" and "0" fall back to 16.
   */
  width?: number | string;
  /** Which bases have a runner. */
  options?: { first?: boolean; second?: boolean; third?: boolean; colorScheme?: 'onDark' };
}

/**
 * The top left corner of each square, which is also the point it turns about. After 45 degrees it
 * is the upper tip, with the base hanging about 6.5 units below.
 */
const BASES = [
  ['third', 3.90283, 7.2],
  ['second', 8.18994, 2.7],
  ['first', 12.47, 7.2],
] as const;

export const BaseballDiamond = ({ width = 16, options }: BaseballDiamondProps) => {
  const size = typeof width === 'string' ? Number.parseInt(width, 10) || 16 : width;
  const accent = useThemeVar('--color-highlight-accent') ?? '#FFFFFF';
  const subtle = useThemeVar('--color-fg-subtle') ?? '#666666';
  const isOnDark = options?.colorScheme === 'onDark';
  // On dark an empty base has no fill and shows by its white stroke alone.
  const [occupied, empty] = isOnDark ? ['#FFFFFF', 'none'] : [accent, subtle];
  return (
    <Svg width={size} height={size} viewBox="0 0 16 16" fill="none">
      {BASES.map(([base, x, y]) => (
        <Rect
          key={base}
          x={x}
          y={y}
          width={4.6}
          height={4.6}
          transform={`rotate(45 ${x} ${y})`}
          fill={options?.[base] ? occupied : empty}
          {...(isOnDark && { stroke: '#FFFFFF', strokeWidth: 0.5 })}
        />
      ))}
    </Svg>
  );
};
