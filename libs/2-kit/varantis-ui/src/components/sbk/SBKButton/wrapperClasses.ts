/**
 * Rewrites the class string of a button's wrapper by splitting it at the spaces and dropping or
 * swapping whole names. The strip helpers run first and addMinPaddingY after them, or its `py-px`
 * would be stripped again.
 */
export const borderRadiusMap = {
  full: 'rounded-full',
  rounded: 'rounded-lg',
  sm: 'rounded-sm',
  md: 'rounded-md',
  lg: 'rounded-lg',
  xl: 'rounded-xl',
  '2xl': 'rounded-2xl',
  none: 'rounded-none',
};

const without = (classes: string, unwanted: RegExp) =>
  classes
    .split(' ')
    .filter((name) => !unwanted.test(name))
    .join(' ');

const renamed = (classes: string, names: Record<string, string>) =>
  classes
    .split(' ')
    .map((name) => names[name] ?? name)
    .join(' ');

// Written out, since the style sheet holds only the classes that stand in the code.
const LEAST_HEIGHTS = { 'h-6': 'min-h-6', 'h-8': 'min-h-8', 'h-11': 'min-h-11', 'h-12': 'min-h-12' };
const FIXED_HEIGHTS = { 'min-h-5': 'h-5', 'min-h-6': 'h-6', 'min-h-8': 'h-8', 'min-h-11': 'h-11', 'min-h-12': 'h-12' };

const stripPaddingY = (classes: string) => without(classes, /^py-/);
export const stripAvatarPadding = stripPaddingY;
/**
 * `py-xs h-8 w-full` becomes `min-h-8 w-full`, so the button may grow with its content but not
 * fall below that height.
 */
export const stripAvatarConstraints = (classes: string) => renamed(stripPaddingY(classes), LEAST_HEIGHTS);
export const stripBorderRadius = (classes: string) => without(classes, /^!?rounded-/);

/**
 * Only `lg` gains padding here. Without `fluid`, `min-h-12 w-full` turns into `h-12 w-auto`; a
 * height that the table lacks passes unchanged.
 */
export function addMinPaddingY(classes: string, size: string | undefined, fluid: boolean | undefined): string {
  const sized = fluid ? classes : renamed(classes, FIXED_HEIGHTS).replace('w-full', 'w-auto');
  if (size === 'lg') return `${sized} py-px`;
  return size === 'xs' || size === 'sm' ? `${sized} justify-center` : sized;
}
