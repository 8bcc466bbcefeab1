import { useIsInSight } from '@varantis/sportsbook-shared';
import { useState } from 'react';

/**
 * Whether what stands above a page's prices has room. A price may be under a finger, so room opens
 * and closes only while the prices are not in sight.
 */
export function useRoomAbovePrices(isWanted: boolean, isPageDrawn: boolean): boolean {
  const isInSight = useIsInSight();
  const [isOpen, setIsOpen] = useState(isWanted);
  const mayMove = !(isPageDrawn && isInSight);
  if (isOpen !== isWanted && mayMove) setIsOpen(isWanted);
  return isOpen;
}
