import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { batch, useObservable, useObserveEffect, type Observable } from '@varantis/state';

/** Scrolls the bar page by page and to single items, and knows when it stands at an edge. */
export function useNavScroll(slideTo: Observable<number | undefined>) {
  const scrollRef = useRef<ScrollView>(null);
  const rowRef = useRef<View>(null);
  const items = useRef<(View | null)[]>([]);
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
    const place = Math.max(0, Math.min(x, content.current - viewportWidth.current));
    scrollRef.current?.scrollTo({ x: place, animated });
    return place;
  };

  // It stays in view while the bar gets its size, or further items, until the player scrolls away from it.
  const shown = useRef<{ position: number; place: number } | undefined>(undefined);
  const showItem = (position: number, animated = true) => {
    shown.current = { position, place: offset.current };
    if (!rowRef.current || viewportWidth.current === 0) return;
    // Measured when it is due: a browser tells nobody that an item has only moved.
    items.current[position]?.measureLayout(rowRef.current, (x, _y, width) => {
      if (shown.current?.position !== position) return;
      shown.current.place = scrollTo(x + width / 2 - viewportWidth.current / 2, animated);
    });
  };
  const keepShown = () => {
    if (shown.current) showItem(shown.current.position, false);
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
    rowRef,
    edges,
    turnPage: (step: 1 | -1) => scrollTo(offset.current + step * viewportWidth.current * 0.8),
    holdItem: (position: number, item: View | null) => {
      items.current[position] = item;
    },
    listeners: {
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { x } = nativeEvent.contentOffset;
        const place = shown.current?.place ?? x;
        // The bar's own scrolling only comes nearer.
        if (Math.abs(x - place) > Math.abs(offset.current - place) + 1) shown.current = undefined;
        offset.current = x;
        update();
      },
      onLayout: (event: { nativeEvent: { layout: { width: number } } }) => {
        viewportWidth.current = event.nativeEvent.layout.width;
        update();
        keepShown();
      },
      onContentSizeChange: (width: number) => {
        content.current = width;
        update();
        keepShown();
      },
    },
  };
}
