/*
 * Draws the switch as three nested parts. One hook call supplies them all, so they share the same
 * state, classes and press handler.
 */
import { ToggleKnob } from './ToggleKnob';
import { ToggleTrack } from './ToggleTrack';
import { ToggleWrapper } from './ToggleWrapper';
import type { ToggleProps } from './types';
import { useToggle } from './useToggle';

/** The on/off switch. */
export function Toggle(props: ToggleProps) {
  const { _props } = useToggle(props);
  return (
    <ToggleWrapper {..._props}>
      <ToggleTrack {..._props}>
        <ToggleKnob {..._props} />
      </ToggleTrack>
    </ToggleWrapper>
  );
}
