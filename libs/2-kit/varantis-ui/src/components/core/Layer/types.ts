import type { ReactNode } from 'react';

export interface LayerProps {
  /**
   * True while the layer's content is in use. A layer that is only fading out passes false: it gives
   * the focus back at once and lets Escape, system back and touches go to what lies below.
   */
  active: boolean;
  /** The system's way out: back on the phone, Escape in the browser. */
  onRequestClose?: () => void;
  /**
   * 9999 unless given; never less than that of a layer around this one. "top" is the highest of those that are
   * up at its opening: for a layer that is mounted at the root and opened by a press in any other.
   */
  zIndex?: number | 'top';
  children: ReactNode;
}
