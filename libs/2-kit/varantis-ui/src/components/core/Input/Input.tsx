/*
 * Decides by type what an input looks like. useInput turns the props into classes, colours and a
 * focus setter; the bare types then leave for BareControl, and the others get a frame with icons
 * and label around a TimeEntry, a FileImageInput or a TextEntry. The value stays with the owner:
 * it comes down as a prop and goes back through onChange.
 */
import { useState } from 'react';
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
import { useInputHandle } from './useInputHandle';

const buttonLabels = { button: 'Button', reset: 'Reset', submit: 'Submit' };

/**
 * Input asks this list before it builds a frame. A type that gets a case in BareControl must stand
 * here too, and a listed type without a case draws nothing.
 */
const bareTypes = ['hidden', 'checkbox', 'radio', 'color', 'image', 'range', ...Object.keys(buttonLabels)];

/** The types that stand alone, without the frame of a text box. */
const BareControl = ({ ref: ownersRef, ...props }: InputProps) => {
  // Called above the switch, so the hook runs whatever the type is.
  const ref = useInputHandle<View>(ownersRef);
  const { type, value, disabled, onChange, accessibilityLabel, testID, id } = props;
  switch (type) {
    case 'hidden':
      return <View ref={ref} className="hidden" />;
    case 'checkbox':
    case 'radio':
      return <CheckboxRadioInput {...{ ref, type, value, disabled, onChange, accessibilityLabel, testID, id }} />;
    case 'color':
      return <ColorInput ref={ref} value={value} />;
    case 'image':
      return <ImageInput ref={ref} disabled={disabled} onChange={onChange} />;
    case 'range':
      return (
        <RangeInput
          {...{ ref, value, disabled, onChange, accessibilityLabel }}
          min={props.min}
          max={props.max}
          step={props.step}
        />
      );
    case 'button':
    case 'reset':
    case 'submit':
      // The three types differ only in the label that replaces an empty value. A press goes to
      // onClick, not to onChange.
      return (
        <Button
          ref={ref}
          text={value || buttonLabels[type]}
          disabled={disabled}
          onPress={props.onClick}
          testID={testID}
        />
      );
    default:
      return null;
  }
};

/** The kit's input: a framed text box, or the small control that the type needs in its place. */
export const Input = (props: InputProps) => {
  const { setIsFocused, _props } = useInput(props);
  const { type, disabled, _classes } = _props;
  // Kept here and not in TimeEntry, because the picker is drawn outside the frame and needs it as
  // well.
  const [isPickerOpen, setIsPickerOpen] = useState(false);

  // Must stay below the hooks: a type that changes between renders would otherwise change their
  // number.
  if (bareTypes.includes(type)) return <BareControl {...props} />;

  // Takes out what must not reach the text box, even names that are not used again. What is left
  // in entry still holds type and disabled, but the values from useInput stand behind the spread
  // and win.
  const {
    ref,
    size,
    status,
    leadingIconStart,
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

  // Goes to the icons at all four places; other types pass no colour.
  const iconSlot = type === 'search-input' ? { color: 'fg-moderate' } : {};

  // TimeEntry gets no onChange, because it only opens and closes; the picker reports the time.
  const control = isTime ? (
    <TimeEntry
      ref={ref}
      size={_props.size}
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
    <FileImageInput ref={ref} value={entry.value} disabled={disabled} onChange={entry.onChange} />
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
        // onFocus was taken out of entry, so it has to be called by hand, or the owner would never
        // hear of the focus.
        setIsFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setIsFocused(false);
        onBlur?.(event);
      }}
    />
  );

  // The children stand in their order from left to right. The label lies over the top edge, takes
  // no room in the row and lets presses through.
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
      {resolveIconComponents(leadingIconStart, 'Icon', iconSlot)}
      {leadingIcon ? (
        <View className={_classes.leadingIcon}>{resolveIconComponents(leadingIcon, 'Icon', iconSlot)}</View>
      ) : null}
      {control}
      {trailingIcon ? (
        <View className={_classes.trailingIcon}>{resolveIconComponents(trailingIcon, 'Icon', iconSlot)}</View>
      ) : null}
      {resolveIconComponents(trailingIconEnd, 'Icon', iconSlot)}
    </View>
  );
  // Disabling hides the picker but leaves isPickerOpen as it is, so an open picker returns when
  // the field is enabled again.
  if (!isTime || !isPickerOpen || disabled) return frame;
  return (
    <View className="w-full">
      {frame}
      <TimePicker type={type} value={entry.value} onChange={entry.onChange} />
    </View>
  );
};
