import type { ReactNode, Ref } from 'react';
import type { TextInputProps } from 'react-native';
import type { IconValue } from './resolveIconComponents';
import type { InputType } from './inputTypes';

/** What the owner of an input can do with it. */
export interface InputHandle {
  focus: () => void;
  blur: () => void;
}

export interface InputProps extends Omit<
  TextInputProps,
  'onChange' | 'onChangeText' | 'value' | 'ref' | 'children' | 'readOnly' | 'keyboardType'
> {
  ref?: Ref<InputHandle>;
  type?: InputType;
  /** The web's short names are taken as well. */
  keyboardType?: TextInputProps['keyboardType'] | 'tel' | 'email';
  value?: string;
  onChange?: (value: string) => void;
  size?: 'xs' | 'sm' | 'md' | 'lg' | 'xl';
  status?: 'positive' | 'negative' | 'pending';
  disabled?: boolean;
  /** How many letters and digits fit in. A key is refused that would push others out; what is pasted, the owner cuts. */
  mostSigns?: number;
  leadingIcon?: IconValue;
  trailingIcon?: IconValue;
  /** A view at the very start, which keeps its own size. */
  leadingIconStart?: IconValue;
  /** A view at the very end, which keeps its own size. */
  trailingIconEnd?: IconValue;
  /** A label that lies across the top edge of the frame. */
  insetLabel?: ReactNode;
  /** Width of the frame's line in points. */
  borderSize?: string | number;
  bgColor?: string;
  borderColor?: string;
  textColor?: string;
  placeholderColor?: string;
  focusColor?: string;
  /** Classes of the text entry; `className` is the frame's. */
  entryClassName?: string;
  /** Range of a "range" input. */
  min?: string;
  max?: string;
  step?: string;
  onClick?: () => void;
  'aria-describedby'?: string;
  'aria-invalid'?: boolean;
}
