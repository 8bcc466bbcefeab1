/*
 * Keeps the measurements of the strip in refs and publishes what the interface needs as observable
 * state. Slide layouts and the strip width arrive first and schedule one settling pass; scroll
 * events then recompute at each reported offset. Both paths end in calcIndexAndUpdate, which sets
 * the active slide, edges and page counts and reports slides that came into view. Controls and
 * dots compute a target from the same geometry and only scroll; the state follows from the
 * resulting scroll events.
 */
import { useEffect, useRef, useState, type ReactElement } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { batch, useObservable } from '@varantis/state';
import { pageCounts, pageOffset, slideSpans, viewAt, type StripGeometry } from './slideGeometry';
import type { NativeScroll, ScrollDirection, StripHandle } from './types';

interface CarouselScroll {
  slides: ReactElement[];
  spacing: number;
  leftPadding: number;
  rightPadding: number;
  onImpression: (slide: ReactElement, index: number) => void;
}

/** Follows the strip and turns its offset into the active slide, the edges and the slides in view. */
export function useCarouselScroll({ slides, spacing, leftPadding, rightPadding, onImpression }: CarouselScroll) {
  const itemWidths = useRef<number[]>([]);
  const stripRef = useRef<StripHandle | null>(null);
  const offset = useRef(0);
  const lastScroll = useRef(0);
  const viewportWidth = useRef(0);
  const inView = useRef<number[]>([]);
  const contentWidth = useSharedValue(0);
  const layoutWidth = useSharedValue(0);
  const state = useObservable({ activeIndex: 0, isBeginning: true, isEnd: false, startCount: 0, endCount: 0 });
  const [snapOffsets, setSnapOffsets] = useState<number[]>([]);

  const geometry = (): StripGeometry => ({
    widths: itemWidths.current,
    total: slides.length,
    spacing,
    leftPadding,
    viewportWidth: viewportWidth.current,
  });

  const calcIndexAndUpdate = (nextOffset: number, _direction: ScrollDirection) => {
    offset.current = nextOffset;
    // Without a strip width and at least one slide width, every position would be a guess, and
    // impressions could be reported too early.
    if (viewportWidth.current <= 0 || !itemWidths.current.some((width) => width > 0)) return;
    const measures = geometry();
    const spans = slideSpans(measures);
    const end = (spans[spans.length - 1]?.end ?? 0) + rightPadding;
    // The 1 absorbs fractions of a point: with content ending at 1000 and a strip of 300, the end
    // counts from offset 699.
    const isEnd = nextOffset + viewportWidth.current >= end - 1;
    const view = viewAt(spans, nextOffset, measures, isEnd);
    batch(() => {
      state.activeIndex.set(view.activeIndex);
      state.isBeginning.set(nextOffset <= 1);
      state.isEnd.set(isEnd);
      state.assign(pageCounts(spans, viewportWidth.current));
    });
    // Only newcomers are reported: going from [0, 1] to [1, 2] reports 2. A slide that leaves and
    // returns is reported again.
    const fresh = view.seen.filter((index) => !inView.current.includes(index));
    inView.current = view.seen;
    for (const index of fresh) {
      const slide = slides[index];
      if (slide) onImpression(slide, index);
    }
  };

  // Slides lay out one after the other; the first look at the strip waits for all of those drawn.
  const settling = useRef<ReturnType<typeof setTimeout> | null>(null);
  const settle = useRef(() => {});
  // Runs after each render, so a pending timer uses the current slides and paddings, not those
  // from when it was set.
  useEffect(() => {
    settle.current = () => {
      // Offsets that center each slide: in a strip of 150, a slide from 110 to 210 gives (320 -
      // 150) / 2 = 85. Early slides would go negative and stop at 0.
      const middle = slideSpans(geometry()).map(({ start, end }) =>
        Math.max(0, (start + end - viewportWidth.current) / 2),
      );
      // Returning the old array when nothing moved avoids another render.
      setSnapOffsets((before) => (before.join() === middle.join() ? before : middle));
      calcIndexAndUpdate(offset.current, undefined);
    };
  });
  useEffect(() => () => clearTimeout(settling.current ?? undefined), []);
  const settleSoon = () => {
    clearTimeout(settling.current ?? undefined);
    settling.current = setTimeout(() => settle.current(), 0);
  };

  const trackOffset = (x: number) => {
    const direction = x > lastScroll.current ? 'right' : x < lastScroll.current ? 'left' : undefined;
    lastScroll.current = x;
    calcIndexAndUpdate(x, direction);
  };
  // This handler is a worklet on the UI thread; the refs and the state live on the JS thread, so
  // the offset is sent over.
  const scrollHandler = useAnimatedScrollHandler((event) => {
    contentWidth.set(event.contentSize.width);
    layoutWidth.set(event.layoutMeasurement.width);
    scheduleOnRN(trackOffset, event.contentOffset.x);
  });

  const nativeScroll: NativeScroll = {
    itemWidths,
    handleItemLayout: (index: number, event: LayoutChangeEvent) => {
      // Stored by index, since layouts may arrive in any order and leave gaps for slides not
      // drawn.
      itemWidths.current[index] = event.nativeEvent.layout.width;
      settleSoon();
    },
    contentWidth,
    layoutWidth,
    calcIndexAndUpdate,
    handleMomentumScrollEnd: () => calcIndexAndUpdate(offset.current, undefined),
    scrollViewRef: stripRef,
    scrollHandler,
  };

  const scrollTo = (x: number) => {
    const strip = stripRef.current;
    // The lists scroll by scrollToOffset, the plain scroll view by scrollTo.
    if (strip?.scrollToOffset) strip.scrollToOffset({ offset: x, animated: true });
    else strip?.scrollTo?.({ x, animated: true });
  };
  const turnPage = (step: 1 | -1) => {
    // With slides of 100, spacing 10, no padding and a strip of 250, a step on from 0 goes to 220,
    // where the cut-off third slide starts; a step back returns to 0.
    const measures = geometry();
    scrollTo(pageOffset(slideSpans(measures), offset.current, measures, step));
  };

  return {
    nativeScroll,
    stripRef,
    state,
    snapOffsets,
    setViewportWidth: (width: number) => {
      viewportWidth.current = width;
      settleSoon();
    },
    onPrev: () => turnPage(-1),
    onNext: () => turnPage(1),
    // leftPadding is taken off so that the slide rests behind the padding: a start of 126 with
    // padding 16 scrolls to 110.
    onDotPress: (index: number) => scrollTo(Math.max(0, (slideSpans(geometry())[index]?.start ?? 0) - leftPadding)),
  };
}
