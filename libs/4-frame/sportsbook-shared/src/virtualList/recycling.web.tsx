import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

interface RecycledCellProps {
  itemKey: string;
  /** Where an item is drawn as several cells: the higher ones lie over the others. */
  stackOrder?: number;
  children: ReactNode;
}

/** Gives up the focus when it is handed another item, or Enter would press a price that nobody chose. */
export function RecycledCell({ itemKey, stackOrder, children }: RecycledCellProps) {
  const cell = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const focused = document.activeElement;
    if (focused instanceof HTMLElement && cell.current?.contains(focused)) focused.blur();
  }, [itemKey]);
  return (
    <div ref={cell} data-list-item={itemKey} className="flex flex-col" style={{ zIndex: stackOrder }}>
      {children}
    </div>
  );
}

/** The list places its views by `top` and leaves them in the document in the order of their making. */
function sortCells(container: HTMLElement, mayReinsert: boolean): void {
  const parent = container.querySelector('[data-list-item]')?.parentElement?.parentElement;
  // Unlike `moveBefore`, inserting anew resets the scroll position of whatever is inside.
  const move: ((node: Node, before: Node | null) => unknown) | undefined =
    parent?.moveBefore ?? (mayReinsert ? parent?.insertBefore : undefined);
  if (!parent || !move) return;
  const cells = [...parent.children] as HTMLElement[];
  const sorted = [...cells].sort((a, b) => parseFloat(a.style.top) - parseFloat(b.style.top));
  if (sorted.every((cell, index) => cell === cells[index])) return;
  const focused = sorted.find((cell) => cell.contains(document.activeElement));
  let next: HTMLElement | null = null;
  for (const cell of sorted.reverse()) {
    if (cell !== focused && cell.nextSibling !== next) move.call(parent, cell, next);
    next = cell;
  }
}

/** Longer than a swipe takes from one new item to the next. */
const REST_MS = 500;

/** Keeps the order in which the keyboard and screen readers meet the items the same as the visible one. */
export function useVisualOrder() {
  const container = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const sort = (mayReinsert: boolean) => {
    if (container.current) sortCells(container.current as unknown as HTMLElement, mayReinsert);
  };
  useEffect(() => {
    const onKeyDown = ({ key }: KeyboardEvent) => key === 'Tab' && sort(true);
    document.addEventListener('keydown', onKeyDown, true);
    return () => {
      document.removeEventListener('keydown', onKeyDown, true);
      clearTimeout(timer.current);
    };
  }, []);
  const onCommit = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => sort(false), REST_MS);
  };
  return { container, onCommit };
}
