import { type Observable, useValue } from '@varantis/state';
import { memo } from 'react';
import { View } from 'react-native';
import { ProgressBarStyles } from './progressBarStyles';
import type { BarSize, Threshold } from './types';

interface ThresholdLineProps {
  size?: BarSize;
  startAtPercent: number;
  width: number;
  progress$: Observable<number>;
}

// Each line watches its own yes or no, so that a change of progress redraws only those that flip.
function ThresholdLine({ size, startAtPercent, width, progress$ }: ThresholdLineProps) {
  const thresholdActive = useValue(() => startAtPercent < progress$.get());
  return <View className={ProgressBarStyles({ size, thresholdActive }).thresholdLine()} style={{ width }} />;
}

interface ThresholdLinesProps {
  size?: BarSize;
  thresholds?: Threshold[];
  progress$: Observable<number>;
  containerWidth: number;
}

/** Dividers at the starts of the zones that the progress has passed. */
export const ThresholdLines = memo(function ThresholdLines(props: ThresholdLinesProps) {
  const { size = 'sm', thresholds = [], progress$, containerWidth } = props;
  if (thresholds.length === 0) return null;
  return (
    <View className={ProgressBarStyles({ size }).thresholdLines()} style={{ width: containerWidth }}>
      {thresholds.map(({ startAtPercent }, index) => (
        <ThresholdLine
          key={startAtPercent}
          size={size}
          startAtPercent={startAtPercent}
          width={((startAtPercent - (thresholds[index - 1]?.startAtPercent ?? 0)) / 100) * containerWidth}
          progress$={progress$}
        />
      ))}
    </View>
  );
});
