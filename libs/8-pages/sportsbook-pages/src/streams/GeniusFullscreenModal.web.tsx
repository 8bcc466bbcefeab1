import { useEffect, useRef, type CSSProperties } from 'react';
import type { GeniusFullscreenModalProps } from './fullscreenTypes';

const FILL: CSSProperties = {
  display: 'block',
  inset: 0,
  width: '100%',
  height: '100%',
  maxWidth: 'none',
  maxHeight: 'none',
  margin: 0,
  padding: 0,
  border: 0,
  background: 'black',
};

/**
 * A frame that is moved in the document reloads its stream, so the kit's `Layer` is no use here. A modal
 * `<dialog>` rises above the page from where it stands, holds the focus and closes on Escape.
 */
export function GeniusFullscreenModal({ isFullscreen, onFullscreenChange, children }: GeniusFullscreenModalProps) {
  const dialog = useRef<HTMLDialogElement>(null);
  useEffect(() => {
    const element = dialog.current;
    if (!isFullscreen || !element) return undefined;
    element.showModal();
    // Left on the player's frame, the focus would keep Escape from this document.
    element.focus();
    return () => element.close();
  }, [isFullscreen]);

  return (
    <dialog
      ref={dialog}
      {...(isFullscreen ? { 'aria-label': 'Live video, full screen', tabIndex: -1 } : { role: 'none' })}
      onCancel={() => onFullscreenChange(false)}
      style={{ ...FILL, outline: 0, position: isFullscreen ? 'fixed' : 'absolute' }}
    >
      {children}
    </dialog>
  );
}
