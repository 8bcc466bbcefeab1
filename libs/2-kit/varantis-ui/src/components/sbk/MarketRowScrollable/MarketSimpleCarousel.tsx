import {
  Children,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  View,
  type ViewStyle,
} from 'react-native';
import { CAROUSEL_GAP, indexAt, offsetOf, stepFrom } from './carouselMath';

export interface CarouselHandle {
  goToNext: () => void;
  goToPrev: () => void;
}

interface ActiveItem {
  index: number;
  isBeginning: boolean;
  isEnd: boolean;
}

interface MarketSimpleCarouselProps {
  ref?: Ref<CarouselHandle>;
  children?: ReactNode;
  itemWidth?: number;
  snapInterval?: number;
  initialIndex?: number;
  /** The active item also follows the player's own swipes. */
  hasScrolling?: boolean;
  onActiveItem?: (item: ActiveItem) => void;
}

// A browser snaps by style, and not every one says when a swipe has come to rest.
const isWeb = Platform.OS === 'web';
const webSnapping = (isWeb ? { scrollSnapType: 'x mandatory' } : undefined) as ViewStyle | undefined;
const webSnapPoint = (isWeb ? { scrollSnapAlign: 'center' } : undefined) as ViewStyle | undefined;
const WEB_REST_MS = 120;
/** A pause on the way to a step's end is more likely a slow frame than a rest, and would undo the step. */
const WEB_REST_MID_STEP_MS = 1500;

/** A snapping strip of items of one width, which can be stepped from outside. */
export function MarketSimpleCarousel(props: MarketSimpleCarouselProps) {
  const {
    ref,
    itemWidth = 56,
    snapInterval = itemWidth + CAROUSEL_GAP,
    initialIndex = 0,
    hasScrolling,
    onActiveItem,
  } = props;
  const items = Children.toArray(props.children);
  const scroller = useRef<ScrollView>(null);
  const activeIndex = useRef(initialIndex);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stepEnd = useRef<number>(undefined);
  const [viewportWidth, setViewportWidth] = useState(0);
  const geometry = { count: items.length, itemWidth, snapInterval, viewportWidth };

  const activate = (index: number) => {
    activeIndex.current = index;
    onActiveItem?.({ index, isBeginning: index === 0, isEnd: index >= items.length - 1 });
  };
  const step = (direction: 1 | -1) => {
    if (items.length === 0) return;
    const target = stepFrom(activeIndex.current, direction, geometry);
    clearTimeout(restTimer.current);
    stepEnd.current = offsetOf(target, geometry);
    scroller.current?.scrollTo({ x: stepEnd.current, animated: true });
    activate(target);
  };
  useImperativeHandle(ref, () => ({ goToNext: () => step(1), goToPrev: () => step(-1) }));

  const open = useEffectEvent(() => {
    if (initialIndex <= 0 || viewportWidth === 0 || items.length === 0) return;
    const x = offsetOf(initialIndex, geometry);
    scroller.current?.scrollTo({ x, animated: false });
    activate(indexAt(x, geometry));
  });
  useEffect(() => open(), [initialIndex, itemWidth, snapInterval, viewportWidth]);
  useEffect(() => () => clearTimeout(restTimer.current), []);

  const onRest = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!hasScrolling || items.length === 0) return;
    const { x } = nativeEvent.contentOffset;
    const settle = () => {
      stepEnd.current = undefined;
      activate(indexAt(x, geometry));
    };
    const isMidStep = stepEnd.current !== undefined && Math.abs(x - stepEnd.current) > CAROUSEL_GAP;
    clearTimeout(restTimer.current);
    if (isWeb) restTimer.current = setTimeout(settle, isMidStep ? WEB_REST_MID_STEP_MS : WEB_REST_MS);
    else settle();
  };

  return (
    <ScrollView
      ref={scroller}
      testID="market-carousel"
      horizontal
      nestedScrollEnabled
      className="grow-0"
      style={webSnapping}
      contentContainerStyle={{ alignItems: 'center', gap: CAROUSEL_GAP }}
      showsHorizontalScrollIndicator={false}
      snapToInterval={snapInterval}
      decelerationRate="fast"
      scrollEventThrottle={50}
      // A covered page measures 0 in a browser; coming back to it must not send the strip to its start.
      onLayout={({ nativeEvent }) => nativeEvent.layout.width > 0 && setViewportWidth(nativeEvent.layout.width)}
      onScroll={isWeb ? onRest : undefined}
      onMomentumScrollEnd={onRest}
    >
      {items.map((item, index) => (
        <View key={index} style={[{ width: itemWidth, minWidth: itemWidth }, webSnapPoint]}>
          {item}
        </View>
      ))}
    </ScrollView>
  );
}
