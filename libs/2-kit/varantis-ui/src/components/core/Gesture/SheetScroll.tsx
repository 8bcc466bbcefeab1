import { useState, type ReactNode } from 'react';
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

/** The content of a sheet: it scrolls only when it is taller than its viewport, so that a drag on it moves the sheet. */
export function SheetScroll(props: SheetScrollProps) {
  const { children, content, scrollable = true, contentContainerStyle, onContentHeight } = props;
  const [viewportHeight, setViewportHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const [isAtTop, setIsAtTop] = useState(true);
  const { gesture, scrollOffset } = content;
  const onScroll = useAnimatedScrollHandler((event) => {
    scrollOffset.set(event.contentOffset.y);
    if (isWeb) scheduleOnRN(setIsAtTop, event.contentOffset.y <= 0);
  });

  if (!scrollable) {
    return <View style={[{ flexShrink: 1, flexGrow: 1 }, contentContainerStyle]}>{children}</View>;
  }
  return (
    <GestureDetector gesture={gesture}>
      <Animated.ScrollView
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
        {children}
      </Animated.ScrollView>
    </GestureDetector>
  );
}
