import { Skeleton } from '@varantis/ui/Skeleton';
import { useWindowDimensions, View } from 'react-native';

/** All banners have one size, so that nothing below moves when they come. */
export const BANNER_HEIGHT = 132;
const WIDTH = 344;
const MARGINS = 16;

/** Both prices of a banner can be seen at once, on the smallest phone too. */
export const useBannerWidth = (): number => Math.min(WIDTH, useWindowDimensions().width - MARGINS);

export function BannerSkeleton() {
  const width = useBannerWidth();
  return (
    <View className="flex-row gap-xs overflow-hidden px-xs" aria-busy testID="banners-loading">
      {[0, 1, 2].map((index) => (
        <Skeleton key={index} width={width} height={BANNER_HEIGHT} rounded="lg" className="shrink-0" />
      ))}
    </View>
  );
}
