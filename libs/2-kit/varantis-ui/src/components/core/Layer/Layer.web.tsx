/*
 * Puts a layer over the page through OverPage and hands its height down to layers nested in it.
 * While active it takes presses, manages the focus and answers Escape and the system's back.
 */
import { onSystemBack } from '@varantis/platform';
import { useEffect, useEffectEvent, useRef } from 'react';
import { LayerZIndex, useZIndex } from './layerOrder';
import { OverPage } from './OverPage.web';
import type { LayerProps } from './types';
import { useDialogFocus } from './useDialogFocus';

/** Draws its children above the whole page and keeps the React context of its place. */
export function Layer({ active, onRequestClose, zIndex: wanted, children }: LayerProps) {
  const zIndex = useZIndex(wanted);
  const root = useRef<HTMLDivElement>(null);
  // Calls the newest `onRequestClose`, so a new handler on each render does not renew the
  // subscription.
  const back = useEffectEvent(() => onRequestClose?.());
  const answersBack = active && onRequestClose !== undefined;
  useEffect(() => (answersBack ? onSystemBack(back) : undefined), [answersBack]);
  useDialogFocus(root, { active, zIndex, onEscape: onRequestClose });
  return (
    <OverPage ref={root} zIndex={zIndex} takesPresses={active}>
      <LayerZIndex value={zIndex}>{children}</LayerZIndex>
    </OverPage>
  );
}
