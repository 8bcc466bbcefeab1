/** Variant and size to the class of the type scale. */
export const typographyMap = {
  display: {
    '3xl': 'display-3xl',
    '3xl-bold': 'display-3xl-bold',
    '2xl': 'display-2xl',
    '2xl-bold': 'display-2xl-bold',
    xl: 'display-xl',
    'xl-bold': 'display-xl-bold',
    lg: 'display-lg',
    'lg-bold': 'display-lg-bold',
    md: 'display-md',
    'md-bold': 'display-md-bold',
    sm: 'display-sm',
    'sm-bold': 'display-sm-bold',
    xs: 'display-xs',
    'xs-bold': 'display-xs-bold',
  },
  heading: {
    '2xl': 'heading-2xl',
    '2xl-bold': 'heading-2xl-bold',
    xl: 'heading-xl',
    'xl-bold': 'heading-xl-bold',
    lg: 'heading-lg',
    'lg-bold': 'heading-lg-bold',
    md: 'heading-md',
    'md-bold': 'heading-md-bold',
    sm: 'heading-sm',
    'sm-bold': 'heading-sm-bold',
    xs: 'heading-xs',
    'xs-bold': 'heading-xs-bold',
  },
  body: {
    xl: 'body-xl',
    'xl-bold': 'body-xl-bold',
    lg: 'body-lg',
    'lg-bold': 'body-lg-bold',
    md: 'body-md',
    'md-bold': 'body-md-bold',
    sm: 'body-sm',
    'sm-bold': 'body-sm-bold',
    xs: 'body-xs',
    'xs-bold': 'body-xs-bold',
  },
} as const;

/**
 * Follows the map's keys, so a variant added there is accepted here at once; the variants in
 * `TypographyStyles` are listed by hand and need it too.
 */
export type TypographyVariant = keyof typeof typographyMap;
/**
 * Display has the longest list and speaks for the others. A heading of '3xl' therefore compiles
 * though the map has no class for it, and a size added to heading or body alone would be missing
 * from this type.
 */
export type TypographySize = keyof (typeof typographyMap)['display'];
