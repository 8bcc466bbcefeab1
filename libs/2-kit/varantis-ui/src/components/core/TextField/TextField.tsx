/*
 * Joins frame, input and password toggle into one field. `useTextField` holds the value and the
 * error and gives the props for frame and input; this component adds the password behaviour and
 * the handle for the owner. Input and handle work on the same observable state.
 */
import { useImperativeHandle, useRef, useState } from 'react';
import { useValue } from '@varantis/state';
import { Field } from '../Field/Field';
import { Input } from '../Input/Input';
import type { InputHandle, InputProps } from '../Input/types';
import { PasswordToggle } from './PasswordToggle';
import type { TextFieldProps } from './types';
import { useTextField } from './useTextField';

/** A labelled one-line text input with its message below. */
export const TextField = (props: TextFieldProps) => {
  const { ref, type, value, disabled } = props;
  const { $state, clearValidation, validate, reset, fieldProps, inputProps } = useTextField(props);
  const [isShown, setIsShown] = useState(false);
  const input = useRef<InputHandle>(null);
  // Subscribes to the held value, so typing, `setValue` and `reset` all draw the input again.
  const heldValue = useValue($state.value);

  // There is no dependency list, so the handle is renewed with each render and `validate` uses the
  // current validator.
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
    clearValidation,
    validate,
    reset,
    getValue: () => $state.value.peek(),
    // Changes the held value alone: `onChange` is not called and a message on show stays.
    setValue: (text: string) => $state.value.set(text),
  }));

  // Order matters: the password defaults come first so that the caller's props can replace them,
  // while `type` and the toggle come last and can't be replaced.
  const passwordProps: InputProps =
    type === 'password'
      ? {
          // The entry stays a password to keyboard and password manager while its text is shown.
          ...{ autoComplete: 'current-password', autoCapitalize: 'none', autoCorrect: false, spellCheck: false },
          ...inputProps,
          type: isShown ? 'text' : 'password',
          trailingIconEnd: (
            <PasswordToggle
              isShown={isShown}
              disabled={disabled}
              onToggle={() => {
                setIsShown(!isShown);
                // The press may take focus from the input, so it is given back and typing can go
                // on.
                input.current?.focus();
              }}
            />
          ),
        }
      : inputProps;

  // Null counts as not given, so the held value shows; 0 and an empty string count as given.
  return (
    <Field {...fieldProps}>
      <Input {...passwordProps} ref={input} value={value === undefined || value === null ? heldValue : String(value)} />
    </Field>
  );
};
