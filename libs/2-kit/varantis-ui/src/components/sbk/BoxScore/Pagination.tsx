/*
 * Draws a row of dots in which the active page is a wider bar. It keeps no state: the parent
 * passes the page and learns of presses through the callback. Without that callback the dots are
 * plain views that can't be pressed.
 */
import { View } from 'react-native';
import { Pressable } from '../../core/Pressable';

interface PaginationProps {
  /** From 0. */
  currentPage: number;
  totalPages: number;
  activeColor?: string;
  inactiveColor?: string;
  onPagePress?: (index: number) => void;
}

export function Pagination({
  currentPage,
  totalPages,
  activeColor = 'fg-default',
  inactiveColor = 'fg-moderate',
  onPagePress,
}: PaginationProps) {
  // At least one dot is drawn, even for 0 pages.
  const count = Math.max(1, totalPages);
  // Keeps a page out of range on an existing dot: page 5 of 3 marks index 2, and -1 marks index 0.
  const active = Math.max(0, Math.min(currentPage, count - 1));
  return (
    <View className="flex-row items-center gap-2xs">
      {Array.from({ length: count }, (_, index) => {
        const dot =
          index === active ? `h-1 w-4 rounded-sm bg-${activeColor}` : `h-1 w-1 rounded-sm bg-${inactiveColor}`;
        if (!onPagePress) return <View key={index} className={dot} />;
        return (
          <Pressable
            key={index}
            role="button"
            aria-label={`Page ${index + 1} of ${count}`}
            aria-selected={index === active}
            // The outer dots reach outward only, or one would take its neighbour's presses.
            hitSlop={{ top: 16, bottom: 16, left: index === 0 ? 24 : 2, right: index === count - 1 ? 24 : 2 }}
            className={dot}
            onPress={() => onPagePress(index)}
          />
        );
      })}
    </View>
  );
}
