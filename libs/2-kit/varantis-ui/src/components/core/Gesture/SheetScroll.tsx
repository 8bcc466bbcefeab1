import { Children, createContext, isValidElement, use, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { Platform, View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { SheetContent } from './useSheetContent';

interface SheetScrollProps {
  children: ReactNode;
  content: SheetContent;
  /** False: the content scrolls by itself. */
  scrollable?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  onContentHeight?: (height: number) => void;
}

/**
 * Once a browser scrolls, it tells nobody about the finger any more. At the top it may therefore only
 * take fingers that scroll on; those that pull down belong to the sheet.
 */
const isWeb = Platform.OS === 'web';
const touchAtTop = { touchAction: 'pan-down' } as ViewStyle;
const contentStart = { position: 'absolute', top: 0 } as const;

const ScrollToContext = createContext<((part: View) => void) | null>(null);

/** What comes up in an open sheet and must not be missed, such as a refusal: the sheet scrolls to it. */
export function SheetNotice({ children }: { children: ReactNode }) {
  const scrollTo = use(ScrollToContext);
  const notice = useRef<View>(null);
  const shown = Children.toArray(children).filter((part) => isValidElement(part));
  // One that takes the place of another is news, too.
  const news = shown.map(({ key }) => key).join();
  // What is there as the sheet opens is none: the sheet begins with its title.
  const known = useRef<string | null>(news);
  useLayoutEffect(() => {
    if (news !== known.current) known.current = null;
  }, [news]);
  if (shown.length === 0) return null;
  return (
    <View
      key={news}
      ref={notice}
      className="gap-md"
      onLayout={() => notice.current && known.current === null && scrollTo?.(notice.current)}
    >
      {shown}
    </View>
  );
}

/** The content of a sheet: it scrolls only when it is taller than its viewport, so that a drag on it moves the sheet. */
export function SheetScroll(props: SheetScrollProps) {
  const { children, content, scrollable = true, contentContainerStyle, onContentHeight } = props;
  const [viewportHeight, setViewportHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const [isAtTop, setIsAtTop] = useState(true);
  const { gesture, scrollOffset } = content;
  const scroller = useRef<Animated.ScrollView>(null);
  const start = useRef<View>(null);
  const onScroll = useAnimatedScrollHandler((event) => {
    scrollOffset.set(event.contentOffset.y);
    if (isWeb) scheduleOnRN(setIsAtTop, event.contentOffset.y <= 0);
  });

  const scrollTo = (part: View) =>
    start.current?.measureInWindow((_x, top) =>
      part.measureInWindow((_left, y) => scroller.current?.scrollTo({ y: y - top, animated: true })),
    );

  if (!scrollable) {
    return <View style={[{ flexShrink: 1, flexGrow: 1 }, contentContainerStyle]}>{children}</View>;
  }
  return (
    <GestureDetector gesture={gesture}>
      <Animated.ScrollView
        ref={scroller}
        style={{ flexGrow: 0, flexShrink: 1 }}
        contentContainerStyle={[contentContainerStyle, isWeb && isAtTop && touchAtTop]}
        scrollEnabled={contentHeight === 0 || contentHeight > viewportHeight + 1}
        bounces={false}
        overScrollMode="never"
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={onScroll}
        onLayout={(event) => setViewportHeight(event.nativeEvent.layout.height)}
        onContentSizeChange={(_width, height) => {
          setContentHeight(height);
          onContentHeight?.(height);
        }}
      >
        <View ref={start} style={contentStart} />
        <ScrollToContext value={scrollTo}>{children}</ScrollToContext>
      </Animated.ScrollView>
    </GestureDetector>
  );
}
