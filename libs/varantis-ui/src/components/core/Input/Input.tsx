/*
 * Chooses a control by the input's type and draws it. Types with a small control of their own
 * leave early through renderBareControl; the others share one frame with icons and an inset label
 * around a time, file or text entry. The type, the disabled state, the classes and the colours
 * come from useInput, while the remaining props go from the caller to the entry. Whether the time
 * picker is open is kept here, because the entry inside the frame toggles it and the picker is
 * drawn below the frame.
 */
import { useState } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Body } from '../Typography/Typography';
import { Button } from '../Button/Button';
import { RangeInput } from '../Slider/RangeInput';
import { CheckboxRadioInput } from './CheckboxRadioInput';
import { ColorInput } from './ColorInput';
import { FileImageInput, ImageInput } from './FileImageInput';
import { InsetLabelGradient } from './InsetLabelGradient';
import { resolveIconComponents } from './resolveIconComponents';
import { TextEntry } from './TextEntry';
import { TimeEntry } from './TimeEntry';
import { TimePicker } from './TimePicker';
import type { InputProps } from './types';
import { useInput } from './useInput';

/**
 * Captions for buttons whose value is missing or empty.
 */
const buttonLabels = { button: 'Button', reset: 'Reset', submit: 'Submit' };

/** The types that stand alone, without the frame of a text box; nothing for the others. */
const renderBareControl = (props: InputProps): ReactNode => {
  const { type, value, disabled, onChange, accessibilityLabel, testID, id } = props;
  switch (type) {
    // Null is an answer of its own, "draw nothing", and must stay distinct from the undefined of
    // the default case.
    case 'hidden':
      return null;
    case 'checkbox':
    case 'radio':
      return <CheckboxRadioInput {...{ type, value, disabled, onChange, accessibilityLabel, testID, id }} />;
    case 'color':
      return <ColorInput value={value} />;
    case 'image':
      return <ImageInput disabled={disabled} onChange={onChange} />;
    case 'range':
      return (
        <RangeInput
          {...{ value, disabled, onChange, accessibilityLabel }}
          min={props.min}
          max={props.max}
          step={props.step}
        />
      );
    // For these types the value is the caption, and a press goes to onClick, not to onChange.
    case 'button':
    case 'reset':
    case 'submit':
      return <Button text={value || buttonLabels[type]} disabled={disabled} onPress={props.onClick} testID={testID} />;
    default:
      // Tells Input to go on and build the frame. With null here, each text box would vanish.
      return undefined;
  }
};

/** The kit's input: a framed text box, or the small control that the type needs in its place. */
export const Input = (props: InputProps) => {
  const { setIsFocused, _props } = useInput(props);
  const { type, disabled, _classes } = _props;
  // Both hooks stand before the early return below, so their order holds when the type changes
  // between renders.
  const [isPickerOpen, setIsPickerOpen] = useState(false);

  // The type and disabled state from useInput come after the spread, so they replace the caller's.
  const bare = renderBareControl({ ...props, type, disabled });
  // Compared with undefined and not tested for truth, since a hidden input gives null and has to
  // end here too.
  if (bare !== undefined) return bare;

  // Takes out what the frame and the handlers below deal with. Whatever isn't named here stays in
  // `entry` and is spread onto TextEntry, so a new prop meant for the frame has to be added to
  // this list.
  const {
    ref,
    size,
    status,
    leadingIcon,
    trailingIcon,
    trailingIconEnd,
    insetLabel,
    borderSize,
    bgColor,
    borderColor,
    textColor,
    placeholderColor,
    focusColor,
    entryClassName,
    min,
    max,
    step,
    onClick,
    className,
    style,
    onFocus,
    onBlur,
    ...entry
  } = props;
  const isTime = type === 'time' || type === 'datetime-local';

  const control = isTime ? (
    <TimeEntry
      ref={ref}
      value={entry.value}
      placeholder={entry.placeholder}
      disabled={disabled}
      id={entry.id}
      testID={entry.testID}
      accessibilityLabel={entry.accessibilityLabel}
      isOpen={isPickerOpen}
      onToggle={setIsPickerOpen}
    />
  ) : type === 'file' ? (
    <FileImageInput value={entry.value} disabled={disabled} onChange={entry.onChange} />
  ) : (
    <TextEntry
      {...entry}
      ref={ref}
      type={type}
      disabled={disabled}
      className={_classes.input}
      style={_props._textStyle}
      placeholderTextColor={_props._placeholderColor}
      onFocus={(event) => {
        // The caller's onFocus is called from here and not passed on, as it would otherwise
        // replace the handler that tracks the focus.
        setIsFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setIsFocused(false);
        onBlur?.(event);
      }}
    />
  );

  // The caller's style comes last and wins over the computed one where both set the same key. The
  // inset label ignores touches, so a press on it isn't caught there.
  const frame = (
    <View className={_classes.wrapper} style={[_props._frameStyle, style]}>
      {insetLabel ? (
        <View className={_classes.insetLabel} style={{ pointerEvents: 'none' }}>
          <InsetLabelGradient {..._props._labelColors} />
          <Body size="xs" color="fg-subtle">
            {insetLabel}
          </Body>
        </View>
      ) : null}
      {leadingIcon ? <View className={_classes.leadingIcon}>{resolveIconComponents(leadingIcon, 'Icon')}</View> : null}
      {control}
      {trailingIcon ? (
        <View className={_classes.trailingIcon}>{resolveIconComponents(trailingIcon, 'Icon')}</View>
      ) : null}
      {resolveIconComponents(trailingIconEnd, 'Icon')}
    </View>
  );
  // Disabling the input hides an open picker but doesn't reset the flag here.
  if (!isTime || !isPickerOpen || disabled) return frame;
  return (
    <View className="w-full">
      {frame}
      <TimePicker type={type} value={entry.value} onChange={entry.onChange} />
    </View>
  );
};
