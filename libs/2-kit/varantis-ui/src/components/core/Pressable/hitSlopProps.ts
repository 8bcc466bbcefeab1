import { type Insets, Platform, type ViewStyle } from 'react-native';

/** Browsers know no `hitSlop`. These props switch on the rule in kit.css that widens the touch area instead. */
export function hitSlopProps(hitSlop: Insets | number | null | undefined) {
  if (!hitSlop || Platform.OS !== 'web') return undefined;
  const sides = typeof hitSlop === 'number' ? [hitSlop] : [hitSlop.top, hitSlop.right, hitSlop.bottom, hitSlop.left];
  const inset = sides.map((side = 0) => `${-side}px`).join(' ');
  return { 'data-hit-slop': true, style: { '--hit-slop': inset } as ViewStyle };
}
