import { Platform, type TextStyle } from 'react-native';
import type { TypographySize } from '../../core/Typography';
import type { ScoreFont, ScoreSize, ScoreVariant, ScoreWeight } from './types';

// One and two digits share a width, so that a row stands still when 9 turns into 10.
const boxes: Record<ScoreSize, { height: string; narrow: string; wide: string }> = {
  xs: { height: 'h-6', narrow: 'min-w-7', wide: 'min-w-9' },
  sm: { height: 'h-7', narrow: 'min-w-8', wide: 'min-w-10' },
  md: { height: 'h-8', narrow: 'min-w-9', wide: 'min-w-12' },
  lg: { height: 'h-10', narrow: 'min-w-11', wide: 'min-w-14' },
  xl: { height: 'h-12', narrow: 'min-w-13', wide: 'min-w-17' },
  '2xl': { height: 'h-14', narrow: 'min-w-16', wide: 'min-w-20' },
  '3xl': { height: 'h-16', narrow: 'min-w-19', wide: 'min-w-25' },
};

export function getScoreClassName({
  size = 'xs',
  variant = 'default',
  scoreLength = 1,
  _isWeb = false,
}: {
  size?: ScoreSize;
  variant?: ScoreVariant;
  scoreLength?: number;
  _isWeb?: boolean;
}): string {
  const box = boxes[size] ?? boxes.xs;
  const surface = variant === 'minimal' ? '' : ' border border-highlight-accent-subtle bg-highlight-accent-minimal';
  const width = scoreLength > 2 ? box.wide : box.narrow;
  return `justify-center rounded-sm px-0.5 ${box.height} ${width}${surface}${_isWeb ? ' select-none' : ''}`;
}

/** The body font has no size above "xl". */
const cappedSize = (size: ScoreSize, font: ScoreFont): ScoreSize =>
  font === 'body' && (size === '2xl' || size === '3xl') ? 'xl' : size;

export const scoreTypeSize = (size: ScoreSize, font: ScoreFont, weight: ScoreWeight): TypographySize =>
  weight === 'bold' ? `${cappedSize(size, font)}-bold` : cappedSize(size, font);

const lifts: Record<ScoreSize, number> = { xs: 3, sm: 3.6, md: 4.2, lg: 4.8, xl: 6, '2xl': 7.2, '3xl': 9.6 };

export const superscriptStyle = (size: ScoreSize, font: ScoreFont) => ({
  transform: [{ scale: 0.7 }, { translateY: -(lifts[cappedSize(size, font)] ?? lifts.xs) }],
});

/** A phone can't clip a gradient to text without a mask for each score, so there the colour stays plain. */
export const gradientFill =
  Platform.OS === 'web'
    ? ({
        backgroundImage: 'linear-gradient(to bottom, currentColor, color-mix(in srgb, currentColor 80%, black))',
        backgroundClip: 'text',
        WebkitTextFillColor: 'transparent',
      } as TextStyle)
    : undefined;
