import { useEffect, useRef, type RefObject } from 'react';

const FOCUSABLE = 'a[href], button, input, select, textarea, iframe, [tabindex]';

// The dialogs in the order in which they opened: only the last one answers the keyboard.
const openDialogs: HTMLElement[] = [];

function focusableIn(root: HTMLElement): HTMLElement[] {
  return [...root.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    (element) =>
      element.tabIndex >= 0 &&
      !element.hasAttribute('disabled') &&
      element.getAttribute('aria-disabled') !== 'true' &&
      element.getClientRects().length > 0,
  );
}

function keepFocusInside(root: HTMLElement, event: KeyboardEvent) {
  const stops = focusableIn(root);
  const first = stops[0];
  const last = stops[stops.length - 1];
  const current = document.activeElement;
  if (!first || !last) {
    event.preventDefault();
    return;
  }
  const outside = !root.contains(current) || current?.getAttribute('role') === 'dialog';
  if (event.shiftKey ? outside || current === first : current === last || !root.contains(current)) {
    event.preventDefault();
    (event.shiftKey ? last : first).focus();
  }
}

/** Focus moves into the dialog, stays there, and returns to where it was; Escape asks to close. */
export function useDialogFocus(ref: RefObject<HTMLElement | null>, active: boolean, onEscape?: () => void) {
  const escape = useRef(onEscape);
  useEffect(() => {
    escape.current = onEscape;
  });

  useEffect(() => {
    const root = ref.current;
    if (!active || !root) return;
    const before = document.activeElement instanceof HTMLElement ? document.activeElement : null;
    openDialogs.push(root);
    if (!root.contains(before)) root.querySelector<HTMLElement>('[role="dialog"]')?.focus({ preventScroll: true });

    const onKeyDown = (event: KeyboardEvent) => {
      if (openDialogs[openDialogs.length - 1] !== root || event.defaultPrevented) return;
      if (event.key === 'Tab') keepFocusInside(root, event);
      if (event.key === 'Escape') {
        event.preventDefault();
        escape.current?.();
      }
    };
    document.addEventListener('keydown', onKeyDown);
    return () => {
      document.removeEventListener('keydown', onKeyDown);
      openDialogs.splice(openDialogs.indexOf(root), 1);
      const current = document.activeElement;
      // Whoever took the focus elsewhere in the meantime keeps it.
      const isFree = !current || current === document.body || root.contains(current);
      if (isFree && before?.isConnected) before.focus({ preventScroll: true });
    };
  }, [active, ref]);
}
