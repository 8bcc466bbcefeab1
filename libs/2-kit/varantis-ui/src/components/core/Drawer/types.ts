import type { ReactNode, Ref } from 'react';
import type { LeastDrag } from './chooseStop';

/** Points, or a share of the window's height such as "20%". */
export type DrawerSize = number | string;

export interface DrawerSnapPoint {
  name: string;
  /** The drawer's top edge, counted from the top of the window: a larger value is lower. */
  value: number;
}

export interface DrawerMidPoint {
  name: string;
  /** Counted from the top of the window. */
  value: DrawerSize;
  disabled?: boolean;
}

export interface DrawerHandleMethods {
  open: () => void;
  /** Counts as the player's dismissal: for a close control of the owner's own. */
  close: () => void;
  snapTo: (name: string) => void;
  snapToIndex: (index: number) => void;
  getState: () => string;
  getSnapIndex: () => number;
  getSnapPoints: () => DrawerSnapPoint[];
  isClosed: () => boolean;
  isSheet: () => boolean;
}

export interface DrawerProps {
  children?: ReactNode;
  ref?: Ref<DrawerHandleMethods>;
  /** True shows the drawer open, false shows nothing. Without it the drawer rests at its "closed" strip. */
  open?: boolean;
  /** A drawer without `open` that starts at its "open" stop. */
  initiallyOpen?: boolean;
  /** Told when the player opens or closes the drawer; not of the owner's own `open()`, `snapTo` or `snapToIndex`. */
  onOpenChange?: (open: boolean) => void;
  /** Told the name of each stop once the drawer has come to rest there. */
  onStateChange?: (state: string) => void;
  onClose?: () => void;
  /** The player let go of a drag that takes the drawer to a stop. */
  onDragEnd?: (translationY: number, velocityY: number) => void;
  header?: ReactNode;
  headerDivider?: boolean;
  footer?: ReactNode;
  footerDivider?: boolean;
  title?: string;
  showHandle?: boolean;
  showClose?: boolean;
  showBackdrop?: boolean;
  closeOnBackdropPress?: boolean;
  /** Nothing but the owner closes it: neither backdrop, Escape nor the system's back. */
  stayOpen?: boolean;
  /** What Escape and the system's back do in place of closing it: a step back inside. */
  onSystemBack?: () => void;
  /** Presses beside the drawer do nothing. */
  disableBgClicks?: boolean;
  /** A press on the handle does nothing. */
  disableTap?: boolean;
  simple?: boolean;
  preventDrag?: boolean;
  preventFlick?: boolean;
  disableSheet?: boolean;
  /** The open drawer's top edge, counted from the top. */
  openValue?: DrawerSize;
  /** The height that stays visible when closed, counted from the bottom. */
  closedValue?: DrawerSize;
  /** Counted from the bottom. */
  maxOpenHeight?: DrawerSize;
  midPoints?: DrawerMidPoint[];
  activeOffsetY?: [number, number];
  /** How far a slow drag has to go to count. A fling always does. */
  leastDrag?: LeastDrag;
  rounded?: 'none' | 'md' | 'lg';
  topBorder?: boolean;
  /** False for content that scrolls by itself, such as a long list or an embedded page. Only handle and header drag then. */
  scrollable?: boolean;
  className?: string;
  id?: string;
  testID?: string;
  accessibilityLabel?: string;
}
