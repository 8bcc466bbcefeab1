/*
 * Draws the track as a label tied by `id` to the wrapper's checkbox, so a click here changes that
 * checkbox.
 */
import type { CSSProperties, ReactNode } from 'react';
import { hitSlopProps } from '../Pressable/hitSlopProps';
import { TOGGLE_HIT_SLOP } from './toggleRules';
import type { ToggleViewProps } from './useToggle';

export function ToggleTrack({ children, id, _classes, _custom }: ToggleViewProps & { children: ReactNode }) {
  const { gradient } = _custom;
  // Undefined without a gradient, and then the style below gets no background image.
  const backgroundImage = gradient && `linear-gradient(to right, ${gradient.colors[0]}, ${gradient.colors[1]})`;
  const slop = hitSlopProps(TOGGLE_HIT_SLOP);
  return (
    <label
      htmlFor={id}
      className={_classes.track()}
      {...slop}
      style={{ ...slop?.style, ..._custom.track, backgroundImage } as CSSProperties}
    >
      {children}
    </label>
  );
}
