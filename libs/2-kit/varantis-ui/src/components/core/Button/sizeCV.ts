/*
 * Lists the rows that set height and padding of the wrapper by size. They fall into groups by
 * type, variant and whether there is only an icon, and a button can meet rows of more than one
 * group.
 */
import { type CompoundRow, wrapper } from './rows';

/**
 * Null in the variant list lets these rows hold when no variant is set, and leaves the pill out.
 * Tertiary is missing from the types because it has rows of its own.
 */
const standard = {
  type: ['primary', 'secondary', 'destructive', 'minimal', 'base', 'skeleton', 'ghost'],
  variant: ['loyalty', null],
};
/**
 * No variant is named here, so a tertiary pill meets these rows as well as the pill's.
 */
const tertiary = { type: 'tertiary' };
const pill = { variant: 'pill' };
const iconOnly = { iconOnly: true };

/**
 * A "md" button with a description meets both the h-11 row and the later h-auto min-h-11 row, so
 * keep the height rows in this order. The icon-only rows use important classes because the type's
 * rows hold too: !px-3 has to beat px-6.
 */
export const sizeCV: CompoundRow[] = [
  wrapper('h-6 px-2 py-1', { ...standard, size: 'xs', _isWeb: true }),
  wrapper('min-h-6 px-2 py-0', { ...standard, size: 'xs', _isWeb: false }),
  wrapper('h-8 px-3 py-1', { ...standard, size: 'sm' }),
  wrapper('px-6 py-2', { ...standard, size: ['md', 'lg'], hasDescription: false }),
  wrapper('px-6 py-1', { ...standard, size: ['md', 'lg'], hasDescription: true }),
  wrapper('h-11', { ...standard, size: 'md' }),
  wrapper('h-12', { ...standard, size: 'lg' }),
  // In a narrow place a description takes two lines, and the button grows with them.
  wrapper('h-auto min-h-11', { ...standard, size: 'md', hasDescription: true }),
  wrapper('h-auto min-h-12', { ...standard, size: 'lg', hasDescription: true }),
  wrapper('h-6 px-2 py-1', { ...tertiary, size: 'xs', _isWeb: true }),
  wrapper('min-h-6 px-2 py-0', { ...tertiary, size: 'xs', _isWeb: false }),
  wrapper('h-8 px-3 py-1', { ...tertiary, size: 'sm' }),
  wrapper('h-11 px-6 py-2', { ...tertiary, size: 'md' }),
  wrapper('h-12 px-6 py-2', { ...tertiary, size: 'lg' }),
  wrapper('py-1 px-2 min-h-5', { ...pill, size: 'xs' }),
  wrapper('p-2 min-h-8', { ...pill, size: 'sm' }),
  wrapper('p-3 min-h-11', { ...pill, size: 'md' }),
  wrapper('p-4 min-h-12', { ...pill, size: 'lg' }),
  wrapper('!h-6 !w-6 !px-1 !py-1 justify-center', { ...iconOnly, size: 'xs' }),
  wrapper('!h-8 !w-8 !px-2 !py-2 justify-center', { ...iconOnly, size: 'sm' }),
  wrapper('!h-11 !w-11 !px-3 !py-3 justify-center', { ...iconOnly, size: 'md' }),
  wrapper('!h-12 !w-12 !px-3 !py-3 justify-center', { ...iconOnly, size: 'lg' }),
  wrapper('h-6 min-w-6 p-1 flex items-center justify-center', { ...iconOnly, ...pill, size: 'xs' }),
  wrapper('h-8 min-w-8 p-1 flex items-center justify-center', { ...iconOnly, ...pill, size: 'sm' }),
  wrapper('h-11 min-w-11 p-2 flex items-center justify-center', { ...iconOnly, ...pill, size: 'md' }),
  wrapper('h-12 min-w-12 p-3 flex items-center justify-center', { ...iconOnly, ...pill, size: 'lg' }),
];
