/*
 * Maps an input type to the TextInput props that steer keyboard, autofill and hidden text.
 * TextEntry spreads them before the owner's props, so they are only defaults. It joins
 * autoComplete and placeholder with ?? as well, so an undefined from the owner does not wipe them
 * out.
 */
import type { TextInputProps } from 'react-native';
import type { InputType } from './inputTypes';

type Hints = Pick<
  TextInputProps,
  | 'inputMode'
  | 'enterKeyHint'
  | 'autoComplete'
  | 'autoCapitalize'
  | 'autoCorrect'
  | 'spellCheck'
  | 'secureTextEntry'
  | 'placeholder'
>;

// Names, addresses and secrets must not be "corrected" by the keyboard.
const exact = { autoCapitalize: 'none', autoCorrect: false, spellCheck: false } as const;

/**
 * A type without an entry, such as text, gets an empty object. Dates, months and weeks are typed
 * as plain text, so the placeholder has to show their form.
 */
const hints: Partial<Record<InputType, Hints>> = {
  email: { ...exact, inputMode: 'email', autoComplete: 'email' },
  password: { ...exact, secureTextEntry: true, autoComplete: 'current-password' },
  tel: { ...exact, inputMode: 'tel', autoComplete: 'tel' },
  url: { ...exact, inputMode: 'url', autoComplete: 'url' },
  number: { ...exact, inputMode: 'decimal' },
  'currency-input': { ...exact, inputMode: 'decimal', autoComplete: 'off' },
  search: { autoCorrect: false, spellCheck: false, inputMode: 'search', enterKeyHint: 'search', autoComplete: 'off' },
  'search-input': {
    autoCorrect: false,
    spellCheck: false,
    inputMode: 'search',
    enterKeyHint: 'search',
    autoComplete: 'off',
  },
  date: { ...exact, placeholder: 'YYYY-MM-DD' },
  month: { ...exact, placeholder: 'YYYY-MM' },
  week: { ...exact, placeholder: 'YYYY-Www' },
};

/** What the keyboard and the password manager should know about an entry of this type. */
export const entryHints = (type: InputType): Hints => hints[type] ?? {};
