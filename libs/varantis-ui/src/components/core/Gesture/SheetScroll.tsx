/*
 * Wraps a sheet's content in a scroll view that shares its touches and scroll offset with the
 * sheet's drag gesture. Layout reports the room and the content height, and comparing the two
 * decides whether scrolling is on.
 */
import { useState, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import type { SheetContent } from './useSheetContent';

interface SheetScrollProps {
  children: ReactNode;
  content: SheetContent;
  /** False: the content scrolls by itself. */
  scrollable?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  onContentHeight?: (height: number) => void;
}

/** The content of a sheet: it scrolls only when it is taller than its room, so that a drag on it moves the sheet. */
export function SheetScroll(props: SheetScrollProps) {
  const { children, content, scrollable = true, contentContainerStyle, onContentHeight } = props;
  const [room, setRoom] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const { gesture, scrollOffset } = content;
  const onScroll = useAnimatedScrollHandler((event) => {
    // The drawer's drag reads this offset to decide whether a move belongs to the content or to
    // the sheet.
    scrollOffset.set(event.contentOffset.y);
  });

  // Here no detector is attached and `scrollOffset` is not written; only the height is still
  // reported.
  if (!scrollable) {
    return (
      <View style={[{ flexShrink: 1, flexGrow: 1 }, contentContainerStyle]} onLayout={(event) => onContentHeight?.(event.nativeEvent.layout.height)}>
        {children}
      </View>
    );
  }
  // Scrolling stays on until the content is measured, then needs more than one unit of overflow:
  // 400.5 in a room of 400 does not scroll, 402 does.
  return (
    <GestureDetector gesture={gesture}>
      <Animated.ScrollView
        style={{ flexGrow: 0, flexShrink: 1 }}
        contentContainerStyle={contentContainerStyle}
        scrollEnabled={contentHeight === 0 || contentHeight > room + 1}
        bounces={false}
        overScrollMode="never"
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={onScroll}
        onLayout={(event) => setRoom(event.nativeEvent.layout.height)}
        onContentSizeChange={(_width, height) => {
          setContentHeight(height);
          onContentHeight?.(height);
        }}
      >
        {children}
      </Animated.ScrollView>
    </GestureDetector>
  );
}
