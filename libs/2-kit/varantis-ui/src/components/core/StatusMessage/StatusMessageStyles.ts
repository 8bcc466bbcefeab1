/*
 * Class recipes for a status line, for one detail row and for the wrapping list of details.
 * Calling a recipe gives one function per slot, and each returns the class string of its part.
 */
import { tv } from '../../../styling/tv';

/**
 * Size sets the gap and the type of the text, while status sets only the text colour. There is no
 * default status, so without one the text gets no colour class from here.
 */
export const StatusMessageStyles = tv({
  slots: {
    container: 'w-full flex-row items-center justify-start',
    iconWrapper: 'shrink-0',
    text: 'min-w-0 flex-1',
  },
  variants: {
    size: {
      md: { container: 'gap-1', text: 'body-md' },
      lg: { container: 'gap-1.5', text: 'body-lg' },
      xl: { container: 'gap-2', text: 'body-xl' },
    },
    status: {
      primary: { text: 'text-fg-primary' },
      alert: { text: 'text-status-alert-strong' },
      positive: { text: 'text-status-positive' },
      negative: { text: 'text-status-negative' },
      info: { text: 'text-status-informational' },
      disabled: { text: 'text-fg-moderate' },
    },
  },
  defaultVariants: { size: 'md' },
});

export const StatusMessageDetailStyles = tv({
  slots: { row: 'max-w-full shrink-0 flex-row items-center gap-1' },
});

export const StatusMessageValidationStyles = tv({
  slots: {
    container: 'vui__status-message-validation vui__fadein w-full min-w-0 flex-row flex-wrap items-center gap-2',
  },
});
