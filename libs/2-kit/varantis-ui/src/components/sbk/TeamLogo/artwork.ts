import { getContrast, getReadableColor, parseColor } from '../../../theme/colorMath';

// The drawings use no gradients or clip paths: these go by id, and a browser resolves an id to its
// first owner, which may lie in a hidden screen.

export interface ArtworkProps {
  fill?: string;
  secondaryfill?: string;
  width?: number | string;
  height?: number | string;
  /** The background it stands on, so that a black shirt shows on black and a white one on white. */
  mode?: 'light' | 'dark';
  accessibilityLabel?: string;
}

export const svgProps = ({ width, height, accessibilityLabel }: ArtworkProps) => ({
  width: width || '100%',
  height: height || '100%',
  viewBox: '0 0 24 24',
  ...(accessibilityLabel && ({ role: 'img', 'aria-label': accessibilityLabel } as const)),
});

export const outlineProps = (mode: ArtworkProps['mode']) =>
  ({
    fill: 'none',
    stroke: mode === 'dark' ? '#FFFFFF' : '#000000',
    strokeOpacity: mode === 'dark' ? 0.4 : 0.3,
    strokeWidth: 0.6,
    strokeLinejoin: 'round',
  }) as const;

/** The wanted colour where it stands out from the ground, else black or white. */
export function inkOn(ground: string, wanted?: string): string {
  const groundColor = parseColor(ground);
  const wantedColor = parseColor(wanted ?? '');
  if (!groundColor) return '#FFFFFF';
  return wanted && wantedColor && getContrast(groundColor, wantedColor) >= 2.2 ? wanted : getReadableColor(groundColor);
}
