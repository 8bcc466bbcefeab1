/*
 * Shows the disclaimer through OverlayBox, which wraps loose text and draws nothing for an absent
 * one.
 */
import { OverlayBox } from './OverlayBody';
import { useOverlayContext } from './OverlayContext';

export function OverlayDisclaimer() {
  return <OverlayBox>{useOverlayContext().content.disclaimer}</OverlayBox>;
}
