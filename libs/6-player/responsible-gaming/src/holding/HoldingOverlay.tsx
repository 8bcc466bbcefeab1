import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay, type OverlayProps } from '@varantis/ui/Overlay';
import { useIsLetThrough } from './useIsLetThrough';
import { WaysOut } from './WaysOut';

interface HoldingOverlayProps extends Omit<OverlayProps, 'stayOpen' | 'showClose' | 'zIndex' | 'onOpenChange'> {
  /** The player's answer was refused, or none comes. */
  isStuck: boolean;
  /** The way out of the session, in the words of this question. */
  logOut?: string;
  /** For a question that can wait: whoever is stuck may close it. */
  onPutOff?: () => void;
}

/** Holds a player until they have answered, and nobody for longer than a service answers. */
export const HoldingOverlay = ({ open, isStuck, logOut, onPutOff, content, ...overlay }: HoldingOverlayProps) => {
  const isLetThrough = useIsLetThrough(isStuck);
  const mayWait = isStuck && onPutOff !== undefined;
  return (
    <Overlay
      {...overlay}
      mustBeRead
      open={open && !isLetThrough}
      stayOpen={!mayWait}
      showClose={mayWait}
      onOpenChange={onPutOff}
      zIndex={LAYER_Z_INDEX.notice}
      content={{ ...content, belowCtas: <WaysOut isStuck={isStuck} logOut={logOut} /> }}
    />
  );
};
