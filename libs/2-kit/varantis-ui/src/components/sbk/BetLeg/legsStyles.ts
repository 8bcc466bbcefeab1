/*
 * Styles the rows of a bet's legs, where a bullet column with a connecting pole stands beside a
 * text column. Class names come from two variant tables, one for the slots of a row and one for
 * the dot. Bullet dimensions come from a function as pixel numbers instead, since they are
 * computed from avatarPixels. The bulletSize given to the table and the size given to the function
 * have to agree, or the text gets the top padding of another bullet than the one drawn.
 */
import { tv } from '../../../styling/tv';
import { avatarPixels } from '../../core/Avatar/avatarPixels';
import type { SizeToken } from '../../core/Image/sizes';

/**
 * A variant that adds no class by itself, declared with both values so that compoundVariants can
 * test it as true or as false.
 */
const flag = { true: {}, false: {} };

/**
 * The pole is drawn in pieces: two absolute halves inside the bullet's wrapper, which the bullet
 * overlaps with z-10, and poleBottom, which grows to fill the rest of the column and takes its
 * minimum height from legSpacing. showBulletOnly shrinks the text to one transparent pixel instead
 * of removing it.
 */
export const legsStyles = tv({
  slots: {
    list: '',
    legRow: 'flex-row gap-xs',
    bulletColumn: 'items-center',
    bulletWrapper: 'relative items-center justify-center',
    poleTop: 'absolute top-0 h-1/2 w-px bg-fg-subtle',
    poleWrapperBottom: 'absolute bottom-0 h-1/2 w-px bg-fg-subtle',
    bulletContainer: 'z-10',
    poleBottom: '-mb-px w-px grow bg-fg-subtle',
    textColumn: 'min-w-0 flex-1',
    text: 'text-fg-default',
    description: 'body-sm mt-[2px] text-fg-moderate',
  },
  variants: {
    boldText: { true: { text: 'body-sm-bold' }, false: { text: 'body-sm' } },
    isTitle: { true: { text: 'display-sm-bold', bulletColumn: 'justify-center' } },
    isSingleLeg: { true: { text: 'heading-md-bold', textColumn: 'mt-xs' } },
    hideBullet: { true: { bulletWrapper: 'opacity-0', bulletColumn: 'mr-0 w-0' } },
    showBulletOnly: { true: { textColumn: 'absolute size-px overflow-hidden opacity-0' } },
    strikethrough: { true: { text: 'text-fg-subtle line-through' } },
    isFirstLeg: { true: { textColumn: 'pr-[52px]' } },
    legSpacing: {
      0: { poleBottom: '!min-h-0' },
      '2xs': { poleBottom: 'min-h-2xs' },
      xs: { poleBottom: 'min-h-xs' },
      sm: { poleBottom: 'min-h-sm' },
      md: { poleBottom: 'min-h-md' },
      lg: { poleBottom: 'min-h-lg' },
      xl: { poleBottom: 'min-h-xl' },
      '2xl': { poleBottom: 'min-h-2xl' },
    },
    bulletSize: { '2xs': {}, xs: {}, sm: {}, md: {}, lg: {}, xl: {}, '2xl': {} },
    isLastLeg: flag,
    hasEventDetails: flag,
    isEventDetails: flag,
    _isWeb: flag,
  },
  compoundVariants: [
    { isLastLeg: false, class: { textColumn: 'pb-2xs' } },
    { hideBullet: true, _isWeb: false, class: { textColumn: 'ml-xs' } },
    { isEventDetails: true, isFirstLeg: true, class: { textColumn: '!pr-0' } },
    { isEventDetails: true, _isWeb: false, class: { textColumn: '!ml-0' } },
    { isSingleLeg: true, hasEventDetails: true, class: { textColumn: '!mt-2xs' } },
    {
      showBulletOnly: true,
      isLastLeg: false,
      isTitle: true,
      _isWeb: true,
      class: { bulletWrapper: 'mt-1', poleBottom: 'h-xs min-h-0 grow-0' },
    },
    { isTitle: true, _isWeb: false, class: { poleBottom: 'min-h-2' } },
    { bulletSize: 'lg', class: { textColumn: 'pt-px' } },
    { bulletSize: 'xl', class: { textColumn: 'pt-2xs pb-xs' } },
    { isTitle: true, bulletSize: 'xl', class: { textColumn: 'pt-0 pb-0' } },
    { bulletSize: '2xl', class: { textColumn: 'pt-xs' } },
  ],
  defaultVariants: { boldText: false, isTitle: false, isSingleLeg: false, bulletSize: 'sm', legSpacing: '2xs' },
});

export const bulletStyles = tv({
  base: 'size-2 rounded-full',
  variants: { type: { filled: 'bg-fg-subtle', hollow: 'border border-fg-subtle bg-bg-default' } },
  defaultVariants: { type: 'hollow' },
});

/** Never under 16, so that the poles of small and large bullets line up. */
export function getLegBulletLayoutStyles(size: SizeToken = 'sm') {
  const width = avatarPixels[size];
  // A bullet 12 wide gets a box of 16, one 24 wide a box of 24. The wrapper keeps the bullet's own
  // width and is centred in the wider column.
  const box = Math.max(width, 16);
  return { bulletColumn: { width: box }, bulletWrapper: { width, height: box } };
}
