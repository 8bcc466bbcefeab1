import type { Ref } from 'react';
import type { StyleProp, TextInputProps, ViewStyle } from 'react-native';

export interface CodeFieldHandle {
  focus: () => void;
  clear: () => void;
}

export interface CodeFieldProps extends Omit<
  TextInputProps,
  'ref' | 'value' | 'onChange' | 'onChangeText' | 'style' | 'maxLength' | 'editable' | 'children'
> {
  ref?: Ref<CodeFieldHandle>;
  /** Without it the field holds the code itself. */
  value?: string;
  length?: number;
  /** "boxes" draws a box for each digit, "line" a plain text box. */
  look?: 'boxes' | 'line';
  disabled?: boolean;
  /** A text is shown below the field and read out; `true` only colours the field. */
  error?: boolean | string | null;
  /** The code so far: digits 0 to 9 only. */
  onChange?: (code: string) => void;
  /** Called each time a change makes the code whole. */
  onComplete?: (code: string) => void;
  /** Class and style of the frame. */
  className?: string;
  style?: StyleProp<ViewStyle>;
}
