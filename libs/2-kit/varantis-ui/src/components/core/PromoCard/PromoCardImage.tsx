/*
 * Shows the card's banner in a frame of fixed ratio: a named image, or the fallback element when
 * there is no name or that image has failed.
 */
import { useState } from 'react';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { Image } from '../Image/Image';
import { IMAGE_ASPECT_RATIO, promoCardImageFillStyle } from './promoCardStyles';
import type { PromoCardClasses } from './promoCardStyles';
import { useBannerRatio } from './useBannerRatio';

interface PromoCardImageProps {
  name?: string;
  alt?: string;
  fallback?: ReactElement | null;
  imageAspectRatio?: number;
  _classes: PromoCardClasses;
}

export const PromoCardImage = ({ name, alt, fallback, imageAspectRatio, _classes }: PromoCardImageProps) => {
  // Both hooks come before the early return, since React needs them to run in the same order on
  // every render.
  const measured = useBannerRatio(name);
  // Keeping the failed name instead of a flag gives a new name its own attempt at loading.
  const [failedName, setFailedName] = useState<string | undefined>(undefined);
  if (!name && !fallback) return null;
  // A given ratio wins over the measured one, then the constant applies; || also skips a 0.
  const frame = {
    className: _classes.imageWrapper(),
    style: { aspectRatio: imageAspectRatio || measured || IMAGE_ASPECT_RATIO },
  };
  if (!name) {
    return (
      <View {...frame} accessible role="img" accessibilityLabel={alt ?? 'Promotional image'}>
        {fallback}
      </View>
    );
  }
  return (
    <View {...frame}>
      {fallback && failedName === name ? (
        fallback
      ) : (
        <Image
          name={name}
          accessibilityLabel={alt ?? ''}
          className={_classes.image()}
          style={promoCardImageFillStyle}
          onError={() => setFailedName(name)}
        />
      )}
    </View>
  );
};
