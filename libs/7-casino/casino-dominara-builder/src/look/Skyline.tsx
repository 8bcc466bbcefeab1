/*
 * Draws a row of towers with lit windows as two SVG paths. Both are computed once on loading from
 * formulas over the tower's index, with no randomness, so rendering only scales them.
 */
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const HEIGHT = 110;
/**
 * Must match the towers: 56 of them, 25 apart, make 1400.
 */
const WIDTH = 1400;

/** Always the same city, though no two towers are alike. */
const towers = Array.from({ length: 56 }, (_, index) => ({
  x: index * 25,
  width: 17 + ((index * 7) % 6),
  height: 26 + ((index * index * 13 + index * 29) % 66),
  isPointed: index % 3 === 0,
}));

const OUTLINE = towers
  .map(({ x, width, height, isPointed }) => {
    // A pointed roof rises 9 above the walls: width 20 gives "l10-9 10 9".
    const roof = isPointed ? `l${width / 2}-9 ${width / 2} 9` : `h${width}`;
    return `M${x} ${HEIGHT}v-${height}${roof}v${height}z`;
  })
  .join('');

const WINDOWS = towers
  .flatMap(({ x, width, height }, tower) =>
    Array.from({ length: Math.floor(height / 8) }, (_, row) => {
      const isLit = (tower * 5 + row * 3) % 4 !== 0;
      // Windows alternate between the sides. Tower 0, 17 wide and 26 high, has three rows: row 0
      // is dark, row 1 starts at x 4, row 2 at x 10.
      const left = x + (row % 2 ? 4 : width - 7);
      return isLit ? `M${left} ${HEIGHT - height + 5 + row * 8}h3v4h-3z` : '';
    }),
  )
  .join('');

/** The city that players build, along the lower edge of what it lies in. */
export function Skyline({ height }: { height: number }) {
  return (
    <View pointerEvents="none" aria-hidden className="absolute inset-x-0 bottom-0" style={{ height }}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`} preserveAspectRatio="xMidYMax slice">
        <Path d={OUTLINE} fill="#F59337" fillOpacity={0.16} />
        <Path d={WINDOWS} fill="#FFEB85" fillOpacity={0.35} />
      </Svg>
    </View>
  );
}
