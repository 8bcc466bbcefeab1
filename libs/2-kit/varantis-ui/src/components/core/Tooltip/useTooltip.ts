/*
 * Decides whether the tooltip is open and builds the props of the callout that serves as its
 * bubble. A tap on the anchor and the callout's own actions go through two handlers that follow
 * one rule: change the local state only when the caller gave no `isOpen`, and tell the caller in
 * either case. The local state still follows a given `isOpen`, ready for when it is withdrawn.
 */
import { type ReactNode, useMemo, useState } from 'react';
import type { CalloutProps } from '../Callout/types';
import { arrowPositions, type TooltipPlacement } from './tooltipStyles';

type Told = (event: { id?: string }) => void;

export interface TooltipProps extends Pick<
  CalloutProps,
  'title' | 'description' | 'icon' | 'badge' | 'image' | 'mode'
> {
  /**
   * Handed back with each event, so one handler can serve several tooltips.
   */
  id?: string;
  /** What the bubble points at. */
  children?: ReactNode;
  primaryCtaText?: string;
  secondaryCtaText?: string;
  /** When given, the caller decides whether it is open. */
  isOpen?: boolean;
  placement?: TooltipPlacement;
  closeOnOutsideClick?: boolean;
  onOpen?: Told;
  onClose?: Told;
  onPrimaryCtaClick?: Told;
  onSecondaryCtaClick?: Told;
}

export function useTooltip(props: TooltipProps) {
  const { id, title, description, icon, badge, image, mode, primaryCtaText, secondaryCtaText } = props;
  const { placement = 'top', closeOnOutsideClick = false, isOpen: wanted, children } = props;
  const { onOpen, onClose, onPrimaryCtaClick, onSecondaryCtaClick } = props;

  const [open, setOpen] = useState(false);
  // Copied while drawing, so that a tooltip that is no longer controlled goes on from the last value.
  if (wanted !== undefined && wanted !== open) setOpen(wanted);
  const isControlled = wanted !== undefined;
  // A given value counts at once, and false counts as given: only undefined leaves the choice to
  // the local state.
  const isOpen = wanted ?? open;

  // Tells what the tap asks for: an open bubble calls `onClose`, a closed one `onOpen`.
  const handleToggle = () => {
    if (!isControlled) setOpen(!isOpen);
    (isOpen ? onClose : onOpen)?.({ id });
  };

  // Keeps the same object until something it uses changes, so inline callbacks from the caller
  // rebuild it on each drawing.
  const calloutProps = useMemo<CalloutProps>(() => {
    const handleClose = () => {
      if (!isControlled) setOpen(false);
      onClose?.({ id });
    };
    // No text means no action at all, in step with the flags below that hide its button.
    const action = (text: string | undefined, told: Told | undefined) =>
      text
        ? {
            text,
            // The caller hears of the action first and of the close after it.
            onPress: () => {
              told?.({ id });
              handleClose();
            },
          }
        : undefined;
    return {
      title,
      description,
      icon,
      badge,
      image,
      status: 'tooltip',
      mode,
      withArrow: true,
      arrowPosition: arrowPositions[placement],
      showPrimaryCta: Boolean(primaryCtaText),
      showSecondaryCta: Boolean(secondaryCtaText),
      primaryCta: action(primaryCtaText, onPrimaryCtaClick),
      secondaryCta: action(secondaryCtaText, onSecondaryCtaClick),
      onClose: handleClose,
    };
  }, [
    id,
    title,
    description,
    icon,
    badge,
    image,
    mode,
    placement,
    primaryCtaText,
    secondaryCtaText,
    isControlled,
    onClose,
    onPrimaryCtaClick,
    onSecondaryCtaClick,
  ]);

  const handleClose = calloutProps.onClose as () => void;
  return { isOpen, placement, children, closeOnOutsideClick, calloutProps, handleToggle, handleClose };
}
