import { useMemo } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { toQR } from 'toqr';

/** Readers need a light edge, four squares wide. */
const QUIET = 4;

/** One path for all dark squares. */
function draw(value: string): { path: string; size: number } {
  const squares = toQR(value);
  const size = Math.sqrt(squares.length);
  let path = '';
  squares.forEach((isDark, index) => {
    // A little larger than its place, or thin lines would show between neighbours.
    if (isDark) path += `M${index % size} ${Math.floor(index / size)}h1.02v1.02h-1.02z`;
  });
  return { path, size };
}

/** Dark on light in every theme, or many readers don't see it. */
export function QrCode({ value, width = 220 }: { value: string; width?: number }) {
  const { path, size } = useMemo(() => draw(value), [value]);
  const whole = size + 2 * QUIET;
  return (
    <View
      className="self-center overflow-hidden rounded-md bg-fg-global-white"
      role="img"
      accessibilityLabel="QR code"
      testID="registration-qr-code"
    >
      <Svg width={width} height={width} viewBox={`${-QUIET} ${-QUIET} ${whole} ${whole}`}>
        <Path d={path} fill="#000" />
      </Svg>
    </View>
  );
}
