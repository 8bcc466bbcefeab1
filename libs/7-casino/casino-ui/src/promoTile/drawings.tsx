/*
 * Draws the vector art of the tiles: a gold shield with a tick, and the dark gradient ground. Each
 * drawing defines a gradient and refers to it by id, so each instance derives an id of its own
 * from React's useId. Characters outside letters, digits and underscore are removed from it, since
 * React's ids can hold colons and the like, which are awkward inside url(#…).
 */
import { useId } from 'react';
import Svg, { Circle, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

import { VOG_GOLD_FILL, VOG_GOLD_FILL_LOCATIONS } from '../brand/colors';
import { CARD_HEIGHT, CARD_WIDTH } from './measures';

/** Many tiles stand on one page, and a gradient is found by its id. */
const useDrawingId = (name: string) => `${name}_${useId().replace(/[^\w]/g, '')}`;

/** What is lost is covered. */
export function ShieldChecked() {
  // Outline and tick share this one gradient. Its colours and locations are paired by index, so
  // both lists need the same length, and colours must differ because they are the keys.
  const id = useDrawingId('shield');
  return (
    <Svg width={36} height={41} viewBox="0 0 36 41">
      <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
        {VOG_GOLD_FILL.map((color, index) => (
          <Stop key={color} offset={VOG_GOLD_FILL_LOCATIONS[index]} stopColor={color} />
        ))}
      </LinearGradient>
      <Path d="M18 1l16 5.500v13.500c0 9.6-6.6 16.4-16 20C8.6 36.4 2 29.6 2 20V6.500z" fill={`url(#${id})`} />
      <Path d="M18 4.700l12.5 4.300v11c0 7.6-5 13-12.5 16.200C10.5 33 5.5 27.6 5.5 20V9z" fill="#2b2f78" />
      <Path
        d="M11.5 20.300l4.7 4.7 8.5-9.3"
        fill="none"
        stroke={`url(#${id})`}
        strokeWidth={3.4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/** The ground of a tile's back, and of a front without a picture. */
export function TileGround() {
  // The drawing is laid out in card units and stretched to its parent without keeping proportions,
  // so it leaves no bare edges. The rings share one centre with radii 40 apart; at a stroke of 14
  // that leaves 26 between them.
  const id = useDrawingId('ground');
  return (
    <Svg width="100%" height="100%" viewBox={`0 0 ${CARD_WIDTH} ${CARD_HEIGHT}`} preserveAspectRatio="none">
      <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
        <Stop offset="0" stopColor="#1b1f4d" />
        <Stop offset="0.6" stopColor="#2c1a56" />
        <Stop offset="1" stopColor="#4a1268" />
      </LinearGradient>
      <Rect width={CARD_WIDTH} height={CARD_HEIGHT} fill={`url(#${id})`} />
      <G fill="none" stroke="#fff" strokeOpacity={0.06} strokeWidth={14}>
        <Circle cx={286} cy={20} r={44} />
        <Circle cx={286} cy={20} r={84} />
        <Circle cx={286} cy={20} r={124} />
      </G>
    </Svg>
  );
}
