/*
 * Draws the rail, the filled part and the thumb, and turns touches, keys and screen reader actions
 * into new values. A touch position is snapped to a value before it is stored, whereas keys and
 * actions go through the hook's step and jump functions. The thumb follows the finger during a
 * drag and the stored value otherwise. Positions depend on a width that this component reports
 * upwards on layout and gets back as a prop.
 */
import { View } from 'react-native';
import type { AccessibilityActionEvent, ViewProps } from 'react-native';
import { useValue } from '@varantis/state';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { hitSlopProps } from '../Pressable/hitSlopProps';
import { Body } from '../Typography/Typography';
import { resolveSliderColors } from './resolveSliderColors';
import { SLIDER_DEFAULTS } from './sliderDefaults';
import { positionOf } from './sliderMath';
import { sliderStyles } from './sliderStyles';
import type { SliderProps } from './types';
import type { SliderLogic } from './useSlider';
import { useTrackDrag } from './useTrackDrag';

const HIT_SLOP = { top: 10, bottom: 4 };

interface SliderTrackProps extends Pick<
  SliderProps,
  'ref' | 'size' | 'included' | 'showCenterMark' | 'customColors' | 'styleOptions' | 'accessibilityLabel'
> {
  logic: SliderLogic;
  width: number;
  onWidth: (width: number) => void;
}

/**
 * Keys missing from this table, apart from Home and End, are left to the platform.
 */
const steps: Record<string, 'increment' | 'decrement'> = {
  ArrowRight: 'increment',
  ArrowUp: 'increment',
  ArrowLeft: 'decrement',
  ArrowDown: 'decrement',
};
const { trackHeight, railOverhang } = SLIDER_DEFAULTS;

/** Rail, filled part and thumb; one control for touch, keyboard and screen reader. */
export const SliderTrack = ({
  ref,
  logic,
  width,
  onWidth,
  size,
  included = true,
  showCenterMark,
  customColors,
  styleOptions,
  accessibilityLabel = 'Slider',
}: SliderTrackProps) => {
  const { effectiveMin, effectiveMax, disabled, origin, handleChange, resolveXToValue, getMarkLabel } = logic._props;
  // Kept beside the subscribed value because the drag callback needs to read the store as it is at
  // that moment, not as it was at the last render.
  const store = logic.$state._value;
  const value = useValue(store);
  const resolveColor = useResolveRawColor();
  const classes = sliderStyles({ size, disabled });
  const colors = resolveSliderColors(customColors, styleOptions?.thumbBorderWidth, disabled, (name) =>
    resolveColor(name),
  );

  // While a finger is down, dragX holds its position on the track; it is undefined at all other
  // times.
  const { dragX, handlers } = useTrackDrag({
    width,
    disabled,
    // The result is undefined as long as the track has no width, and such a move is dropped.
    onMove: (x) => {
      const next = resolveXToValue(x, width);
      // Many finger positions snap to the same value. Comparing first keeps those from writing the
      // store and restarting the report timer again and again.
      if (next !== undefined && next !== store.peek()) handleChange(next);
    },
  });
  const isDragging = dragX !== undefined;
  // The raw finger position wins over the snapped one, so the thumb glides instead of jumping.
  // With 0 to 100 in steps of 10 on a width of 200, a finger at 57 puts the thumb at 57 while the
  // value becomes 30. The clamp also holds a given value outside the bounds at the nearer end.
  const x = Math.max(0, Math.min(width, dragX ?? positionOf(value, effectiveMin, effectiveMax, width)));
  // The fill spans from here to the thumb, in either direction. On a width of 200 with a centred
  // origin, a thumb at 50 gives a fill from 50 to 100; with a left origin it starts at -8, where
  // the rail starts too.
  const from = origin === 'center' ? width / 2 : -railOverhang;

  const label = getMarkLabel(value);
  // A label may be a React element, which cannot be read aloud as text; the plain number then
  // stands in for it, here and in the tooltip.
  const text = typeof label === 'string' || typeof label === 'number' ? String(label) : String(value);
  // The action name doubles as the name of the hook's function, so both must stay "increment" and
  // "decrement".
  const move = (action?: 'increment' | 'decrement') => action && logic._props[action]();
  // A disabled slider leaves the tab order but can still be found by a screen reader, which learns
  // its state from aria-disabled.
  const keyboard = {
    tabIndex: disabled ? -1 : 0,
    // Home and End jump straight to the bounds. Any other unknown key returns early, so Tab, for
    // one, keeps its usual effect.
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      if (event.key === 'Home') handleChange(effectiveMin);
      else if (event.key === 'End') handleChange(effectiveMax);
      else if (steps[event.key]) move(steps[event.key]);
      else return;
      // Reached only for keys handled above; otherwise a browser would also scroll the page on
      // arrows, Home and End.
      event.preventDefault();
    },
  } as ViewProps;

  return (
    <View
      ref={ref}
      {...handlers}
      {...keyboard}
      accessible
      role="slider"
      accessibilityLabel={accessibilityLabel}
      aria-disabled={disabled}
      aria-valuemin={effectiveMin}
      aria-valuemax={effectiveMax}
      aria-valuenow={value}
      aria-valuetext={text}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        move(nativeEvent.actionName as 'increment' | 'decrement')
      }
      onLayout={({ nativeEvent }) => onWidth(nativeEvent.layout.width)}
      // Touches belong to the track as a whole: a child as their target would shift the position.
      pointerEvents="box-only"
      hitSlop={HIT_SLOP}
      {...hitSlopProps(HIT_SLOP)}
      className={classes.trackWrapper()}
    >
      <View
        className={classes.trackRail()}
        style={{ height: trackHeight, left: -railOverhang, right: -railOverhang }}
      />
      {included && (
        <View
          testID="slider-fill"
          className={classes.trackFilled()}
          style={[{ height: trackHeight, left: Math.min(from, x), width: Math.abs(x - from) }, colors.fill]}
        />
      )}
      {showCenterMark && <View className={classes.centerMark()} />}
      <View
        testID="slider-thumb"
        className={classes.thumb()}
        // Unmeasured, every value lies at the left end.
        style={[{ left: x, opacity: width > 0 ? 1 : 0 }, colors.thumb, isDragging && colors.thumbActive]}
      >
        {colors.iconColor && <View className="size-2 rounded-full" style={{ backgroundColor: colors.iconColor }} />}
        {isDragging && (
          <View className={classes.tooltip()}>
            <Body size="xs-bold" className={classes.tooltipText()}>
              {text}
            </Body>
          </View>
        )}
      </View>
    </View>
  );
};
