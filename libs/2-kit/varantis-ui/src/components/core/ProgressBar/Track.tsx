/*
 * Draws the bar's background as a flex row. Without thresholds it is a single neutral bar; with
 * them, each zone gets a flex share equal to its span in percent, and a neutral piece fills the
 * gap before the first zone. Only the outermost pieces are given rounded ends, so the row reads as
 * one bar.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Body } from '../Typography/Typography';
import { Bar } from './Bar';
import { ProgressBarStyles } from './progressBarStyles';
import type { BarSize, Threshold } from './types';

interface TrackProps {
  size?: BarSize;
  thresholds?: Threshold[];
  hasTicks?: boolean;
  containerWidth?: number;
}

/**
 * A piece that is both first and last is rounded on both sides; inner pieces stay square.
 */
function roundedEnds(isFirst: boolean, isLast: boolean) {
  if (isFirst) return isLast ? 'both' : 'leading';
  return isLast ? 'trailing' : 'none';
}

/** The background: one neutral bar, or the zones that thresholds cut it into. */
export const Track = memo(function Track({ size = 'sm', thresholds = [], hasTicks, containerWidth }: TrackProps) {
  // A width of 0 or none leaves the sizing to the track's own full-width class.
  const width = containerWidth ? { width: containerWidth } : undefined;
  const classes = ProgressBarStyles({ size });
  const first = thresholds[0];
  if (!first) {
    return (
      <View className={classes.track()} style={width}>
        <Bar size={size} color="bg-layer-two" type={hasTicks ? 'none' : 'both'} />
      </View>
    );
  }
  // Starts at 30 and 70 give shares of 30 (neutral), 40 and 30. The first zone then isn't rounded,
  // as the neutral piece holds the leading end.
  const leads = first.startAtPercent !== 0;
  return (
    <View className={classes.track()} style={width}>
      {leads && (
        <View style={{ flex: first.startAtPercent }}>
          <Bar size={size} color="bg-layer-two" type="leading" />
        </View>
      )}
      {thresholds.map(({ startAtPercent, color, colorType, label, labelPosition = 'bottom' }, index) => {
        const next = thresholds[index + 1];
        // The last zone runs to 100. Thresholds must be in ascending order, or a share turns
        // negative.
        const share = (next?.startAtPercent ?? 100) - startAtPercent;
        return (
          <View key={startAtPercent} style={{ flex: share }} className="relative">
            <Bar size={size} color={color} colorType={colorType} type={roundedEnds(index === 0 && !leads, !next)} />
            {label !== undefined && (
              <View className={ProgressBarStyles({ size, labelPosition }).trackLabel()}>
                <Body size="xs" className="text-center" numberOfLines={1}>
                  {label}
                </Body>
              </View>
            )}
          </View>
        );
      })}
    </View>
  );
});
