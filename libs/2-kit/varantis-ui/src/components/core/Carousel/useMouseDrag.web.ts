/*
 * Lets the mouse drag a horizontally scrolling element at or below the referenced root. A press
 * with the main button stores the scroller, the pointer's x and the scroll offset in hold, and the
 * move, release and click handlers work from that one record. Moves and releases are heard on the
 * window, so a drag goes on when the mouse leaves the root.
 */
import { useEffect, type RefObject } from 'react';
import type { View } from 'react-native';

// Less than this is a click with an unsteady hand.
const DRAG_START = 5;

const isStrip = (element: HTMLElement) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);

/**
 * Climbs from the pressed element up to root itself, so the innermost strip that overflows wins;
 * null means no drag begins.
 */
function findStrip(from: EventTarget | null, root: HTMLElement): HTMLElement | null {
  for (
    let element = from as HTMLElement | null;
    element && element !== root.parentElement;
    element = element.parentElement
  ) {
    if (isStrip(element)) return element;
  }
  return null;
}

/** Browsers scroll a strip by wheel and finger, but not by dragging it with the mouse. */
export function useMouseDrag(strip: RefObject<View | null>, enabled: boolean) {
  useEffect(() => {
    const root = strip.current as unknown as HTMLElement | null;
    if (!enabled || !root) return;
    let hold: { scroller: HTMLElement; x: number; left: number; moved: boolean } | null = null;

    const down = (event: PointerEvent) => {
      const scroller = event.pointerType === 'mouse' && event.button === 0 ? findStrip(event.target, root) : null;
      if (scroller) hold = { scroller, x: event.clientX, left: scroller.scrollLeft, moved: false };
    };
    const move = (event: PointerEvent) => {
      if (!hold) return;
      const distance = event.clientX - hold.x;
      if (!hold.moved && Math.abs(distance) < DRAG_START) return;
      hold.moved = true;
      // Counted from the press, not from the last move: pressed at x 200 with offset 50, a move to
      // 170 gives distance -30 and offset 80.
      hold.scroller.scrollLeft = hold.left - distance;
    };
    const up = () => {
      if (!hold?.moved) hold = null;
      // The click that ends a drag still follows; it must not press the slide under the mouse.
      setTimeout(() => {
        hold = null;
      }, 0);
    };
    const click = (event: MouseEvent) => {
      if (!hold?.moved) return;
      event.preventDefault();
      event.stopPropagation();
    };
    // The browser's own dragging of an image or link would cut off the pointer moves.
    const dragStart = (event: Event) => event.preventDefault();

    root.addEventListener('pointerdown', down);
    // Capture runs before the handlers of the slides inside root, so a stopped click never reaches
    // them.
    root.addEventListener('click', click, true);
    root.addEventListener('dragstart', dragStart);
    window.addEventListener('pointermove', move);
    window.addEventListener('pointerup', up);
    return () => {
      root.removeEventListener('pointerdown', down);
      root.removeEventListener('click', click, true);
      root.removeEventListener('dragstart', dragStart);
      window.removeEventListener('pointermove', move);
      window.removeEventListener('pointerup', up);
    };
  }, [strip, enabled]);
}
