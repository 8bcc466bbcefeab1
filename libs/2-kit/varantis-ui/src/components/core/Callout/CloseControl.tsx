/*
 * Draws the dismiss button that CalloutHeader and CalloutCTA share, and reports a press through
 * handleClose.
 */
import { Icon } from '../Icon/Icon';
import { Pressable } from '../Pressable/Pressable';
import type { ResolvedCalloutProps } from './useCallout';

/** Small to the eye, 44 by 44 to the finger. */
export function CloseControl({ _props }: { _props: ResolvedCalloutProps }) {
  // The closeButton class makes it 24 by 24, and a hitSlop of 10 on each side brings that to 44.
  return (
    <Pressable
      className={_props._classes.closeButton()}
      role="button"
      aria-label="Dismiss"
      hitSlop={10}
      onPress={_props.handleClose}
    >
      <Icon name="ui_x" size="xs" color={_props._closeIconColor} decorative />
    </Pressable>
  );
}
