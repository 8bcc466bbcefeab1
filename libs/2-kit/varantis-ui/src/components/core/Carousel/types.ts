import type { ReactElement, ReactNode, RefObject } from 'react';
import type { LayoutChangeEvent, ScrollViewProps, StyleProp, ViewStyle } from 'react-native';
import type { ScrollHandlerProcessed, SharedValue } from 'react-native-reanimated';

export type ScrollDirection = 'right' | 'left' | undefined;

/** What every way of drawing the strip can do for the carousel. */
export interface StripHandle {
  scrollTo?: (options: { x: number; animated?: boolean }) => void;
  scrollToOffset?: (options: { offset: number; animated?: boolean }) => void;
}

export interface NativeScroll {
  itemWidths: RefObject<number[]>;
  handleItemLayout: (index: number, event: LayoutChangeEvent) => void;
  contentWidth: SharedValue<number>;
  layoutWidth: SharedValue<number>;
  calcIndexAndUpdate: (offset: number, direction: ScrollDirection) => void;
  handleMomentumScrollEnd: () => void;
  scrollViewRef: RefObject<StripHandle | null>;
  scrollHandler: ScrollHandlerProcessed;
}

type SnapProps = Pick<
  ScrollViewProps,
  'snapToOffsets' | 'snapToAlignment' | 'decelerationRate' | 'disableIntervalMomentum'
>;

export interface StrategyProps {
  childArray: ReactElement[];
  totalItems: number;
  nativeScroll: NativeScroll;
  itemSpacing?: number;
  slideStyle?: StyleProp<ViewStyle>;
  contentStyle?: ViewStyle;
  itemsDescription?: string;
  listRef?: RefObject<StripHandle | null>;
  snapProps?: SnapProps;
  initialNumToRender?: number;
  windowSize?: number;
  scrollEventThrottle?: number;
}

export type CarouselLength = number | string;

export interface CarouselProps {
  children?: ReactNode;
  /** "eager" draws every slide; "lazy" those near the strip; "virtual" reuses the views of those that left it. */
  renderStrategy?: 'eager' | 'lazy' | 'virtual';
  itemSpacing?: number;
  slideStyle?: StyleProp<ViewStyle>;
  leftPadding?: CarouselLength;
  rightPadding?: CarouselLength;
  topPadding?: CarouselLength;
  bottomPadding?: CarouselLength;
  /** "hover": while a pointer rests on the strip, so never on a phone. */
  showControls?: 'hover' | 'always' | 'none' | boolean;
  hideAtEdge?: boolean;
  controlSize?: 'xs' | 'sm' | 'md' | 'lg';
  controlButtonType?: 'primary' | 'secondary' | 'tertiary' | 'minimal' | 'ghost';
  showPagination?: boolean;
  paginationMode?: 'item' | 'page';
  showFade?: boolean;
  fadeType?: 'light' | 'dark';
  fadeColor?: string;
  /** Lets a mouse drag the strip; a finger always can. */
  draggable?: boolean;
  /** Slides come to rest in the middle, and few of them stand there. */
  centerSlides?: boolean;
  /** Called with the slide and its index each time a slide comes into view. */
  handleItemImpression?: (item: ReactElement, index: number) => void;
  onItemImpression?: (item: ReactElement, index: number) => void;
  itemsDescription?: string;
  initialNumToRender?: number;
  windowSize?: number;
  scrollEventThrottle?: number;
  id?: string;
  className?: string;
  testID?: string;
}
