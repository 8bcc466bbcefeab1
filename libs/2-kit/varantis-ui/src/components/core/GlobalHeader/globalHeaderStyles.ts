import { tv } from '../../../styling/tv';

export const GlobalHeaderStyles = tv({
  slots: {
    wrapper: 'vui__global-header w-full flex-col',
    content: 'w-full flex-row items-center',
    left: 'min-w-0 flex-1 flex-row items-center',
    right: 'ml-xs shrink-0 flex-row items-center gap-xs',
    titleRow: 'min-w-0 flex-1 flex-row items-center gap-2xs',
    backButton: '',
    secondaryRow: 'w-full flex-row items-center justify-between px-lg py-2xs',
    secondaryRowLeft: 'flex-row items-center gap-md',
    secondaryRowRight: 'flex-row items-center gap-md',
    // As high with a balance as without one, so that a login moves no page.
    mainRow: 'min-h-17 w-full max-w-[1568px] flex-row items-center gap-md self-center px-lg py-2xs',
    mainRowLeft: 'shrink-0 flex-row items-center gap-md',
    spacer: 'flex-1',
    trailingGroup: 'shrink-0 flex-row items-center gap-sm',
    // Its place is kept until the balance and the credits are known: the buttons beside it would move.
    balance: 'min-w-36',
    balanceDivider: 'h-6 w-px bg-fg-subtle',
    balanceGroup: 'flex-col items-end',
    searchPlaceholder: 'h-9 w-[240px] rounded-full bg-neutrals-opacity-20',
  },
  variants: {
    designType: {
      sbk: { content: 'px-sm pt-2xs pb-xs', left: 'gap-sm' },
      'sbk-web': { content: 'px-sm py-xs', left: 'gap-sm' },
      casino: { content: 'px-sm py-xs', backButton: '-ml-xs mr-xs' },
    },
    isTight: { true: { right: 'gap-2xs' }, false: {} },
    showBorder: { true: { wrapper: 'border-b border-solid border-fg-minimal' }, false: {} },
  },
  defaultVariants: { designType: 'sbk', showBorder: false, isTight: false },
});
