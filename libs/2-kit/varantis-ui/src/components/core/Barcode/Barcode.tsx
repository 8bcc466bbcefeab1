import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { encodeCode128 } from './code128';

interface BarcodeProps {
  value: string;
  /** Of the thinnest bar. */
  moduleWidth?: number;
  height?: number;
  margin?: number;
  /** A longer code gets thinner bars: cut off, no scanner would read it. */
  maxWidth?: number;
  accessibilityLabel?: string;
}

/** Black on white in every theme, or no scanner would read it. */
export function Barcode({
  value,
  moduleWidth = 2,
  height = 100,
  margin = 10,
  maxWidth = Infinity,
  accessibilityLabel,
}: BarcodeProps) {
  let x = 0;
  let bars = '';
  encodeCode128(value).forEach((width, index) => {
    if (index % 2 === 0) bars += `M${x} 0h${width}v1h-${width}z`;
    x += width;
  });
  const width = Math.min(x * moduleWidth, maxWidth - 2 * margin);
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={accessibilityLabel}
      style={{ padding: margin, backgroundColor: '#FFFFFF' }}
    >
      <Svg width={width} height={height} viewBox={`0 0 ${x} 1`} preserveAspectRatio="none">
        <Path d={bars} fill="#000000" />
      </Svg>
    </View>
  );
}
