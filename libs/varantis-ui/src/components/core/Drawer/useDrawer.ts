/*
 * Holds the logic of a drawer: which stop it rests at, whether it is mounted, and what its owner
 * is told. Measured heights become snap points, a stop is chosen by name, and `useDrawerMotion`
 * moves the panel there. Moves from buttons, the drawer handle and the gesture pass through
 * `setSnapIndex`, while changes of the `open` prop come in through `followOwner`. With `open`
 * given, the owner decides whether the drawer shows; without it, the drawer keeps that state
 * itself.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useInsets } from '../Layer/useInsets';
import { useObservable } from '@varantis/state';
import { useSheetContent } from '../Gesture/useSheetContent';
import { useDismissal } from '../Layer/useDismissal';
import { calcSnapPoints, LEAST_HEADER } from './calcSnapPoints';
import type { DrawerProps } from './types';
import { useDrawerGesture } from './useDrawerGesture';
import { useDrawerInstance } from './useDrawerInstance';
import { useDrawerMotion } from './useDrawerMotion';

// A height that cannot be read puts the closed drawer below the window's edge.
const HIDDEN = 'hidden';

export interface DrawerHeights {
  frame: number;
  handle: number;
  header: number;
  footer: number;
  content: number;
}

export function useDrawer(props: DrawerProps) {
  const {
    open,
    onOpenChange,
    onStateChange,
    onClose,
    simple = false,
    preventDrag = false,
    preventFlick = false,
  } = props;
  const isControlled = open !== undefined;
  const window = useWindowDimensions();
  const insets = useInsets();
  const [heights, setHeights] = useState<DrawerHeights>({ frame: 0, handle: 0, header: 0, footer: 0, content: 0 });
  const [visible, setVisible] = useState(open ?? true);
  const [state, setState] = useState(open || props.initiallyOpen ? 'open' : 'closed');
  // Owners may move the drawer from inside a report, before this component is drawn again.
  const current = useRef(state);
  // The last `open` value that `followOwner` handled. The exit animation's callback reads it
  // later, when the value captured by its render may be out of date.
  const isOpen = useRef(open);
  // Set during render, so React draws again with the drawer mounted before any effect starts to
  // move it.
  if (open && !visible) setVisible(true);

  const windowHeight = heights.frame || window.height;
  const snapPoints = calcSnapPoints({
    windowHeight,
    handleHeight: heights.handle,
    headerHeight: heights.header,
    footerHeight: heights.footer,
    // A low header counts as higher than it is; the open drawer would end in as much empty space.
    contentHeight: Math.max(0, heights.content - Math.max(0, LEAST_HEADER - heights.header)),
    topPadding: insets.top,
    openValue: props.openValue,
    closedValue: props.closedValue ?? (isControlled ? HIDDEN : undefined),
    maxOpenHeight: props.maxOpenHeight,
    midPoints: props.midPoints,
    disableSheet: props.disableSheet,
  });
  // Indexes count from the lowest stop. A name that is no longer among the stops falls back to 0,
  // the lowest.
  const indexOf = (name: string) =>
    Math.max(
      0,
      snapPoints.findIndex((point) => point.name === name),
    );
  const store = useObservable({ snapIndex: indexOf(state) });
  const { motion, moveTo, leave, adopt, ...animatedStyles } = useDrawerMotion({
    snapPoints,
    windowHeight,
    topInset: insets.top,
    preventDrag,
    preventFlick,
  });

  // The ref is written first and the report comes last, so an owner that moves the drawer from
  // inside `onStateChange` already finds the new stop in place.
  const take = (name: string) => {
    current.current = name;
    setState(name);
    store.snapIndex.set(indexOf(name));
    moveTo(indexOf(name));
    onStateChange?.(name);
  };
  const reportClose = () => {
    onOpenChange?.(false);
    onClose?.();
  };
  const dismiss = useDismissal({ open: open === true, report: reportClose, onKept: () => take('open') });

  const setSnapIndex = (index: number) => {
    const name = snapPoints[index]?.name;
    if (name === undefined) return;
    if (isControlled && !open) {
      // A hidden drawer is its owner's to show.
      if (name !== 'closed') onOpenChange?.(true);
      return;
    }
    // Read before `take`, which overwrites it.
    const wasClosed = current.current === 'closed';
    take(name);
    // If the owner moved the drawer during the report, that inner call has done its own reporting
    // and this one stops. Otherwise only a change into or out of `closed` goes further: from
    // `open` to `half` just `onStateChange` is called.
    if (current.current !== name || wasClosed === (name === 'closed')) return;
    if (name !== 'closed') onOpenChange?.(true);
    else if (isControlled) dismiss();
    else reportClose();
  };
  const handleClose = () => {
    // Without this test a repeated close would report `closed` again.
    if (current.current !== 'closed') setSnapIndex(indexOf('closed'));
  };
  useDrawerInstance(props.ref, store, { snapPoints, setSnapIndex, handleClose, state, isSheet: state === 'sheet' });

  const followOwner = useEffectEvent((next: boolean | undefined) => {
    const before = isOpen.current;
    isOpen.current = next;
    if (next === undefined) onStateChange?.(current.current);
    else if (next) take('open');
    else if (before || visible) {
      // A close that began with a drag has already set and reported `closed`; then only the exit
      // animation is left to run.
      if (current.current !== 'closed') {
        current.current = 'closed';
        setState('closed');
        onStateChange?.('closed');
      }
      // If the owner opens the drawer again during the exit, `isOpen` is true by then and the
      // drawer stays mounted.
      leave(() => {
        if (!isOpen.current) setVisible(false);
      });
    }
  });
  useEffect(() => followOwner(open), [open]);

  // The list is new on every render, so its joined values serve as the effect's key: the drawer
  // moves again only when a stop has changed.
  const stops = snapPoints.map((point) => point.value).join();
  const followStops = useEffectEvent(() => {
    if (isOpen.current !== false) moveTo(indexOf(current.current));
  });
  useEffect(() => followStops(), [stops]);

  const content = useSheetContent();
  const gesture = useDrawerGesture({
    motion,
    content,
    enabled: !simple && !preventDrag && open !== false,
    activeOffsetY: props.activeOffsetY,
    onlyUpward: state === 'closed',
    // The gesture counts from the top: with three stops its index 0 becomes 2 here. `adopt` also
    // records the target, so the `moveTo` inside `take` does not start a second spring.
    notifySnapIndex: (ascIndex) => setSnapIndex(adopt(ascIndex)),
  });

  return {
    visible,
    state,
    isControlled,
    insets,
    content,
    gesture,
    ...animatedStyles,
    handleClose,
    /** The next stop up, and from the highest one back to the lowest. */
    cycle: () => setSnapIndex((indexOf(state) + 1) % snapPoints.length),
    // A step past either end finds no stop and does nothing.
    step: (direction: 1 | -1) => setSnapIndex(indexOf(state) + direction),
    // Returning the same object for a change under one unit spares a new render, so layout
    // rounding cannot keep the drawer measuring itself.
    measure: (part: keyof DrawerHeights, height: number) =>
      setHeights((before) => (Math.abs(before[part] - height) < 1 ? before : { ...before, [part]: height })),
  };
}
