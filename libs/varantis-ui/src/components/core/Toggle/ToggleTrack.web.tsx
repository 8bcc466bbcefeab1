/*
 * Draws the toggle's web track as a label, so a press on it reaches the control with that `id`.
 */
import type { CSSProperties, ReactNode } from 'react';
import type { ToggleViewProps } from './useToggle';

export function ToggleTrack({ children, id, _classes, _custom }: ToggleViewProps & { children: ReactNode }) {
  const { gradient } = _custom;
  // Spread last below, so it replaces any backgroundImage in `_custom.track`.
  const backgroundImage = gradient && `linear-gradient(to right, ${gradient.colors[0]}, ${gradient.colors[1]})`;
  return (
    <label htmlFor={id} className={_classes.track()} style={{ ...(_custom.track as CSSProperties), backgroundImage }}>
      {children}
    </label>
  );
}
