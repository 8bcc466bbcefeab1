/*
 * Draws placeholder rows in the same card and divider classes as the real list, hidden from screen
 * readers.
 */
import { Skeleton } from '@varantis/ui/Skeleton';
import { View } from 'react-native';
import { METHOD_CARD_CLASS, METHOD_DIVIDER_CLASS } from './methodCard';

/**
 * The minimum height of 60 and the 32-pixel icon match the real row, which limits the jump when
 * methods arrive.
 */
const Row = () => (
  <View className="min-h-[60px] flex-row items-center gap-sm px-sm">
    <Skeleton width={32} height={32} rounded="sm" />
    <View className="flex-1 gap-2xs">
      <Skeleton width="60%" height={16} />
      <Skeleton width="40%" height={12} />
    </View>
  </View>
);

/** Has the shape of the list that follows. */
export function MethodListSkeleton({ count = 3, noTitle }: { count?: number; noTitle?: boolean }) {
  // The title bar is drawn unless noTitle is set. With the default count of 3 there are three rows
  // and two dividers, as the first row has none above it.
  return (
    <View className="w-full gap-xs" aria-hidden>
      {noTitle ? null : <Skeleton width="45%" height={18} />}
      <View className={METHOD_CARD_CLASS}>
        {Array.from({ length: count }, (_, row) => (
          <View key={row}>
            {row > 0 ? <View className={METHOD_DIVIDER_CLASS} /> : null}
            <Row />
          </View>
        ))}
      </View>
    </View>
  );
}
