/*
 * Styles both looks of the code field and the boxes drawn for its digits. In the "boxes" look the
 * text box lies over the whole frame, which must stay relative to hold it, while the digits are
 * drawn separately.
 */
import { tv } from '../../../styling/tv';

/**
 * isFocused has no classes of its own and acts through the compound variant for "line"; in the
 * "boxes" look, isActive marks the focused place instead.
 */
export const CodeFieldStyles = tv({
  slots: {
    frame: 'relative w-full',
    entry: 'p-0 outline-none',
    boxes: 'w-full flex-row gap-2',
    box: 'h-14 min-w-0 flex-1 items-center justify-center rounded-md border border-fg-subtle bg-bg-default',
    caret: 'h-6 w-0.5 bg-fg-default',
  },
  variants: {
    look: {
      // Almost invisible, not quite: a phone takes what can't be seen at all away from screen readers.
      boxes: { entry: 'absolute inset-0 size-full text-[16px] text-transparent opacity-[0.02]' },
      line: {
        frame: 'h-12 justify-center rounded-sm border border-fg-subtle px-3',
        entry: 'body-lg size-full bg-transparent text-left text-fg-default',
      },
    },
    isFocused: { true: {}, false: {} },
    isActive: { true: { box: 'border-2 border-fg-focus' }, false: {} },
    error: { true: { box: 'border-status-negative' }, false: {} },
    disabled: { true: { frame: 'opacity-50' }, false: {} },
  },
  compoundVariants: [
    { look: 'line', isFocused: true, class: { frame: 'border-2 border-fg-default' } },
    { look: 'line', error: true, class: { frame: 'border-status-negative' } },
  ],
  defaultVariants: { look: 'boxes', isFocused: false, isActive: false, error: false, disabled: false },
});
