/*
 * Carries the content, settings, classes and identifiers from OverlayFrame to the parts drawn
 * inside it, by a context that is null outside a frame and a hook that throws on that null.
 */
import { createContext, useContext } from 'react';
import type { OverlayStyleClasses } from './overlayStyles';
import type { OverlayComputedIds, OverlayContent, OverlayProps } from './types';

interface OverlayContextValue extends Pick<
  OverlayProps,
  | 'showClose'
  | 'stayOpen'
  | 'mustBeRead'
  | 'showBack'
  | 'onBack'
  | 'showNavBar'
  | 'navTitle'
  | 'navTitleSize'
  | 'headerDivider'
  | 'ctaInline'
  | 'ctaFooterBgColor'
> {
  content: OverlayContent;
  _classes: OverlayStyleClasses;
  _computedIds: OverlayComputedIds;
  /**
   * OverlayFrame puts its dismissal here whatever stayOpen says; the part that offers it checks
   * that.
   */
  handleClose: () => void;
}

export const OverlayContext = createContext<OverlayContextValue | null>(null);

export function useOverlayContext(): OverlayContextValue {
  const context = useContext(OverlayContext);
  if (!context) throw new Error('The parts of an overlay only work inside an Overlay');
  return context;
}
