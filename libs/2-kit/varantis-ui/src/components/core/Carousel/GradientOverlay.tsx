/*
 * Lays a fade over one side of the strip, hinting at more slides there. It subscribes to its edge
 * and goes away when the strip reaches it; forceFade keeps it mounted there, with zero opacity.
 * Touches pass through to the slides.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useValue, type Observable } from '@varantis/state';

const FADE_COLORS = { light: 'rgba(255,255,255,1)', dark: 'rgba(0,0,0,1)' };

interface GradientOverlayProps {
  position: 'left' | 'right';
  $atEdge: Observable<boolean>;
  fadeType?: 'light' | 'dark';
  fadeColor?: string;
  topOffset?: number;
  bottomOffset?: number;
  forceFade?: boolean;
}

export function GradientOverlay(props: GradientOverlayProps) {
  const { position, $atEdge, fadeType, fadeColor, topOffset = 0, bottomOffset = 0, forceFade = false } = props;
  const isAtEdge = useValue($atEdge);
  if (isAtEdge && !forceFade) return null;
  // An empty color falls back to the table just as a missing one does, because of || instead of
  // ??.
  const color = fadeColor || FADE_COLORS[fadeType ?? 'light'];
  return (
    <LinearGradient
      colors={position === 'left' ? [color, 'transparent'] : ['transparent', color]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      pointerEvents="none"
      style={{
        position: 'absolute',
        [position]: 0,
        top: topOffset,
        bottom: bottomOffset,
        width: fadeType === 'dark' ? 16 : 32,
        opacity: isAtEdge ? 0 : 1,
      }}
    />
  );
}
