/*
 * Placeholders for a card that is still loading, built on the same group and container classes as
 * the real content so that the layout stays close to it.
 */
import { View } from 'react-native';
import { Skeleton } from '../Skeleton/Skeleton';
import { IMAGE_ASPECT_RATIO } from './promoCardStyles';
import type { PromoCardClasses } from './promoCardStyles';

interface PromoCardSkeletonProps {
  _classes: PromoCardClasses;
  /** The banner's own ratio, so that nothing moves when it arrives. */
  imageAspectRatio?: number;
}

/**
 * Covers the banner and title only; there is no placeholder for the description.
 */
export const PromoCardSkeleton = ({ _classes, imageAspectRatio }: PromoCardSkeletonProps) => (
  <View className={_classes.innerGroup()}>
    <View className={_classes.skeletonImage()} style={{ aspectRatio: imageAspectRatio || IMAGE_ASPECT_RATIO }}>
      <Skeleton width="100%" height="100%" rounded="md" />
    </View>
    <View className={_classes.skeletonTitle()}>
      <Skeleton width="90%" height="100%" rounded="md" />
    </View>
  </View>
);

/**
 * Separate from the placeholder above because the actions sit outside the inner group in the
 * loaded card too. It draws two cells, however many actions follow.
 */
export const PromoCardSkeletonCTA = ({ _classes }: Pick<PromoCardSkeletonProps, '_classes'>) => (
  <View className={_classes.ctaContainer()}>
    {[0, 1].map((cell) => (
      <View key={cell} className={_classes.skeletonCtaWrapper()}>
        <Skeleton width="100%" height="100%" rounded="md" />
      </View>
    ))}
  </View>
);
