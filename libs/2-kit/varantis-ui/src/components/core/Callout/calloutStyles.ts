/*
 * Holds the callout's looks: the classes of its parts for each combination of variants, and three
 * maps from status to icon, title colour and description colour. The classes style the views,
 * while the maps give bare colour names for components that take a colour as a prop. The two
 * describe the same colours, so a change to a status has to be made in both.
 */
import { tv } from '../../../styling/tv';
import type { CalloutStatus } from './types';

/**
 * Each slot is the class list of one part, and a variant adds to the slots it names. Inline turns
 * the container into a row and drops the top margin of the actions, which then stand beside the
 * text. The minimal variant names its own background and border but leaves the text colours to the
 * status. Visible works by opacity alone, so a hidden callout that stays mounted keeps its size.
 * Hover and active classes belong to the web only.
 */
export const CalloutStyles = tv({
  slots: {
    container: 'flex justify-between p-sm w-auto border-solid border-1 rounded-sm overflow-hidden',
    header: 'flex flex-row gap-xs justify-between',
    titleText: 'flex-grow flex-shrink',
    descriptionText: 'm-0',
    iconWrapper: '',
    ctaContainer: 'flex flex-row justify-end gap-xs mt-xs',
    closeButtonWrapper: '',
    closeButton: 'h-6 w-6 flex flex-row items-center justify-center rounded-full border-0 bg-neutrals-transparent',
    contentWrapper: 'flex-col justify-between items-start gap-xs',
    image: 'my-2xs max-w-full h-auto',
  },
  variants: {
    status: {
      default: {
        container: 'bg-bg-layer-two border-fg-moderate',
        titleText: 'text-fg-moderate',
        descriptionText: 'text-fg-moderate',
      },
      alert: {
        container: 'bg-status-alert-minimal border-status-alert',
        titleText: 'text-status-alert-strong',
        descriptionText: 'text-status-alert-strong',
      },
      positive: {
        container: 'bg-status-positive-minimal border-status-positive',
        titleText: 'text-status-positive-strong',
        descriptionText: 'text-fg-default',
      },
      negative: {
        container: 'bg-status-negative-minimal border-status-negative',
        titleText: 'text-status-negative-strong',
        descriptionText: 'text-fg-default',
      },
      info: {
        container: 'bg-status-informational-minimal border-status-informational',
        titleText: 'text-status-informational-strong',
        descriptionText: 'text-fg-default',
      },
      pending: {
        container: 'bg-bg-layer-one border-fg-moderate',
        titleText: 'text-fg-moderate',
        descriptionText: 'text-fg-default',
      },
      tooltip: {
        container: 'bg-status-informational border-status-informational',
        titleText: 'text-status-informational-minimal',
        descriptionText: 'text-status-informational-minimal',
      },
    },
    variant: { default: {}, minimal: { container: 'bg-bg-default border-bg-default' } },
    inline: {
      true: {
        container: 'flex-row items-center gap-xs',
        header: 'items-center flex-shrink',
        contentWrapper: 'flex-row items-center flex-shrink-0',
        ctaContainer: 'items-center mt-0',
      },
      // The picture stands on the title's first line, however many it has.
      false: { container: 'flex-col justify-start', header: 'items-start', iconWrapper: 'mt-0.5' },
    },
    visible: { true: { container: 'opacity-100' }, false: { container: 'opacity-0' } },
    animation: { true: { container: 'transition-opacity duration-200' } },
    position: { relative: { container: 'relative' }, absolute: { container: 'absolute' } },
    indentDescription: { true: { descriptionText: 'ml-lg' } },
    _isWeb: { true: { closeButton: 'hover:bg-neutrals-opacity-20 active:bg-neutrals-opacity-30 cursor-pointer' } },
  },
  defaultVariants: {
    status: 'default',
    variant: 'default',
    inline: false,
    visible: true,
    animation: true,
    position: 'relative',
    indentDescription: false,
  },
});

interface IconOfStatus {
  name: string;
  color: string;
}

/**
 * Undefined means that the status brings no icon of its own. The Record type asks for an entry for
 * every status, so a new one won't compile until it is decided here.
 */
export const statusIconMap: Record<CalloutStatus, IconOfStatus | undefined> = {
  default: undefined,
  alert: { name: 'ui_warning', color: 'status-alert-strong' },
  positive: { name: 'ui_checkmark_circle', color: 'status-positive-strong' },
  negative: { name: 'ui_error', color: 'status-negative-strong' },
  info: { name: 'ui_info', color: 'status-informational-strong' },
  pending: undefined,
  tooltip: undefined,
};

/**
 * These are the titleText colours of the status variants without their "text-" prefix:
 * "text-fg-moderate" there is "fg-moderate" here. Keep the two in step.
 */
export const statusTitleColorMap: Record<CalloutStatus, string> = {
  default: 'fg-moderate',
  alert: 'status-alert-strong',
  positive: 'status-positive-strong',
  negative: 'status-negative-strong',
  info: 'status-informational-strong',
  pending: 'fg-moderate',
  tooltip: 'status-informational-minimal',
};

/**
 * Mirrors descriptionText in the same way. Alert and tooltip carry the title's colour on into the
 * text, while positive, negative, info and pending go back to the default foreground.
 */
export const statusDescColorMap: Record<CalloutStatus, string> = {
  default: 'fg-moderate',
  alert: 'status-alert-strong',
  positive: 'fg-default',
  negative: 'fg-default',
  info: 'fg-default',
  pending: 'fg-default',
  tooltip: 'status-informational-minimal',
};
