import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { batch, useObservable, useObserveEffect, type Observable } from '@varantis/state';

interface Span {
  x: number;
  width: number;
}

/** Scrolls the bar page by page and to single items, and knows when it stands at an edge. */
export function useNavScroll(slideTo: Observable<number | undefined>) {
  const scrollRef = useRef<ScrollView>(null);
  const spans = useRef<Span[]>([]);
  const offset = useRef(0);
  const viewportWidth = useRef(0);
  const content = useRef(0);
  const edges = useObservable({ isBeginning: true, isEnd: true });

  const update = () =>
    batch(() => {
      edges.isBeginning.set(offset.current <= 1);
      edges.isEnd.set(offset.current + viewportWidth.current >= content.current - 1);
    });
  const scrollTo = (x: number, animated = true) => {
    const end = Math.max(0, content.current - viewportWidth.current);
    scrollRef.current?.scrollTo({ x: Math.max(0, Math.min(x, end)), animated });
  };

  // A bar may start with an item beyond its edge, which can only be shown once everything has its place.
  const awaited = useRef<number | undefined>(undefined);
  const showItem = (position: number, animated = true) => {
    const span = spans.current[position];
    const isLaidOut = span !== undefined && viewportWidth.current > 0 && content.current >= span.x + span.width;
    awaited.current = isLaidOut ? undefined : position;
    if (isLaidOut) scrollTo(span.x + span.width / 2 - viewportWidth.current / 2, animated);
  };
  const showAwaited = () => {
    if (awaited.current !== undefined) showItem(awaited.current, false);
  };
  useObserveEffect(() => {
    const position = slideTo.get();
    if (position === undefined) return;
    showItem(position);
    // The same item may be asked for again after the player has scrolled away.
    slideTo.set(undefined);
  });

  return {
    scrollRef,
    edges,
    turnPage: (step: 1 | -1) => scrollTo(offset.current + step * viewportWidth.current * 0.8),
    measureItem: (position: number, span: Span) => {
      spans.current[position] = span;
      showAwaited();
    },
    listeners: {
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        offset.current = nativeEvent.contentOffset.x;
        update();
      },
      onLayout: (event: { nativeEvent: { layout: { width: number } } }) => {
        viewportWidth.current = event.nativeEvent.layout.width;
        update();
        showAwaited();
      },
      onContentSizeChange: (width: number) => {
        content.current = width;
        update();
        showAwaited();
      },
    },
  };
}
