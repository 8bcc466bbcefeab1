import { type DimensionValue, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import type { Picture } from '../assets/types';
import { SplashPicture } from '../splash/SplashPicture';

interface BrandLogoProps {
  logoImage?: Picture | null;
  /** A vector logo as text. */
  logoSvg?: string | null;
  width?: number | `${number}%` | null;
  height?: number;
  /** Takes the place of every colour that the vector logo marks as its fill. */
  primaryColor?: string;
  accessibilityLabel?: string;
}

const FILL = /var\(--\w*LogoFill\)/g;

export function BrandLogo({ logoImage, logoSvg, height, primaryColor, ...props }: BrandLogoProps) {
  const { width = 200, accessibilityLabel = 'Brand logo' } = props;
  if (logoImage) {
    return (
      <SplashPicture
        source={logoImage}
        fit="contain"
        label={accessibilityLabel}
        style={{
          width: (width ?? '100%') as DimensionValue,
          ...(height === undefined ? { aspectRatio: 3 } : { height }),
        }}
      />
    );
  }
  if (!logoSvg) return null;
  return (
    // The box speaks for the drawing, and in a browser lifts it above a picture behind both.
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={accessibilityLabel}
      style={{ width: (width || '100%') as DimensionValue, height }}
    >
      <SvgXml xml={primaryColor ? logoSvg.replace(FILL, primaryColor) : logoSvg} width="100%" height={height} />
    </View>
  );
}
