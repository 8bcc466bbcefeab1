import { Skeleton } from '@varantis/ui/Skeleton';
import { View } from 'react-native';

/** All banners have one size, so that nothing below moves when they come. */
export const BANNER_HEIGHT = 132;
export const BANNER_WIDTH = 344;

export const BannerSkeleton = () => (
  <View className="flex-row gap-xs overflow-hidden px-xs" aria-busy testID="banners-loading">
    {[0, 1, 2].map((index) => (
      <Skeleton key={index} width={BANNER_WIDTH} height={BANNER_HEIGHT} rounded="lg" className="shrink-0" />
    ))}
  </View>
);
