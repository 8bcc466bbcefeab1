import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useInsets, useWindowInsets } from '../Layer/useInsets';
import { useObservable } from '@varantis/state';
import { useSheetContent } from '../Gesture/useSheetContent';
import { ANSWER_TIME } from '../Layer/useDismissal';
import { useIsDesktopPage } from '../Layer/useIsDesktopPage';
import { calcSnapPoints, LEAST_HEADER } from './calcSnapPoints';
import type { DrawerProps } from './types';
import { useDrawerGesture } from './useDrawerGesture';
import { useDrawerInstance } from './useDrawerInstance';
import { useDrawerMotion } from './useDrawerMotion';

// A height that cannot be read puts the closed drawer below the window's edge.
const HIDDEN = 'hidden';

interface DrawerHeights {
  frame: number;
  handle: number;
  header: number;
  footer: number;
  content: number;
}

export function useDrawer(props: DrawerProps) {
  const { open, onOpenChange, onStateChange, onClose, simple = false, preventFlick = false } = props;
  const isControlled = open !== undefined;
  const floats = useIsDesktopPage() && isControlled;
  const preventDrag = props.preventDrag ?? floats;
  const window = useWindowDimensions();
  const pageInsets = useInsets();
  const windowInsets = useWindowInsets();
  // One that is always there stands inside its page.
  const insets = isControlled ? windowInsets : pageInsets;
  const [heights, setHeights] = useState<DrawerHeights>({ frame: 0, handle: 0, header: 0, footer: 0, content: 0 });
  const [state, setState] = useState(open || props.initiallyOpen ? 'open' : 'closed');
  // A controlled drawer shows nothing once it has left.
  const [isGone, setIsGone] = useState(open === false);
  // Owners may move the drawer from inside a report, before this component is drawn again.
  const current = useRef(state);
  const [moves, countMove] = useReducer((count: number) => count + 1, 0);
  const owesReport = useRef(false);
  const isDismissed = useRef(false);
  const comeBack = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(comeBack.current), []);

  const windowHeight = heights.frame || window.height;
  const topLine = props.topBorder === false ? 0 : 1;
  const stopsFor = (contentHeight: number) =>
    calcSnapPoints({
      windowHeight,
      handleHeight: heights.handle,
      headerHeight: heights.header,
      footerHeight: heights.footer,
      // A low header counts as higher than it is; the open drawer would end in as much empty space.
      contentHeight: Math.max(0, contentHeight - Math.max(0, LEAST_HEADER - heights.header)),
      topPadding: insets.top,
      openValue: props.openValue,
      closedValue: props.closedValue ?? (isControlled ? HIDDEN : undefined),
      maxOpenHeight: props.maxOpenHeight,
      midPoints: props.midPoints,
      disableSheet: props.disableSheet,
    });
  const snapPoints = stopsFor(heights.content + topLine);
  const highestOpen = stopsFor(Infinity).find((point) => point.name === 'open')?.value ?? 0;
  const indexOf = (name: string) =>
    Math.max(
      0,
      snapPoints.findIndex((point) => point.name === name),
    );
  const store = useObservable({ snapIndex: indexOf(state) });

  const take = (name: string) => {
    clearTimeout(comeBack.current);
    isDismissed.current = false;
    owesReport.current = true;
    current.current = name;
    setState(name);
    store.snapIndex.set(indexOf(name));
    if (name !== 'closed') setIsGone(false);
    countMove();
  };

  const { motion, moveTo, leave, adopt, notifySettled, ...animatedStyles } = useDrawerMotion({
    snapPoints,
    windowHeight,
    topInset: insets.top,
    preventDrag,
    preventFlick,
    floats,
    onSettled: (value) => {
      const name = current.current;
      const hasLeft = name === 'closed' && value >= windowHeight;
      // The end of one move may arrive after the drawer was sent elsewhere.
      if (!hasLeft && value !== snapPoints[indexOf(name)]?.value) return;
      const isReported = !owesReport.current;
      owesReport.current = false;
      if (isControlled && name === 'closed') {
        if (!open || !isDismissed.current) setIsGone(true);
        else if (!isReported) comeBack.current = setTimeout(() => take('open'), ANSWER_TIME);
      }
      if (!isReported) onStateChange?.(name);
    },
  });

  const setSnapIndex = (index: number) => {
    const name = snapPoints[index]?.name;
    if (name === undefined) return;
    // A hidden drawer is its owner's to show.
    if (open === false) {
      if (name !== 'closed') onOpenChange?.(true);
    } else if (name !== current.current) take(name);
  };
  const takeForPlayer = (index: number) => {
    const name = snapPoints[index]?.name;
    if (name === undefined || open === false) return;
    if (name === current.current) return countMove();
    const wasClosed = current.current === 'closed';
    take(name);
    if (wasClosed) onOpenChange?.(true);
    if (name !== 'closed') return;
    isDismissed.current = true;
    onOpenChange?.(false);
    onClose?.();
  };
  const handleClose = () => takeForPlayer(indexOf('closed'));
  useDrawerInstance(props.ref, store, { snapPoints, setSnapIndex, handleClose, state, isSheet: state === 'sheet' });

  const followOwner = useEffectEvent(() => {
    clearTimeout(comeBack.current);
    if (open === undefined) owesReport.current = true;
    else if (open) take('open');
    else if (current.current !== 'closed') take('closed');
  });
  useEffect(() => followOwner(), [open]);

  // The one place that moves the drawer, but for the finger: to its stop, also when the stops have moved.
  const stops = snapPoints.map((point) => point.value).join();
  const move = useEffectEvent(() => {
    store.snapIndex.set(indexOf(current.current));
    if (isGone) return;
    if (open === false) leave();
    else moveTo(indexOf(current.current));
  });
  useEffect(() => move(), [stops, moves, open]);

  const grip = (state === 'sheet' ? insets.top : 0) + heights.handle + heights.header;
  const content = useSheetContent();
  const gesture = useDrawerGesture({
    motion,
    content,
    enabled: !simple && !preventDrag && open !== false,
    activeOffsetY: props.activeOffsetY,
    leastDrag: props.leastDrag,
    // Nothing tells how far such content is scrolled: scrolling it back would pull the drawer shut.
    gripHeight: props.scrollable === false && state !== 'closed' ? grip : undefined,
    onlyUpward: state === 'closed',
    notifySnapIndex: (ascIndex) => takeForPlayer(adopt(ascIndex)),
    notifyDragEnd: (translationY, velocityY) => props.onDragEnd?.(translationY, velocityY),
    notifySettled,
  });

  return {
    visible: !isControlled || !isGone,
    state,
    isControlled,
    floats,
    insets,
    /** The most that the content can get at the "open" stop. */
    contentSpace: Math.max(0, windowHeight - highestOpen - topLine - heights.handle - heights.header - heights.footer),
    content,
    gesture,
    ...animatedStyles,
    handleClose,
    /** The next stop up, and from the highest one back to the lowest. */
    cycle: () => takeForPlayer((indexOf(state) + 1) % snapPoints.length),
    step: (direction: 1 | -1) => takeForPlayer(indexOf(state) + direction),
    measure: (part: keyof DrawerHeights, height: number) =>
      setHeights((before) => (Math.abs(before[part] - height) < 1 ? before : { ...before, [part]: height })),
  };
}
