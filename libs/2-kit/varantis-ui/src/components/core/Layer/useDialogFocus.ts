import { focusHolder, openDialog } from '@varantis/platform';
import { useEffect, useEffectEvent, useInsertionEffect, useRef, type RefObject } from 'react';

interface DialogFocusOptions {
  active?: boolean;
  /** Of several open dialogs, the one that is drawn on top has the keyboard. */
  zIndex?: number;
  onEscape?: () => void;
}

/**
 * Browser only. Focus moves into the dialog, stays there also when its content changes, and returns to
 * its opener; Escape asks to close. `ref` holds the element with the role "dialog", or one around it.
 */
export function useDialogFocus(ref: RefObject<HTMLElement | null>, options: DialogFocusOptions): void {
  const { active = true, zIndex = 0 } = options;
  const onEscape = useEffectEvent(() => options.onEscape?.());

  // The only effect that runs before a field with `autoFocus` takes the focus from the opener, which may have lost it
  // already: a button is often switched off while its dialog loads.
  const opener = useRef<Element | null>(null);
  useInsertionEffect(() => {
    if (active) opener.current = focusHolder();
  }, [active]);

  useEffect(() => {
    const root = ref.current;
    return active && root ? openDialog({ root, zIndex, onEscape: () => onEscape() }, opener.current) : undefined;
  }, [active, zIndex, ref]);
}
