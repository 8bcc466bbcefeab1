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
  const room = useRef(0);
  const content = useRef(0);
  const edges = useObservable({ isBeginning: true, isEnd: true });

  const update = () =>
    batch(() => {
      edges.isBeginning.set(offset.current <= 1);
      edges.isEnd.set(offset.current + room.current >= content.current - 1);
    });
  const scrollTo = (x: number) => {
    const end = Math.max(0, content.current - room.current);
    scrollRef.current?.scrollTo({ x: Math.max(0, Math.min(x, end)), animated: true });
  };

  const showItem = (position: number) => {
    const span = spans.current[position];
    if (span) scrollTo(span.x + span.width / 2 - room.current / 2);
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
    turnPage: (step: 1 | -1) => scrollTo(offset.current + step * room.current * 0.8),
    measureItem: (position: number, span: Span) => {
      spans.current[position] = span;
    },
    listeners: {
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        offset.current = nativeEvent.contentOffset.x;
        update();
      },
      onLayout: (event: { nativeEvent: { layout: { width: number } } }) => {
        room.current = event.nativeEvent.layout.width;
        update();
      },
      onContentSizeChange: (width: number) => {
        content.current = width;
        update();
      },
    },
  };
}
