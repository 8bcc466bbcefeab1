/*
 * Builds the class recipe for text out of `typographyMap`. A pair of variant and size becomes a
 * compound row: body with md adds `body-md` to the base class.
 */
import { tv } from '../../../styling/tv';
import { type TypographySize, type TypographyVariant, typographyMap } from './typographyMap';

/**
 * `Object.fromEntries` forgets its literal keys, so the cast names them again.
 */
const sizes = Object.fromEntries(Object.keys(typographyMap.display).map((size) => [size, ''])) as Record<
  TypographySize,
  string
>;

export const TypographyStyles = tv({
  base: 'vui__typography',
  variants: {
    variant: { display: '', heading: '', body: '' },
    size: sizes,
    _isWeb: { true: '', false: '' },
  },
  compoundVariants: (Object.keys(typographyMap) as TypographyVariant[]).flatMap((variant) =>
    Object.entries(typographyMap[variant]).map(([size, className]) => ({
      variant,
      size: size as TypographySize,
      class: className as string,
    })),
  ),
  defaultVariants: { variant: 'body', size: 'md' },
});
