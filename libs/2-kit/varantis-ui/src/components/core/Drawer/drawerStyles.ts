import { tv } from '../../../styling/tv';

export const drawerStyles = tv({
  slots: {
    backdrop: 'vui__drawer-backdrop absolute inset-0 bg-neutrals-black',
    panel: 'vui__drawer flex-1 overflow-hidden bg-bg-default outline-none',
    handle: 'vui__drawer-handle w-full items-center justify-center py-2',
    handleBar: 'h-1 w-9 rounded-full bg-fg-subtle',
    header: 'vui__drawer-header w-full',
    footer: 'vui__drawer-footer w-full',
  },
  variants: {
    headerDivider: { true: { header: 'border-b border-border-subtle' }, false: {} },
    footerDivider: { true: { footer: 'border-t border-border-subtle' }, false: {} },
    rounded: { none: {}, md: { panel: 'rounded-t-md' }, lg: { panel: 'rounded-t-lg' } },
    floats: { true: { panel: 'rounded-b-lg' }, false: {} },
    // A dimmed dark page is almost the panel's colour: without the line the panel needs a glow.
    topBorder: {
      // On a wide screen the page goes on beside the panel, in the same white.
      true: {
        panel:
          'border-t border-border-subtle sm:border-x sm:border-border-moderate dark:border-x dark:border-fg-subtle/40',
      },
      false: { panel: 'dark:shadow-[0_0_8px_rgba(255,255,255,0.3)]' },
    },
  },
  defaultVariants: { headerDivider: false, footerDivider: false, rounded: 'lg', topBorder: true },
});
