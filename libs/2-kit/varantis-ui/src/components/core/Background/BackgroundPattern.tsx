/*
 * Lays a decorative picture or the caller's own children over the background, without catching
 * touches. A preset supplies defaults, the caller's props override them, and an SVG data URI is
 * decoded to markup for SvgXml to draw.
 */
import { memo, type ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { cx } from '../../../styling/cx';
import { tv } from '../../../styling/tv';

type PatternAlignment = 'inset' | 'leading' | 'trailing' | 'center';

export interface BackgroundPatternProps {
  /** An SVG picture as a data URI; any other image is ignored. */
  image?: string;
  preset?: 'reflectionLeading' | 'reflectionTrailing';
  alignment?: PatternAlignment;
  size?: { width?: ViewStyle['width']; height?: ViewStyle['height'] };
  opacity?: number;
  blendMode?: ViewStyle['mixBlendMode'];
  flip?: boolean;
  /**
   * Puts the pattern in the normal flow instead of absolutely over its parent.
   */
  asBlock?: boolean;
  className?: string;
  children?: ReactNode;
}

const BackgroundPatternStyles = tv({
  base: 'vui__background_pattern overflow-hidden pointer-events-none',
  variants: {
    alignment: {
      inset: 'inset-0',
      leading: 'top-0 left-0',
      trailing: 'top-0 right-0',
      center: 'top-0 left-1/2 -translate-x-1/2',
    },
    asBlock: { true: 'relative', false: 'absolute' },
    flip: { true: '-scale-x-100', false: '' },
  },
  defaultVariants: { alignment: 'inset', asBlock: false, flip: false },
});

/**
 * Captures everything after the first comma; the `s` flag lets the markup contain line breaks.
 */
const SVG_URI = /^data:image\/svg\+xml[^,]*,(.*)$/s;
/**
 * Percent-encoded because decodeSvg decodes it again. Without a kept aspect ratio, the two slanted
 * bands stretch to whatever size the pattern has.
 */
const REFLECTION = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" preserveAspectRatio="none"><path d="M0 0h46L16 100H0z" fill="#fff" fill-opacity=".1"/><path d="M58 0h14L42 100H28z" fill="#fff" fill-opacity=".07"/></svg>',
)}`;

/**
 * Both sides share one picture; the trailing one is mirrored by `flip`.
 */
const presets: Record<NonNullable<BackgroundPatternProps['preset']>, BackgroundPatternProps> = {
  reflectionLeading: { image: REFLECTION, alignment: 'leading', size: { width: '40%', height: '100%' } },
  reflectionTrailing: { image: REFLECTION, alignment: 'trailing', size: { width: '40%', height: '100%' }, flip: true },
};

const decodeSvg = (image?: string): string | undefined => {
  const encoded = SVG_URI.exec(image ?? '')?.[1];
  if (!encoded) return undefined;
  try {
    // Throws on a malformed escape such as `%zz`; the pattern then goes without its picture
    // instead of failing the render.
    return decodeURIComponent(encoded);
  } catch {
    return undefined;
  }
};

export const BackgroundPattern = memo(({ preset, ...own }: BackgroundPatternProps) => {
  // The caller's keys come last, so even one passed as undefined replaces the preset's value:
  // `size: undefined` gives a width of 50, not 40%.
  const {
    image,
    alignment,
    size,
    opacity = 1,
    blendMode,
    flip,
    asBlock,
    className,
    children,
  } = { ...(preset && presets[preset]), ...own };
  // Children take the place of the picture, which is then not decoded at all.
  const xml = children ? undefined : decodeSvg(image);
  return (
    <View
      className={cx(BackgroundPatternStyles({ alignment, asBlock, flip }), className)}
      style={{
        width: size?.width ?? 50,
        height: size?.height ?? '100%',
        opacity,
        ...(blendMode && { mixBlendMode: blendMode }),
      }}
    >
      {xml && <SvgXml xml={xml} width="100%" height="100%" />}
      {children}
    </View>
  );
});
BackgroundPattern.displayName = 'BackgroundPattern';
