import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';
import { useIsDesktopWeb } from './useIsDesktopWeb';

interface PageScrollViewProps extends ScrollViewProps {
  /** On desktop web the page is at least as high as the window. */
  grow?: boolean;
  ref?: Ref<ScrollView>;
}

/** The scroll container of a whole page. On desktop web the window itself scrolls. */
export function PageScrollView({
  children,
  style,
  className = 'flex-1',
  contentContainerStyle,
  grow = true,
  ...scrollProps
}: PageScrollViewProps) {
  const isDesktopWeb = useIsDesktopWeb();
  if (isDesktopWeb) {
    return (
      <View
        testID={scrollProps.testID}
        className={grow ? 'min-h-screen' : undefined}
        style={[style, contentContainerStyle]}
      >
        {children}
      </View>
    );
  }
  return (
    <ScrollView className={className} style={style} contentContainerStyle={contentContainerStyle} {...scrollProps}>
      {children}
    </ScrollView>
  );
}
PageScrollView.displayName = 'PageScrollView';
