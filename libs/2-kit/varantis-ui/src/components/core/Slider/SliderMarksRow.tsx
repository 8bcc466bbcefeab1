/*
 * Draws the stops under the track, each an indicator with an optional label, and lets a press on
 * one select it. Positions come from the same function and the same measured width as the thumb's,
 * so a stop sits right below the thumb when its value is chosen. The row subscribes to the value
 * itself, and a press goes back through the callback from the slider's hook, which updates that
 * same value.
 */
import { View } from 'react-native';
import { useValue } from '@varantis/state';
import type { Observable } from '@varantis/state';
import { Pressable } from '../Pressable/Pressable';
import { Typography } from '../Typography/Typography';
import type { TypographyProps } from '../Typography/useTypography';
import { SLIDER_DEFAULTS } from './sliderDefaults';
import { positionOf } from './sliderMath';
import { sliderStyles } from './sliderStyles';
import type { Marks, SliderStyleOptions } from './types';
import type { SliderLogic } from './useSlider';

interface SliderMarksRowProps {
  marks?: Marks;
  marksArray: number[];
  value$: Observable<number>;
  effectiveMin: number;
  effectiveMax: number;
  /**
   * Zero until the track has been laid out; the row then keeps its height but is transparent, so
   * nothing jumps once the width arrives.
   */
  trackWidth: number;
  disabled?: boolean;
  showFirstAndLastMarks?: boolean;
  styleOptions?: SliderStyleOptions;
  onMarkPress: (mark: number) => void;
  getMarkLabel: SliderLogic['_props']['getMarkLabel'];
  getMarkStyle?: SliderLogic['_props']['getMarkStyle'];
  defaultValue?: number;
}

interface IndicatorRule {
  /**
   * The mark's own setting: above zero shows the indicator, zero hides it, and undefined leaves
   * the choice to the other fields.
   */
  opacity?: number;
  inRangeOnly: boolean;
  mark: number;
  value: number;
  defaultValue?: number;
}

/**
 * Decides whether a mark's tick or dot is visible. Take inRangeOnly with a default of 50: at value
 * 50 no indicator shows, while at value 70 the one at 50 appears, and a mark at 60 appears only if
 * its own opacity is above zero.
 */
export const isIndicatorShown = ({ opacity, inRangeOnly, mark, value, defaultValue }: IndicatorRule): boolean => {
  // Without a default there is nothing to compare with, so the restriction falls away and marks
  // show as usual.
  const followsDefault = inRangeOnly && defaultValue !== undefined;
  // This check comes before the opacity on purpose: at the default value even a mark with opacity
  // 1 stays hidden.
  if (followsDefault && value === defaultValue) return false;
  if (typeof opacity === 'number') return opacity > 0;
  return !followsDefault || mark === defaultValue;
};

// Wider than the press area, so that a line such as "+110.5" stays on one line.
const labelWidth = 64;
const { thumbArea } = SLIDER_DEFAULTS;

/** The stops under the track, each with its indicator and its label. */
export const SliderMarksRow = ({
  marksArray,
  value$,
  effectiveMin,
  effectiveMax,
  trackWidth,
  disabled = false,
  showFirstAndLastMarks = false,
  styleOptions = {},
  onMarkPress,
  getMarkLabel,
  getMarkStyle,
  defaultValue,
}: SliderMarksRowProps) => {
  // Subscribing makes the row render again on each change of value, which the bold label and the
  // indicators depend on.
  const value = useValue(value$);
  const classes = sliderStyles({ disabled });
  const {
    tickHeight = SLIDER_DEFAULTS.tickHeight,
    markTextSize = SLIDER_DEFAULTS.markTextSize,
    dotSize = SLIDER_DEFAULTS.dotSize,
    markColor = SLIDER_DEFAULTS.markColor,
    markActiveColor = SLIDER_DEFAULTS.markActiveColor,
    markStyle = 'tick',
    showMarksInRangeOnly = false,
  } = styleOptions;
  // A hidden indicator still takes up this box, so labels stay on one line whether or not their
  // ticks show.
  const box = markStyle === 'dot' ? { width: dotSize, height: dotSize } : { width: 2, height: tickHeight };
  const look = markStyle === 'dot' ? classes.markDot() : classes.markTick();

  return (
    <View
      className={classes.marksContainer()}
      style={{ height: box.height + thumbArea, opacity: trackWidth > 0 ? 1 : 0 }}
    >
      {marksArray.map((mark, index) => {
        // The label is tested below against undefined, null and the empty string rather than for
        // truthiness, so a label of 0 is still drawn.
        const label = getMarkLabel(mark);
        const isEnd = index === 0 || index === marksArray.length - 1;
        // Needs an exact match: with stops at 20 and 30, a given value of 25 leaves both labels in
        // their normal look.
        const isActive = mark === value && !disabled;
        const isShown = isIndicatorShown({
          opacity: getMarkStyle?.(mark).markIndicatorOpacity,
          inRangeOnly: showMarksInRangeOnly,
          mark,
          value,
          defaultValue,
        });
        // Half the press area is taken off so that the stop is centred on its position: mark 50 of
        // 0 to 100 on a track 200 wide lies at 100, so its 24 wide area starts at 88.
        return (
          <Pressable
            key={mark}
            disabled={disabled}
            // The slider itself speaks for its stops, to a screen reader and to the keyboard.
            accessible={false}
            tabIndex={-1}
            aria-hidden
            testID={`slider-mark-${mark}`}
            onPress={() => onMarkPress(mark)}
            className={classes.markItem()}
            style={{
              position: 'absolute',
              width: thumbArea,
              left: positionOf(mark, effectiveMin, effectiveMax, trackWidth) - thumbArea / 2,
            }}
          >
            <View className={isShown ? look : undefined} style={[box, !isShown && { opacity: 0 }]} />
            {(!showFirstAndLastMarks || isEnd) && label !== undefined && label !== null && label !== '' && (
              <Typography
                variant="body"
                size={`${markTextSize}${isActive ? '-bold' : ''}` as TypographyProps['size']}
                numberOfLines={1}
                className={`mt-2 text-center ${disabled ? 'text-fg-subtle' : isActive ? markActiveColor : markColor}`}
                style={{ letterSpacing: -0.5, width: labelWidth, maxWidth: labelWidth }}
              >
                {label}
              </Typography>
            )}
          </Pressable>
        );
      })}
    </View>
  );
};
