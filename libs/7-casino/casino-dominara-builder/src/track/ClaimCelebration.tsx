/*
 * Plays the burst animation in a square of the given size.
 */
import { VectorAnimation } from '@varantis/casino-ui/animation';

import { burst } from '../animations/burst';

export const ClaimCelebration = ({ size }: { size: number }) => (
  <VectorAnimation source={burst} width={size} height={size} />
);
