import { useDrag } from '@varantis/ui/Gesture';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { OUT_OF_REACH } from '@varantis/platform';
import { type SliderHandle, useCarouselLoop } from './sliderHooks';

const SLIDE_MS = 300;
/** In points per second: so fast a swipe turns to the next slide, however short it is. */
const FLICK = 300;

/** A slide's distance from the current one, in slides: -1 is the one before. It changes while the strip moves. */
export type Progress = SharedValue<number>;

export interface SlideStripHandle {
  slideBy: (slides: number) => void;
}

interface SlideStripProps {
  ref: Ref<SlideStripHandle>;
  count: number;
  /** The first slide follows the last one. */
  loop: boolean;
  /** From one slide's beginning to the next one's. */
  step: number;
  /** The slides that a player sees and can reach, counted from the current one. */
  inSight: { before: number; after: number };
  /** A worklet. Without it the slides stand side by side. */
  place?: (progress: number) => ViewStyle;
  renderSlide: (index: number, progress: Progress, isCurrent: boolean) => ReactNode;
  style: StyleProp<ViewStyle>;
}

interface SlideProps extends Pick<SlideStripProps, 'step' | 'place'> {
  at: number;
  position: SharedValue<number>;
  isInSight: boolean;
  children: (progress: Progress) => ReactNode;
}

function Slide({ at, position, step, place, isInSight, children }: SlideProps) {
  const progress = useDerivedValue(() => at + position.get() / step);
  const placed = useAnimatedStyle(() =>
    place ? place(progress.get()) : { transform: [{ translateX: progress.get() * step }] },
  );
  return (
    <Animated.View
      style={[{ position: 'absolute', top: 0, left: 0, pointerEvents: isInSight ? 'auto' : 'none' }, placed]}
      {...(isInSight ? null : OUT_OF_REACH)}
    >
      {children(progress)}
    </Animated.View>
  );
}

/** Slides that a swipe brings to the front one by one. Only those near the current one are mounted. */
export function SlideStrip({ ref, count, loop, step, inSight, place, renderSlide, style }: SlideStripProps) {
  const carouselRef = useRef<SliderHandle>(null);
  const { startIndex, loopCopies, handleItemChange } = useCarouselLoop({ realCount: loop ? count : 1, carouselRef });
  // Slides stand at fixed places, counted from the one that was in front at first; `first` is its index.
  // A move without animation changes `first` alone, so nothing moves on the screen, not even under a finger.
  const [first, setFirst] = useState(startIndex);
  const [current, setCurrent] = useState(0);
  const position = useSharedValue(0);
  const target = useSharedValue(0);
  const min = -first;
  const max = (loop ? loopCopies * count : count) - 1 - first;

  const slideToPlace = (at: number) => {
    'worklet';
    const next = Math.min(max, Math.max(min, at));
    target.set(next);
    position.set(withTiming(-next * step, { duration: SLIDE_MS }));
  };
  useImperativeHandle(ref, () => ({ slideBy: (slides) => slideToPlace(target.get() + slides) }));
  useImperativeHandle(carouselRef, () => ({
    slideTo: (index, animated) => (animated ? slideToPlace(index - first) : setFirst(index - current)),
  }));

  useAnimatedReaction(
    () => Math.round(-position.get() / step),
    (at, before) => {
      if (before !== null && at !== before) scheduleOnRN(setCurrent, at);
    },
  );
  const reported = useRef(current);
  useEffect(() => {
    if (reported.current === current) return;
    reported.current = current;
    handleItemChange(first + current);
  });
  // In a window of another width, the same slide is in front.
  useLayoutEffect(() => position.set(-target.get() * step), [position, target, step]);

  const gesture = useDrag({
    position,
    bounds: { min: -max * step, max: -min * step },
    enabled: count > 1,
    dimension: step,
    onRelease: (released, velocity) => {
      'worklet';
      const at = -released / step;
      if (Math.abs(velocity) < FLICK) slideToPlace(Math.round(at));
      else slideToPlace(velocity < 0 ? Math.ceil(at) : Math.floor(at));
    },
  });

  // One more on each side than can be seen, for the moment between two slides.
  const from = Math.max(min, current - inSight.before - 1);
  const to = Math.min(max, current + inSight.after + 1);
  const places = Array.from({ length: to - from + 1 }, (_, index) => from + index);
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View collapsable={false} className="select-none" style={style}>
        {places.map((at) => (
          <Slide
            key={at}
            at={at}
            position={position}
            step={step}
            place={place}
            isInSight={at >= current - inSight.before && at <= current + inSight.after}
          >
            {(progress) => renderSlide((first + at) % count, progress, at === current)}
          </Slide>
        ))}
      </View>
    </GestureDetector>
  );
}
