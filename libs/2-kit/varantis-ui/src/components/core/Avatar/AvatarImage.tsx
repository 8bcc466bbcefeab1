/*
 * Draws the two inner layers of the avatar from the bundle useAvatar returns. The background
 * element lies at z-index 0 and the picture or icon at 1, so the picture stays on top.
 */
import { Image as ExpoImage } from 'expo-image';
import { View } from 'react-native';
import type { AvatarBundle } from './useAvatar';

const FILL = { width: '100%', height: '100%' } as const;

export const AvatarImage = ({ _props }: AvatarBundle) => {
  const { _classes, _resolvedImage, _sizeMap, _sizeStyle, src, altText } = _props;
  // A given icon wins over `src`; with neither, nothing is drawn.
  if (_resolvedImage) return <View className={_classes.iconElementWrapper()}>{_resolvedImage}</View>;
  if (!src) return null;
  return (
    <View className={_classes.imageWrapper()} style={[_sizeMap, _sizeStyle]}>
      <ExpoImage
        source={src}
        style={FILL}
        contentFit="contain"
        // On the web, `alt` does not reach the image.
        accessibilityLabel={altText ?? 'Avatar image'}
        transition={200}
        cachePolicy="disk"
      />
    </View>
  );
};

export const AvatarBgElement = ({ _props }: AvatarBundle) =>
  _props._hasBgElement ? <View className={_props._classes.bgElementWrapper()}>{_props.bgElement}</View> : null;
