import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay, type OverlayProps } from '@varantis/ui/Overlay';
import { useIsLetThrough } from './useIsLetThrough';
import { WaysOut } from './WaysOut';

interface HoldingOverlayProps extends Omit<OverlayProps, 'stayOpen' | 'zIndex' | 'onOpenChange'> {
  /** The player's answer was refused, or none comes. */
  isStuck: boolean;
  /** The way out of the session, in the words of this question. */
  logOut?: string;
}

/** Holds a player until they have answered, and nobody for longer than a service answers. */
export const HoldingOverlay = ({ open, isStuck, logOut, content, ...overlay }: HoldingOverlayProps) => {
  const isLetThrough = useIsLetThrough(isStuck);
  return (
    <Overlay
      {...overlay}
      open={open && !isLetThrough}
      stayOpen
      showClose={false}
      zIndex={LAYER_Z_INDEX.notice}
      content={{ ...content, belowCtas: <WaysOut isStuck={isStuck} logOut={logOut} /> }}
    />
  );
};
