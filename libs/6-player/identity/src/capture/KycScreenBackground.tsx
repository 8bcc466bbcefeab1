/*
 * Lays the default background behind its children and, outside the web and for one brand only,
 * faint rings between the two. The drawing lets touches through, so it can't block a button.
 */
import { BRANDS, getBrand } from '@varantis/core-buildtime-config';
import { useThemeVar } from '@varantis/ui/theme';
import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

/**
 * The radii grow by 50 and the stroke is 14 wide, which leaves gaps of 36. All share a centre on
 * the lower edge, so only the upper halves show.
 */
const RINGS = [60, 110, 160, 210, 260];

/** Rings like those of a seal, rising from the lower edge. */
function Drawing() {
  const color = useThemeVar('--color-fg-default');
  return (
    <View pointerEvents="none" className="absolute bottom-0 h-[375px]" style={{ left: -40, right: -40, opacity: 0.05 }}>
      <Svg width="100%" height="100%" viewBox="0 0 470 375" preserveAspectRatio="xMidYMax slice">
        {RINGS.map((radius) => (
          <Circle key={radius} cx={235} cy={375} r={radius} stroke={color} strokeWidth={14} fill="none" />
        ))}
      </Svg>
    </View>
  );
}

/** Behind the screens on which documents are photographed. */
export const KycScreenBackground = ({ children }: { children: ReactNode }) => (
  <View className="flex-1 overflow-hidden bg-bg-default">
    {Platform.OS !== 'web' && getBrand() === BRANDS.VARANTIS && <Drawing />}
    {children}
  </View>
);
