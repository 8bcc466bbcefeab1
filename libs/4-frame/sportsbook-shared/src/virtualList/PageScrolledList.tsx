import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';

import { offsetInPage, usePageScroll, useScrollportHeight } from '../page/pageScroll';

interface ScrollerProps {
  ref?: Ref<unknown>;
  children?: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
  onScroll?: (event: { nativeEvent: { contentOffset: { x: number; y: number } } }) => void;
  onContentSizeChange?: (width: number, height: number) => void;
}

/** Stands where the list expects its scroll view, and passes the page's scrolling off as its own. */
function PageScroller({ ref, children, contentContainerStyle, onScroll, onContentSizeChange }: ScrollerProps) {
  const page = usePageScroll();
  const content = useRef<View>(null);
  const reported = useRef(0);

  useImperativeHandle(ref, () => ({
    // Relative, because the reported offset stays at 0 until the page has scrolled as far as the list.
    // Until then what changes in the list must not move the page.
    scrollTo: ({ y = 0 }) => reported.current > 0 && page?.scrollTo(page.getScrollTop() + y - reported.current),
  }));

  useEffect(() => {
    const node = content.current as unknown as Element | null;
    if (!page || !node) return undefined;
    const report = () => {
      const y = Math.max(page.getScrollTop() - offsetInPage(node, page), 0);
      if (y === reported.current) return;
      reported.current = y;
      onScroll?.({ nativeEvent: { contentOffset: { x: 0, y } } });
    };
    report();
    return page.subscribe(report);
  }, [page, onScroll]);

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    onContentSizeChange?.(layout.width, layout.height);
  return (
    <View ref={content} style={contentContainerStyle} onLayout={onLayout}>
      {children}
    </View>
  );
}

// The browser would follow a recycled view to its new place.
const NO_SCROLL_ANCHOR = { overflowAnchor: 'none' } as ViewStyle;
const renderScroller = (props: object) => <PageScroller {...props} />;

/**
 * A virtualised list for desktop web, where the page scrolls. The list takes its own height for the visible
 * one, so it is as high as the window and overflows into a box as high as its content.
 */
export function PageScrolledList<Item>(props: FlashListProps<Item>) {
  const element = usePageScroll()?.element;
  const height = useScrollportHeight(element) ?? element?.clientHeight;
  const [contentHeight, setContentHeight] = useState<number>();
  return (
    <View style={[NO_SCROLL_ANCHOR, { height: contentHeight }]}>
      <FlashList
        {...props}
        style={{ flex: undefined, flexShrink: 0, overflow: 'visible', pointerEvents: 'box-none', height }}
        renderScrollComponent={renderScroller}
        onContentSizeChange={(_width, next) => setContentHeight(next)}
      />
    </View>
  );
}
