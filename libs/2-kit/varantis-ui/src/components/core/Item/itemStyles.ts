/*
 * Holds the classes of Item's parts and the variants that change them. `colSpacing` sets the gap
 * between the slots and the main column, `rowSpacing` the one between the rows inside that column.
 * `verticalAlignment` moves only the slots' content. The background on `inner` matters: it covers
 * the swipe options that lie behind the row.
 */
import { tv } from '../../../styling/tv';

export const itemStyles = tv({
  slots: {
    base: 'vui__item w-full overflow-hidden bg-bg-default',
    inner: 'vui__item-inner w-full flex-row bg-bg-default',
    mainArea: 'vui__item-main min-w-0 flex-1 flex-col',
    slotWrapper: 'vui__item-slot flex-col',
    row: 'w-full flex-row items-center justify-between gap-xs',
    rowSlot: '',
  },
  variants: {
    verticalAlignment: {
      top: { slotWrapper: 'justify-start' },
      center: { slotWrapper: 'justify-center' },
      bottom: { slotWrapper: 'justify-end' },
    },
    colSpacing: {
      '2xs': { inner: 'gap-2xs' },
      xs: { inner: 'gap-xs' },
      sm: { inner: 'gap-sm' },
      md: { inner: 'gap-md' },
      lg: { inner: 'gap-lg' },
      xl: { inner: 'gap-xl' },
    },
    rowSpacing: {
      '2xs': { mainArea: 'gap-2xs' },
      xs: { mainArea: 'gap-xs' },
      sm: { mainArea: 'gap-sm' },
      md: { mainArea: 'gap-md' },
      lg: { mainArea: 'gap-lg' },
      xl: { mainArea: 'gap-xl' },
    },
  },
  defaultVariants: { verticalAlignment: 'center', colSpacing: 'xs', rowSpacing: '2xs' },
});
