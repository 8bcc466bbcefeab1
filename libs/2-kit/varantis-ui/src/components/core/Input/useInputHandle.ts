import { useImperativeHandle, useRef, type Ref } from 'react';
import type { InputHandle } from './types';

/** Gives the owner's ref `focus` and `blur` of whichever view takes the returned one. */
export function useInputHandle<Control extends InputHandle>(ref: Ref<InputHandle> | undefined) {
  const control = useRef<Control>(null);
  useImperativeHandle(ref, () => ({
    focus: () => control.current?.focus(),
    blur: () => control.current?.blur(),
  }));
  return control;
}
