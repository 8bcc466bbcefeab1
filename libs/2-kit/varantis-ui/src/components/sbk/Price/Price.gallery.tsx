/*
 * Feeds the gallery one sample that sets a price beside the crossed-out price it had before a
 * boost. The sample holds a step counter, and pressing the price advances it when moves is set, so
 * the arrow and flash can be seen.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { Price, Was } from './Price';
import type { PriceProps } from './usePrice';

/**
 * In turn a rise, a fall and a fall; the step then wraps round to -110, which is a rise again.
 */
const MOVES = ['-110', '+100', '-105', '-125'];

/** With `moves`, each press brings the next price. */
function Sample({ was, moves, ...props }: PriceProps & { was?: string; moves?: boolean }) {
  const [step, setStep] = useState(0);
  // The props are spread last, so a value given by a state replaces the one from MOVES. Without
  // moves the step stays at 0 and shows -110.
  return (
    <View className="flex-row items-center gap-xs">
      <Was variant="boost">{was}</Was>
      <Price value={MOVES[step % MOVES.length]} onClick={moves ? () => setStep(step + 1) : undefined} {...props} />
    </View>
  );
}

export const gallery: GalleryEntry = {
  name: 'Price',
  component: Sample,
  variants: { size: { md: '', lg: '' }, status: { push: '', noContest: '', void: '', canceled: '', suspended: '' } },
  states: {
    'moves on a press': { moves: true, withChevron: true },
    'moves without a tween': { moves: true, valueTweening: false },
    line: { type: 'line', value: '-2.5' },
    'struck through': { strikethrough: true },
    boosted: { was: '+120', value: '+175' },
  },
};
