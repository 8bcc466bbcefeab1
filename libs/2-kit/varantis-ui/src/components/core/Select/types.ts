import type { Ref } from 'react';
import type { InputHandle } from '../Input/types';

export interface SelectOption {
  label: string;
  /** Empty for nothing chosen. */
  value: string;
}

export interface SelectProps {
  ref?: Ref<InputHandle>;
  /** What is chosen: spoken, and the title of the list. */
  label: string;
  value: string;
  options: readonly SelectOption[];
  onSelect: (value: string) => void;
  /** Shown while nothing is chosen. */
  placeholder?: string;
  /** The player may go back to no choice. */
  allowEmpty?: boolean;
  hasError?: boolean;
  disabled?: boolean;
  /** The web's hint for autofill, such as "bday-year". */
  autoComplete?: string;
  onFocus?: () => void;
  onBlur?: () => void;
  id?: string;
  testID?: string;
  'aria-describedby'?: string;
}
