/*
 * Frames one slide, spaces it from the next and reports its layout under its index.
 */
import type { ReactNode } from 'react';
import { Platform, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';

interface SlideProps {
  index: number;
  total: number;
  itemSpacing?: number;
  slideStyle?: StyleProp<ViewStyle>;
  onItemLayout: (index: number, event: LayoutChangeEvent) => void;
  children: ReactNode;
}

export function Slide({ index, total, itemSpacing = 0, slideStyle, onItemLayout, children }: SlideProps) {
  // slideStyle comes last and wins, but a margin set there would move slides away from the
  // positions computed from itemSpacing. The last slide has no margin, so no gap trails the strip.
  return (
    <View
      style={[{ marginRight: index < total - 1 ? itemSpacing : 0, flexShrink: 0 }, slideStyle]}
      // In a browser "summary" would make each slide a landmark of the page.
      role={Platform.OS === 'web' ? 'group' : undefined}
      accessibilityRole="summary"
      accessibilityLabel={`Slide ${index + 1} of ${total}`}
      onLayout={(event) => onItemLayout(index, event)}
    >
      {children}
    </View>
  );
}
