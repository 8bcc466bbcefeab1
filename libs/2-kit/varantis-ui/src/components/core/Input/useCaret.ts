import { useLayoutEffect, useState, type RefObject } from 'react';
import type { TextInput, TextInputChangeEvent } from 'react-native';
import { caretIn } from './caret';

/** A text box that shows another text than was typed loses its caret: this puts it back. */
export function useCaret(
  entry: RefObject<TextInput | null>,
  value: string | undefined,
  _change: (text: string) => void,
) {
  const [last, setLast] = useState<{ text: string; caret: number; before: string }>();
  // The text box has been told its text by then.
  useLayoutEffect(() => {
    if (!last || value === undefined || value === last.text) return;
    const position = caretIn(value, last.text, last.caret, last.before);
    entry.current?.setSelection(position, position);
  }, [entry, last, value]);

  return ({ nativeEvent }: TextInputChangeEvent) => {
    if (value === undefined) return;
    // The type leaves out what both platforms send.
    const { text, selection } = nativeEvent as typeof nativeEvent & { selection?: { end: number } };
    setLast({ text, caret: selection?.end ?? text.length, before: value });
  };
}
