import { useState } from 'react';
import { OverlayFrame } from './OverlayFrame';
import type { OverlayProps } from './types';

/** Most overlays of a page are never opened: until then they neither load nor do anything. */
export function Overlay(props: OverlayProps) {
  const [hasOpened, setHasOpened] = useState(props.open);
  if (props.open && !hasOpened) setHasOpened(true);
  return hasOpened ? <OverlayFrame {...props} /> : null;
}
