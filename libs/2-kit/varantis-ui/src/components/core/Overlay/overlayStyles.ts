import { tv } from '../../../styling/tv';

export const overlayStyles = tv({
  slots: {
    container: 'vui__overlay flex-1',
    backdrop: 'vui__overlay-backdrop flex-1 bg-neutrals-black',
    // Focus rests on the panel until the keyboard moves on; a ring around all of it says nothing.
    panel: 'vui__overlay-panel relative flex-col overflow-hidden bg-bg-default outline-none dark:border-fg-subtle/40',
    // The title may hold anything, so the text itself carries the alignment.
    text: '',
    titleGroup: 'gap-2',
    header: 'vui__overlay-header',
    body: 'vui__overlay-body',
    list: 'vui__overlay-list gap-3',
    listItem: 'flex-row gap-2',
    listItemNumber: 'min-w-5',
    divider: 'h-px w-full bg-fg-minimal',
    ctaContainer: 'vui__overlay-ctas w-full gap-2',
    belowCtas: 'w-full',
  },
  variants: {
    type: {
      modal: {
        container: 'items-center justify-center',
        panel: 'rounded-lg dark:border',
        ctaContainer: 'px-6',
        belowCtas: 'px-6',
      },
      'half-sheet': {
        container: 'items-center justify-end',
        panel: 'w-full rounded-t-lg dark:border dark:border-b-0',
        ctaContainer: 'mt-auto px-4',
        belowCtas: 'px-4',
      },
      sheet: {
        panel: 'w-full flex-1',
        ctaContainer: 'mt-auto max-w-[640px] self-center px-4',
        belowCtas: 'max-w-[640px] self-center px-4',
      },
    },
    floats: { true: { container: 'items-center justify-center', panel: 'rounded-lg dark:border' }, false: {} },
    textAlign: {
      center: { text: 'text-center', titleGroup: 'items-center', header: 'items-center' },
      left: { text: 'text-left', titleGroup: 'items-start', header: 'items-start' },
    },
    // Children that scroll by themselves, or fill a full-screen sheet, need the panel's height handed on.
    fillsPanel: { true: { body: 'shrink grow' }, false: {} },
    ctaInline: {
      true: { ctaContainer: 'flex-row' },
      false: { ctaContainer: 'flex-col' },
    },
  },
  defaultVariants: { type: 'modal', textAlign: 'center', ctaInline: true },
});

type Slots = ReturnType<typeof overlayStyles>;
export type OverlayStyleClasses = { [Slot in Exclude<keyof Slots, 'base'>]: string };
