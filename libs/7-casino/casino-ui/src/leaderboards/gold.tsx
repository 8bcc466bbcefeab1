/*
 * Fills headings and icons with a gold gradient. A heading is wrapped in the kit's gradient text,
 * while an icon is drawn anew from its path data, so that its fill or stroke can refer to an SVG
 * gradient defined beside it.
 */
import { GradientText } from '@varantis/ui/GradientText';
import { getDrawing } from '@varantis/ui/icons';
import { Heading } from '@varantis/ui/Typography';
import { useId } from 'react';
import Svg, { LinearGradient, Path, Stop } from 'react-native-svg';

import { GOLD_PRIZE_FILL, GOLD_PRIZE_FILL_LOCATIONS, VOG_GOLD_FILL } from '../brand/colors';

export const GoldGradientHeading = ({ text }: { text: string }) => (
  <GradientText colors={VOG_GOLD_FILL} angle={180}>
    <Heading size="xs-bold" className="leading-tight">
      {text}
    </Heading>
  </GradientText>
);

/** One of the kit's icons, filled with gold. */
export function GoldGradientIcon({ name, size }: { name: string; size: number }) {
  // Many stand on one page, and a gradient is found by its id.
  const id = `gold_${useId().replace(/[^\w]/g, '')}`;
  const drawing = getDrawing(name);
  // Only these two kinds are drawn from a single path here. A missing drawing or one of another
  // kind leaves nothing on the page.
  if (drawing?.kind !== 'line' && drawing?.kind !== 'solid') return null;
  const gold = `url(#${id})`;
  // The gradient runs from 0 to 24 in view box units, not over the path's own bounds, so a flat
  // shape gets just the part of the gold that belongs to its height.
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" aria-hidden>
      <LinearGradient id={id} x1="0" y1="0" x2="0" y2="24" gradientUnits="userSpaceOnUse">
        {GOLD_PRIZE_FILL.map((color, index) => (
          <Stop key={color} offset={GOLD_PRIZE_FILL_LOCATIONS[index]} stopColor={color} />
        ))}
      </LinearGradient>
      <Path
        d={drawing.path}
        {...(drawing.kind === 'solid'
          ? { fill: gold }
          : { stroke: gold, strokeWidth: 2.25, strokeLinecap: 'round' as const, strokeLinejoin: 'round' as const })}
      />
    </Svg>
  );
}
