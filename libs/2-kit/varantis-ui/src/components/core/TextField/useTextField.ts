/*
 * The state and wiring behind a text field. Typing goes into an observable value, clears the error
 * and is reported to the owner, at once or after a delay. Leaving the field sends what still waits
 * and then validates. The value, the error and the ids that tie label, hint and message to the
 * input are turned into one set of props for the frame and one for the input.
 */
import { useEffect, useId } from 'react';
import { useObservable, useValue } from '@varantis/state';
import type { TextInputProps } from 'react-native';
import type { FieldProps } from '../Field/Field';
import type { InputProps } from '../Input/types';
import type { TextFieldProps } from './types';
import { useDebouncedReport } from './useDebouncedReport';

/**
 * The frame gets only three sizes, so `xs` and `sm` inputs use its `md`.
 */
const frameSizes = { xs: 'md', sm: 'md', md: 'md', lg: 'lg', xl: 'xl' } as const;

/**
 * Keeps "not given" apart from an empty text: null gives undefined, 0 gives "0".
 */
const asText = (value: string | number | null | undefined) =>
  value === undefined || value === null ? undefined : String(value);

/** Holds the value and what is wrong with it, and sorts the props into those of frame and input. */
export const useTextField = (props: TextFieldProps) => {
  const {
    ref,
    label,
    labelTextSize,
    description,
    status,
    statusMessage,
    value,
    defaultValue = '',
    onChange,
    debounceOnChangeValue = 0,
    validator,
    className,
    inputClassName,
    size = 'lg',
    id,
    onBlur,
    onSubmitEditing,
    ...rest
  } = props;
  const given = asText(value);
  // An empty `error` means that nothing is wrong. An owner's value wins over `defaultValue` as the
  // starting text.
  const $state = useObservable({ value: given ?? defaultValue, error: '' });
  const error = useValue($state.error);
  const report = useDebouncedReport(onChange, debounceOnChangeValue);

  // The owner may correct what was typed (a phone number's dashes): the handle must read the same.
  useEffect(() => {
    // An owner who passes no value must not wipe what was typed, so undefined is skipped.
    if (given !== undefined) $state.value.set(given);
  }, [given, $state]);

  const clearValidation = () => $state.error.set('');
  // Without a validator the message is empty and the value counts as valid. `peek` reads the
  // current text without subscribing to it.
  const validate = () => {
    const message = validator?.($state.value.peek()) ?? '';
    $state.error.set(message);
    return message === '';
  };
  // The waiting report goes first, or the old text would reach the owner after the reset.
  // `onChange` is not called for the reset itself.
  const reset = () => {
    report.cancel();
    $state.value.set(defaultValue);
    clearValidation();
  };

  const autoId = useId();
  const inputId = id ?? `field-${autoId}`;
  // The owner's status and message win over the field's own error, even while `validate` returns
  // false.
  const shownStatus = status ?? (error ? 'negative' : undefined);
  const shownMessage = statusMessage ?? (error || undefined);
  const ids = { labelId: `${inputId}-label`, descriptionId: `${inputId}-hint`, statusMessageId: `${inputId}-status` };
  // Names only the parts that are shown: with id "mail" and both present it is "mail-hint
  // mail-status". With neither it is empty and the attribute is left out below.
  const describedBy = [description && ids.descriptionId, shownMessage && ids.statusMessageId].filter(Boolean).join(' ');

  const fieldProps: FieldProps = {
    ...ids,
    inputId,
    label,
    labelTextSize,
    description,
    status: shownStatus,
    statusMessage: shownMessage,
    size: frameSizes[size],
    hasInsetLabel: Boolean(rest.insetLabel),
    className,
  };
  // `rest` comes first so that the ids, status and handlers set here can't be overwritten by it.
  const inputProps: InputProps = {
    ...rest,
    id: inputId,
    nativeID: inputId,
    size,
    status: shownStatus,
    entryClassName: inputClassName,
    accessibilityLabel: rest.accessibilityLabel ?? (typeof label === 'string' ? label : undefined),
    'aria-describedby': describedBy || undefined,
    'aria-invalid': shownStatus === 'negative' || undefined,
    // The value is stored before the report, so an owner who reads the handle inside `onChange`
    // gets the new text.
    onChange: (text) => {
      $state.value.set(text);
      clearValidation();
      report.send(text);
    },
    onBlur: ((event) => {
      report.flush();
      // An empty field is not validated on leaving, so passing through it raises no error;
      // `validate` on the handle does check it.
      if (validator && $state.value.peek() !== '') validate();
      onBlur?.(event);
    }) as TextInputProps['onBlur'],
    onSubmitEditing: ((event) => {
      // The owner has the last text before being told of the submit, even within the delay.
      report.flush();
      onSubmitEditing?.(event);
    }) as TextInputProps['onSubmitEditing'],
  };
  return { $state, clearValidation, validate, reset, fieldProps, inputProps };
};
