/*
 * Draws a bar from one percentage, which takes two paths after it has been held to 0 to 100.
 * `useFill` turns it into an animated width, which the fill and the marker follow. An observable
 * carries it to the threshold and tick lines, which decide for themselves whether they have been
 * passed. The layout of the outer view supplies the width that all the parts are placed by.
 */
import { useObservable } from '@varantis/state';
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { Bar } from './Bar';
import { Marker } from './Marker';
import { progressBarColors, ProgressBarStyles } from './progressBarStyles';
import { ThresholdLines } from './ThresholdLines';
import { TickLines } from './TickLines';
import { Track } from './Track';
import type { ProgressBarProps } from './types';
import { useFill } from './useFill';

/**
 * Missing, NaN and infinite values count as 0, so a failed division upstream gives an empty bar.
 * Others are clamped: 130 becomes 100 and -5 becomes 0.
 */
function heldPercent(percent: number | undefined): number {
  return percent !== undefined && Number.isFinite(percent) ? Math.min(100, Math.max(0, percent)) : 0;
}

/** Track, fill, dividers, ticks and marker, from bottom to top. */
export function PlainProgressBar(props: ProgressBarProps) {
  // `percent` is left out here because the raw prop may lie outside the range; it is read once
  // below, through `heldPercent`.
  const { size = 'sm', barColor, status, thresholds = [], marker, ticks = [], minValue, maxValue } = props;
  const { duration = 500, onComplete, accessibilityLabel = 'Progress', className, testID } = props;
  const percent = heldPercent(props.percent);
  const progress$ = useObservable(percent);
  // Copies later percentages into the observable after the render. The lines get the new value at
  // once, while the fill may still be on its way to it.
  useEffect(() => progress$.set(percent), [percent, progress$]);
  const { containerWidth, animatedContainerWidth, fillWidth, reachedPercent, onLayout } = useFill({
    percent,
    duration,
    onComplete,
  });
  // Only the clipping view around the coloured bar changes its width, from the shared value and
  // without a React render.
  const fill = useAnimatedStyle(() => ({ width: fillWidth.get() }));

  // Besides drawing the tick lines, this squares the ends of the fill, shifts the marker and
  // reserves room for labels.
  const hasTicks = ticks.length > 0;
  // The container makes room for labels on each side that has some. A zone without a
  // `labelPosition` counts as bottom, and an empty string still counts as a label. Ticks reserve
  // the bottom even without labels of their own, because `placeTicks` falls back to their values.
  const classes = ProgressBarStyles({
    size,
    hasTopLabels: thresholds.some((zone) => zone.label !== undefined && zone.labelPosition === 'top'),
    hasBottomLabels: hasTicks || thresholds.some((zone) => zone.label !== undefined && zone.labelPosition !== 'top'),
  });
  return (
    <View
      className={classes.container({ className })}
      testID={testID}
      onLayout={onLayout}
      accessible
      role="progressbar"
      aria-label={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(reachedPercent)}
    >
      <Track size={size} thresholds={thresholds} hasTicks={hasTicks} containerWidth={containerWidth} />
      <Animated.View style={[{ position: 'absolute', left: 0, top: 0, zIndex: 1, overflow: 'hidden' }, fill]}>
        <Bar
          size={size}
          color={barColor ?? (status ? progressBarColors.status[status].bar : 'fg-primary')}
          type={hasTicks ? 'none' : 'both'}
        />
      </Animated.View>
      <ThresholdLines size={size} thresholds={thresholds} progress$={progress$} containerWidth={containerWidth} />
      {hasTicks && (
        <TickLines
          size={size}
          ticks={ticks}
          minValue={minValue}
          maxValue={maxValue}
          progress$={progress$}
          containerWidth={containerWidth}
        />
      )}
      {marker !== undefined && (
        <Marker
          text={marker}
          status={status ?? 'default'}
          size={size}
          hasTicks={hasTicks}
          fillWidth={fillWidth}
          containerWidth={animatedContainerWidth}
        />
      )}
    </View>
  );
}
