/*
 * Draws a bar's tick marks and their labels as an overlay laid over the bar. TickLines has
 * placeTicks turn values into pixel positions for the measured width, then renders a TickLine for
 * each result. The progress observable is passed down unread, and each line subscribes for itself,
 * so moving progress redraws lines without placing the ticks again.
 */
import { type Observable, useValue } from '@varantis/state';
import { memo } from 'react';
import { View, type ViewProps } from 'react-native';
import { Body } from '../Typography/Typography';
import { ProgressBarStyles, TICK_HEIGHT } from './progressBarStyles';
import { type PlacedTick, placeTicks, tickLabelWidth } from './tickRules';
import type { BarSize, Tick } from './types';

interface TickLineProps {
  size: BarSize;
  tick: PlacedTick;
  progress$: Observable<number>;
}

function TickLine({ size, tick, progress$ }: TickLineProps) {
  // The selector yields a boolean, so a line changes only when progress crosses its tick. Equality
  // counts as reached: a tick at 50 turns active at exactly 50.
  const tickActive = useValue(() => tick.percent <= progress$.get());
  // The label starts 4 below this height, so at 12 for sm, where the tick is 8 tall.
  const height = TICK_HEIGHT[size] ?? 16;
  return (
    <View style={{ position: 'absolute', top: 0, left: tick.left }}>
      <View className={ProgressBarStyles({ tickActive }).tickLine()} style={{ height }} />
      <View style={{ position: 'absolute', top: height + 4, left: tick.labelLeft, width: tickLabelWidth }}>
        <Body
          size="xs"
          color="fg-moderate"
          numberOfLines={1}
          ellipsizeMode="tail"
          style={{ textAlign: tick.textAlign, includeFontPadding: false }}
        >
          {tick.label}
        </Body>
      </View>
    </View>
  );
}

interface TickLinesProps {
  size?: BarSize;
  ticks?: Tick[];
  minValue?: number;
  maxValue?: number;
  progress$: Observable<number>;
  containerWidth: number;
  importantForAccessibility?: ViewProps['importantForAccessibility'];
}

/** Tick marks with labels over a range of values. */
export const TickLines = memo(function TickLines(props: TickLinesProps) {
  const { size = 'sm', ticks = [], minValue = 0, maxValue = 100, progress$, containerWidth } = props;
  const { importantForAccessibility = 'no-hide-descendants' } = props;
  // With values from 0 to 50 and a width of 200, a tick at 25 gets percent 50 and left 100.
  const placed = placeTicks(ticks, minValue, maxValue, containerWidth);
  // Covers both an empty tick list and a range that isn't positive.
  if (placed.length === 0) return null;
  return (
    <View
      className={ProgressBarStyles({ size }).ticksLayer()}
      importantForAccessibility={importantForAccessibility}
      aria-hidden={importantForAccessibility === 'no-hide-descendants' ? true : undefined}
    >
      {placed.map((tick, index) => (
        // Two ticks may share a place, at either end of the range.
        // eslint-disable-next-line react/no-array-index-key
        <TickLine key={index} size={size} tick={tick} progress$={progress$} />
      ))}
    </View>
  );
});
