import type { Ref } from 'react';
import type { FieldProps } from '../Field/Field';
import type { InputHandle, InputProps } from '../Input/types';

/** What the owner of a text field can do with it. */
export interface TextFieldHandle extends InputHandle {
  clearValidation: () => void;
  /** True when the value is valid. */
  validate: () => boolean;
  reset: () => void;
  getValue: () => string;
  setValue: (value: string) => void;
}

export interface TextFieldProps extends Omit<InputProps, 'ref' | 'value' | 'entryClassName'> {
  ref?: Ref<TextFieldHandle>;
  label?: FieldProps['label'];
  labelTextSize?: FieldProps['labelTextSize'];
  description?: FieldProps['description'];
  statusMessage?: FieldProps['statusMessage'];
  /** When given it is shown, whatever was typed. */
  value?: string | number | null;
  defaultValue?: string;
  /** Milliseconds without typing before a change is reported; 0 reports at once. */
  debounceOnChangeValue?: number;
  /** Gives the message for a value that will not do, or nothing. */
  validator?: (value: string) => string | undefined;
  inputClassName?: string;
}
