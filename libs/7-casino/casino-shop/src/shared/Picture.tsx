import { Image, type ImageLoadEventData } from 'expo-image';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface PictureProps {
  uri: string;
  /** Without one it carries no meaning of its own. */
  label?: string;
  fit?: 'cover' | 'contain';
  className?: string;
  style?: StyleProp<ViewStyle>;
  onLoad?: (event: ImageLoadEventData) => void;
}

/** A picture of the shop's service, in a frame that the caller sizes. */
export const Picture = ({ uri, label, fit = 'cover', className, style, onLoad }: PictureProps) => (
  <View className={className} style={[{ overflow: 'hidden' }, style]} aria-hidden={!label}>
    <Image
      source={uri}
      alt={label}
      accessibilityLabel={label}
      contentFit={fit}
      transition={200}
      onLoad={onLoad}
      style={{ width: '100%', height: '100%' }}
    />
  </View>
);
