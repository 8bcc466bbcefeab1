/*
 * Wraps the browser's select element in the look of the other inputs. The owner holds the value
 * and learns of a change through onSelect; only the focus is kept here, for the styling. The
 * element's own arrow is hidden by appearance-none, and an icon that lets clicks through to the
 * select is laid over it.
 */
import { useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { Icon } from '../Icon/Icon';
import { InputStyles } from '../Input/InputStyles';
import type { SelectProps } from './types';

/** One choice from a list. The browser's own list knows the keyboard, autofill and every screen reader. */
export function Select(props: SelectProps) {
  // The placeholder is an option with an empty value. Unless allowEmpty is set it is disabled: it
  // can still stand in the field while value is empty, but can't be picked again. When it can be,
  // onSelect receives an empty string.
  const { label, value, options, placeholder = label, allowEmpty = false, hasError, disabled = false } = props;
  const [isFocused, setIsFocused] = useState(false);
  const control = useRef<HTMLSelectElement>(null);
  // Gives the owner focus and blur alone, not the element. Both look the element up when called,
  // so they do nothing while it isn't mounted.
  useImperativeHandle(props.ref, () => ({
    focus: () => control.current?.focus(),
    blur: () => control.current?.blur(),
  }));
  // There is no open state to add here, as the select element keeps the focus while its list is
  // open.
  const classes = InputStyles({ size: 'lg', isFocused, disabled, status: hasError ? 'negative' : undefined });

  return (
    <View className={cx(classes.wrapper(), 'px-0')}>
      <select
        ref={control}
        id={props.id}
        data-testid={props.testID}
        aria-label={label}
        aria-invalid={hasError || undefined}
        aria-describedby={props['aria-describedby']}
        autoComplete={props.autoComplete}
        className={cx(
          'body-lg h-full w-full min-w-0 cursor-pointer appearance-none rounded-md border-0 bg-transparent pr-7 pl-2 outline-none',
          value ? 'text-fg-default' : 'text-fg-moderate',
        )}
        disabled={disabled}
        value={value}
        onChange={(event) => props.onSelect(event.target.value)}
        onFocus={() => {
          setIsFocused(true);
          props.onFocus?.();
        }}
        onBlur={() => {
          setIsFocused(false);
          props.onBlur?.();
        }}
      >
        <option value="" disabled={!allowEmpty} className="bg-bg-default text-fg-moderate">
          {placeholder}
        </option>
        {options.map((option) => (
          <option key={option.value} value={option.value} className="bg-bg-default text-fg-default">
            {option.label}
          </option>
        ))}
      </select>
      <View className="absolute right-2" style={{ pointerEvents: 'none' }}>
        <Icon name="icon_ui_chevron_down" size={16} color="fg-moderate" decorative />
      </View>
    </View>
  );
}
