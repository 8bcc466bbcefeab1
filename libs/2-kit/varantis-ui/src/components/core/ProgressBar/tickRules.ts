import type { Tick } from './types';

export interface PlacedTick {
  percent: number;
  left: number;
  label: string;
  labelLeft: number;
  textAlign: 'left' | 'center' | 'right';
}

export const tickLabelWidth = 50;

/** Ticks over the value range; none when the range is empty. */
export function placeTicks(ticks: Tick[], minValue: number, maxValue: number, containerWidth: number): PlacedTick[] {
  const range = maxValue - minValue;
  if (!(range > 0)) return [];
  return ticks.map(({ value, label }, index) => {
    const percent = Math.min(100, Math.max(0, ((value - minValue) / range) * 100));
    // The labels at both ends stay inside the bar, the others are centred on their tick.
    const isFirst = index === 0;
    const isLast = !isFirst && index === ticks.length - 1;
    return {
      percent,
      left: (percent / 100) * containerWidth,
      label: label ?? String(value),
      labelLeft: isFirst ? 0 : isLast ? -tickLabelWidth : -tickLabelWidth / 2,
      textAlign: isFirst ? 'left' : isLast ? 'right' : 'center',
    };
  });
}
