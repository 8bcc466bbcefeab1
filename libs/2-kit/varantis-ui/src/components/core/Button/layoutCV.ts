/*
 * Lists the rows that arrange the button's inside: gaps, alignment, width and the place of the
 * right icon. Several rows can hold at once and each adds its share. A "md" button with text and a
 * left icon, not fluid, gets gap-x-2, justify-center and w-auto from three rows.
 */
import type { CompoundRow } from './rows';

const inner = (classes: string, conditions: Record<string, unknown>): CompoundRow => ({
  ...conditions,
  class: { vui__button_inner: classes },
});

/**
 * The gap rows ask for iconOnly to be false, so an icon on its own gets no gap. The right icon is
 * taken out of the flow only when fluid.
 */
export const layoutCV: CompoundRow[] = [
  inner('gap-x-2', { hasIcon: true, iconOnly: false, size: ['md', 'lg'] }),
  inner('gap-x-1', { hasIcon: true, iconOnly: false, size: ['xs', 'sm'] }),
  inner('gap-x-2', { hasRightIcon: true, iconOnly: false, size: ['md', 'lg'] }),
  inner('gap-x-1', { hasRightIcon: true, iconOnly: false, size: ['xs', 'sm'] }),
  inner('justify-between', { hasRightIcon: true }),
  inner('justify-center', { hasRightIcon: false }),
  { fluid: true, class: { vui__button_inner: 'w-full', vui__button_spacer: 'block' } },
  inner('w-auto', { fluid: false }),
  inner('flex-none', { hasDescription: true, size: ['md', 'lg'] }),
  { hasDescription: true, hasRightIcon: true, fluid: false, class: { vui__button_description: 'pr-2' } },
  { hasDescription: true, hasRightIcon: true, fluid: true, class: { vui__button_description: 'pr-0' } },
  { hasDescription: true, class: { vui__button_text: 'self-center' } },
  {
    fluid: true,
    hasRightIcon: true,
    _isWeb: true,
    class: { vui__button_icon_right: 'absolute right-md top-1/2 -translate-y-1/2' },
  },
  {
    fluid: true,
    hasRightIcon: true,
    _isWeb: false,
    class: { vui__button_icon_right: 'absolute right-2 top-1/2 -translate-y-1/2' },
  },
];
