import { useEffect, useRef, type RefObject } from 'react';
import type { View } from 'react-native';

const STOPS = 'a[href], button, input, select, textarea, iframe, [tabindex]';

const stopsIn = (root: HTMLElement) =>
  [...root.querySelectorAll<HTMLElement>(STOPS)].filter(
    (element) => element.tabIndex >= 0 && !element.hasAttribute('disabled') && element.getClientRects().length > 0,
  );

/**
 * Browser only. The page below stays in the document: focus moves into the frame, keeps to it and
 * returns at the end; Escape closes. Listens on the frame itself, so that a sheet opened from inside,
 * which stands elsewhere in the document, answers its own keys.
 */
export function useFrameFocus(frame: RefObject<View | null>, onClose?: () => void): void {
  const close = useRef(onClose);
  useEffect(() => {
    close.current = onClose;
  });

  useEffect(() => {
    const root = frame.current as unknown as HTMLElement | null;
    if (!root) return;
    const before = document.activeElement instanceof HTMLElement ? document.activeElement : null;
    if (!root.contains(before)) root.focus({ preventScroll: true });

    const onKeyDown = (event: KeyboardEvent) => {
      if (event.defaultPrevented) return;
      if (event.key === 'Escape') {
        event.preventDefault();
        close.current?.();
      }
      if (event.key !== 'Tab') return;
      const stops = stopsIn(root);
      const edge = event.shiftKey ? stops[0] : stops.at(-1);
      const other = event.shiftKey ? stops.at(-1) : stops[0];
      const isOutermost = document.activeElement === edge || (event.shiftKey && document.activeElement === root);
      if (!other || isOutermost) {
        event.preventDefault();
        other?.focus();
      }
    };
    root.addEventListener('keydown', onKeyDown);
    return () => {
      root.removeEventListener('keydown', onKeyDown);
      if (before?.isConnected) before.focus({ preventScroll: true });
    };
  }, [frame]);
}
