/*
 * Lays out a number slider: a track, an optional row of marks beneath it and optional minus and
 * plus buttons at its sides. One hook holds the value and the rules of movement; buttons, track
 * and marks change it through the functions that the hook returns, so every part works on the same
 * store. The track measures itself and hands its width up, and the marks row then uses that width
 * to place its stops.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SliderButton } from './SliderButton';
import { SliderMarksRow } from './SliderMarksRow';
import { sliderStyles } from './sliderStyles';
import { SliderTrack } from './SliderTrack';
import type { SliderProps } from './types';
import { useSlider } from './useSlider';

/** Picks a number on a track, in steps or among marks. */
export const Slider = (props: SliderProps) => {
  const { marks, withButtons, buttonType, size, styleOptions, showFirstAndLastMarks, defaultValue, className, testID } =
    props;
  // Call this once per slider and pass the result down: a second call would create a separate
  // store, and track and marks would drift apart.
  const logic = useSlider(props);
  // With marks present, the bounds are the lowest and the highest mark, whatever min and max say.
  const { hasMarks, marksArray, effectiveMin, effectiveMax, disabled, getMarkLabel, getMarkStyle } = logic._props;
  // Zero stands for "not measured yet". Until the track reports its layout, thumb and marks stay
  // transparent and a touch cannot be turned into a value.
  const [width, setWidth] = useState(0);
  const classes = sliderStyles({ size, disabled });
  return (
    <View testID={testID} className={classes.wrapper({ class: className })}>
      <View className={classes.flexContainer()}>
        {withButtons && (
          <SliderButton
            direction="decrement"
            onPress={logic._props.decrement}
            disabled={disabled}
            buttonType={buttonType}
            name={props.accessibilityLabel}
          />
        )}
        <View className={classes.trackColumn()}>
          <SliderTrack
            ref={props.ref}
            logic={logic}
            width={width}
            onWidth={setWidth}
            size={size}
            included={props.included}
            showCenterMark={props.showCenterMark}
            customColors={props.customColors}
            styleOptions={styleOptions}
            accessibilityLabel={props.accessibilityLabel}
          />
          {hasMarks && (
            <SliderMarksRow
              marks={marks}
              marksArray={marksArray}
              value$={logic.$state._value}
              effectiveMin={effectiveMin}
              effectiveMax={effectiveMax}
              trackWidth={width}
              disabled={disabled}
              showFirstAndLastMarks={showFirstAndLastMarks}
              styleOptions={styleOptions}
              onMarkPress={logic._props.handleChange}
              getMarkLabel={getMarkLabel}
              getMarkStyle={getMarkStyle}
              defaultValue={defaultValue}
            />
          )}
        </View>
        {withButtons && (
          <SliderButton
            direction="increment"
            onPress={logic._props.increment}
            disabled={disabled}
            buttonType={buttonType}
            name={props.accessibilityLabel}
          />
        )}
      </View>
    </View>
  );
};
