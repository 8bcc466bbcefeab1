/*
 * Draws the logo from SVG text, picking the light or the dark drawing by the theme's mode. The
 * wrapping view is one image to a screen reader, with a label of its own.
 */
import { View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { useVUITheme } from '../../../theme/useVUITheme';
import { RG_LOGO_MA_DARK_SVG, RG_LOGO_MA_LIGHT_SVG } from './artwork';

export const RgLogoMa = ({ width = 203, height = 24 }: { width?: number; height?: number }) => (
  <View accessible role="img" aria-label="Massachusetts responsible gaming">
    <SvgXml
      xml={useVUITheme().mode === 'dark' ? RG_LOGO_MA_DARK_SVG : RG_LOGO_MA_LIGHT_SVG}
      width={width}
      height={height}
    />
  </View>
);
