/*
 * Holds the class names for each part of the avatar and its corner mark. useAvatar picks the
 * avatar's variants and AvatarSlot the slot's, each calling only the slot functions it needs.
 */
import { tv } from '../../../styling/tv';

/**
 * Wrapper and container take the same size, so the clipping box fills the outer one.
 */
const square = (classes: string) => ({ wrapper: classes, container: classes });

/**
 * The size steps repeat the pixels of avatarPixels, so change both together. `team` adds no
 * background class, which is why useAvatar also picks it for tokens and raw colours: those are
 * painted inline. Hiding the border only makes it transparent, so its width remains and the
 * content does not shift.
 */
export const AvatarStyles = tv({
  base: 'vui__avatar',
  slots: {
    wrapper: 'relative inline-flex overflow-visible',
    container: 'relative box-border overflow-hidden items-center justify-center aspect-square',
    imageWrapper: 'relative z-[1] p-px aspect-square overflow-hidden',
    bgElementWrapper: 'absolute inset-0 z-0',
    iconElementWrapper: 'absolute inset-0 z-[1] items-center justify-center',
    slot: 'absolute items-center justify-center z-20',
  },
  variants: {
    size: {
      '2xs': square('w-[8px] h-[8px]'),
      xs: square('w-[10px] h-[10px]'),
      sm: square('w-[12px] h-[12px]'),
      md: square('w-[16px] h-[16px]'),
      lg: square('w-[18px] h-[18px]'),
      xl: square('w-[24px] h-[24px]'),
      '2xl': square('w-[36px] h-[36px]'),
      '3xl': square('w-[48px] h-[48px]'),
      '4xl': square('w-[64px] h-[64px]'),
      '5xl': square('w-[72px] h-[72px]'),
    },
    type: { circle: { container: 'rounded-full' }, portrait: { container: 'rounded-none' } },
    bgColor: { neutral: { container: 'bg-bg-layer-two' }, team: {} },
    border: {
      1: { container: 'border border-solid' },
      2: { container: 'border-2 border-solid' },
      4: { container: 'border-4 border-solid' },
      none: { container: 'border-0' },
    },
    showBorder: { true: { container: 'border-border-default' }, false: { container: 'border-transparent' } },
    slotShape: { circle: { slot: 'rounded-full' }, square: { slot: 'rounded-none' } },
    slotShowBorder: { true: { slot: 'border border-solid border-fg-subtle' }, false: {} },
    slotAlign: { left: { slot: 'bottom-0 left-0' }, right: { slot: 'bottom-0 right-0' } },
  },
  defaultVariants: {
    size: '2xl',
    type: 'circle',
    bgColor: 'neutral',
    border: 1,
    showBorder: true,
    slotShape: 'circle',
    slotShowBorder: true,
  },
});
