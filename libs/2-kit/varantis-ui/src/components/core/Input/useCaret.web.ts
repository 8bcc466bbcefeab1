import { useEffect, useRef, type RefObject } from 'react';
import type { TextInput, TextInputChangeEvent } from 'react-native';
import { caretIn } from './caret';

/**
 * A text box that shows another text than was typed loses its caret: this puts it back. The browser then can't undo
 * either, since it would put together pieces of both texts: what was shown before comes back instead.
 */
export function useCaret(
  entry: RefObject<TextInput | null>,
  value: string | undefined,
  change: (text: string) => void,
) {
  const shownBefore = useRef<string[]>([]);
  const isRewritten = useRef(false);
  const selection = useRef<[number | null, number | null]>(undefined);
  const undo = useRef<() => void>(undefined);
  useEffect(() => {
    undo.current = () => {
      const text = shownBefore.current.pop();
      if (text !== undefined) change(text);
    };
  });
  useEffect(() => {
    const field = entry.current as unknown as HTMLInputElement;
    const handle = (event: InputEvent) => {
      selection.current = [field.selectionStart, field.selectionEnd];
      if (!isRewritten.current || !event.inputType.startsWith('history')) return;
      event.preventDefault();
      if (event.inputType === 'historyUndo') undo.current?.();
    };
    field.addEventListener('beforeinput', handle);
    return () => field.removeEventListener('beforeinput', handle);
  }, [entry]);

  return (event: TextInputChangeEvent) => {
    if (value === undefined) return;
    const field = event.target as unknown as HTMLInputElement;
    const { value: typed, selectionEnd: caret } = field;
    const { inputType = '' } = event.nativeEvent as { inputType?: string };
    // React has written the owner's text by then, and nothing was drawn yet.
    queueMicrotask(() => {
      const isRefused = field.value === value;
      if (!isRefused) shownBefore.current.push(value);
      if (field.value === typed) return;
      isRewritten.current = true;
      if (caret === null || field.ownerDocument.activeElement !== field) return;
      if (isRefused && inputType.startsWith('insert') && selection.current) {
        field.setSelectionRange(...selection.current);
        return;
      }
      // The comma that Delete took came back: the key has to get past it.
      const hasToPass = isRefused && inputType === 'deleteContentForward';
      const position = hasToPass ? caret + 1 : caretIn(field.value, typed, caret, value);
      field.setSelectionRange(position, position);
    });
  };
}
