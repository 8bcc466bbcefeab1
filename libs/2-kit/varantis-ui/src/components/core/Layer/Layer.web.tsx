import { onSystemBack } from '@varantis/platform';
import { useEffect, useEffectEvent, useRef } from 'react';
import { createPortal } from 'react-dom';
import { ScopedTheme, useUniwind } from 'uniwind';
import { LayerZIndex, useZIndex } from './layerOrder';
import type { LayerProps } from './types';
import { useDialogFocus } from './useDialogFocus';

/** Draws its children above the whole page and keeps the React context of its place. */
export function Layer({ active, onRequestClose, zIndex: wanted, children }: LayerProps) {
  const zIndex = useZIndex(wanted);
  const root = useRef<HTMLDivElement>(null);
  const { theme } = useUniwind();
  const back = useEffectEvent(() => onRequestClose?.());
  const answersBack = active && onRequestClose !== undefined;
  useEffect(() => (answersBack ? onSystemBack(back) : undefined), [answersBack]);
  useDialogFocus(root, { active, zIndex, onEscape: onRequestClose });
  if (typeof document === 'undefined') return null;
  return createPortal(
    // Themes reach a subtree through a class above it, which the end of the body does not have.
    <ScopedTheme theme={theme}>
      <div
        ref={root}
        style={{
          position: 'fixed',
          inset: 0,
          zIndex,
          display: 'flex',
          flexDirection: 'column',
          pointerEvents: active ? 'auto' : 'none',
        }}
      >
        <LayerZIndex value={zIndex}>{children}</LayerZIndex>
      </div>
    </ScopedTheme>,
    document.body,
  );
}
