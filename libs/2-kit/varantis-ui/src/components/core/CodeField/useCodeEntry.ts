import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { TextInput, TextInputProps } from 'react-native';
import { readCode } from './readCode';
import type { CodeFieldProps } from './types';

type Entry = TextInput & Partial<Pick<HTMLInputElement, 'setSelectionRange'>>;

function putCaret(entry: Entry | null, position: number) {
  if (entry?.setSelectionRange) entry.setSelectionRange(position, position);
  else entry?.setSelection?.(position, position);
}

type Wanted = Pick<
  CodeFieldProps,
  'ref' | 'value' | 'disabled' | 'error' | 'autoFocus' | 'onChange' | 'onComplete' | 'onFocus' | 'onBlur'
> & { length: number };

/** Holds the code and the focus. The one text box takes typing, pasting and the system's autofill alike. */
export const useCodeEntry = (props: Wanted) => {
  const {
    ref,
    value,
    length,
    disabled = false,
    error,
    autoFocus = false,
    onChange,
    onComplete,
    onFocus,
    onBlur,
  } = props;
  const [held, setHeld] = useState('');
  const [isFocused, setIsFocused] = useState(false);
  const [selection, setSelection] = useState({ start: 0, end: 0 });
  const entry = useRef<Entry>(null);
  const code = value ?? held;

  // A phone takes the focus from a disabled text box, and the keyboard with it, while a code is checked.
  const wantsFocus = useRef(autoFocus && disabled);
  const wasDisabled = useRef(disabled);
  useEffect(() => {
    if (disabled === wasDisabled.current) return;
    wasDisabled.current = disabled;
    if (disabled) wantsFocus.current ||= isFocused;
    else if (wantsFocus.current) {
      wantsFocus.current = false;
      entry.current?.focus();
    }
  }, [disabled, isFocused]);

  const change = (next: string) => {
    setHeld(next);
    onChange?.(next);
  };

  useImperativeHandle(ref, () => ({
    focus: () => entry.current?.focus(),
    clear: () => change(''),
  }));

  const entryProps: TextInputProps = {
    value: code,
    editable: !disabled,
    autoFocus: autoFocus && !disabled,
    onChangeText: (text) => {
      const isRefused = Boolean(error) && code.length === length;
      const read = readCode(text, length, code);
      // After a refused code the next digit begins a new one; deleting still corrects the old one.
      const begun = isRefused && read === undefined ? readCode(text.slice(-1), length) : undefined;
      const next = read ?? begun;
      if (next === undefined || next === code) return;
      change(next);
      if (next.length === length) onComplete?.(next);
    },
    onSelectionChange: ({ nativeEvent }) => {
      const { start, end } = nativeEvent.selection;
      setSelection({ start, end });
      // The boxes show no place between two digits, so there must be none.
      if (start === end && start < code.length) putCaret(entry.current, code.length);
    },
    onFocus: (event) => {
      setIsFocused(true);
      onFocus?.(event);
    },
    onBlur: (event) => {
      setIsFocused(false);
      onBlur?.(event);
    },
  };
  return { code, entry, entryProps, isFocused, selection };
};
