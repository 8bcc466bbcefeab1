import { rememberPlace } from '@varantis/platform';
import { useEffect, useEffectEvent, useInsertionEffect, useRef, type RefObject } from 'react';

const FOCUSABLE = 'a[href], button, input, select, textarea, iframe, [tabindex]';

interface OpenDialog {
  root: HTMLElement;
  zIndex: number;
}

// From the lowest to the one on top; of two with the same z-index the later one is higher.
const openDialogs: OpenDialog[] = [];

const isReachable = (element: Element) => element.getClientRects().length > 0 && !element.closest('[inert]');

/** The one dialog that answers the keyboard. A frame may lie in a page that another page covers. */
const topDialog = () => openDialogs.findLast(({ root }) => isReachable(root))?.root;

function focusTopDialog() {
  const root = topDialog();
  const current = document.activeElement;
  if (!root || (current && root.contains(current) && isReachable(current))) return;
  const panel = root.matches('[role="dialog"]') ? root : root.querySelector<HTMLElement>('[role="dialog"]');
  panel?.focus({ preventScroll: true });
}

function keepTabInside(root: HTMLElement, event: KeyboardEvent) {
  const stops = [...root.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    (element) => element.tabIndex >= 0 && !element.hasAttribute('disabled') && isReachable(element),
  );
  const current = document.activeElement;
  const ahead = event.shiftKey ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING;
  if (current && root.contains(current) && stops.some((stop) => current.compareDocumentPosition(stop) & ahead)) return;
  event.preventDefault();
  stops.at(event.shiftKey ? -1 : 0)?.focus();
}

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
  const escape = useEffectEvent(() => options.onEscape?.());

  // The only effect that runs before a field with `autoFocus` takes the focus from the opener.
  const focusedAtOpening = useRef<Element | null>(null);
  useInsertionEffect(() => {
    if (active) focusedAtOpening.current = document.activeElement;
  }, [active]);

  useEffect(() => {
    const root = ref.current;
    if (!active || !root) return;
    const giveBack = rememberPlace(
      root.contains(document.activeElement) ? focusedAtOpening.current : document.activeElement,
    );
    const dialog = { root, zIndex };
    openDialogs.splice(openDialogs.findLastIndex((other) => other.zIndex <= zIndex) + 1, 0, dialog);
    focusTopDialog();

    // A browser says nothing when the focused control leaves the page; the focus just falls to the body. Looked at
    // once a frame: it needs the layout, which a dialog full of moving prices would else do again for each of them.
    let frame = 0;
    const changes = new MutationObserver(() => {
      frame ||= requestAnimationFrame(() => {
        frame = 0;
        focusTopDialog();
      });
    });
    changes.observe(root, { subtree: true, childList: true, attributeFilter: ['aria-hidden'] });

    const onKeyDown = (event: KeyboardEvent) => {
      // Text boxes stop their keys from bubbling. Any other control may claim a key first.
      const isTyping = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement;
      if (event.eventPhase === Event.CAPTURING_PHASE && !isTyping) return;
      if (event.defaultPrevented || event.isComposing || topDialog() !== root) return;
      if (event.key === 'Tab') keepTabInside(root, event);
      if (event.key === 'Escape') {
        event.preventDefault();
        escape();
      }
    };
    document.addEventListener('keydown', onKeyDown, true);
    document.addEventListener('keydown', onKeyDown);

    return () => {
      document.removeEventListener('keydown', onKeyDown, true);
      document.removeEventListener('keydown', onKeyDown);
      changes.disconnect();
      cancelAnimationFrame(frame);
      openDialogs.splice(openDialogs.indexOf(dialog), 1);
      giveBack(root);
      focusTopDialog();
    };
  }, [active, zIndex, ref]);
}
