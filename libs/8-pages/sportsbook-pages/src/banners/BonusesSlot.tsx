import { coolOffState$ } from '@varantis/betslip-data/store';
import { useAuthState } from '@varantis/core-auth';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useState } from 'react';
import { View } from 'react-native';

import { fetchedOnUse } from '@varantis/platform';
import { useRoomAbovePrices } from './useRoomAbovePrices';

const BonusesBanner = fetchedOnUse(async () => (await import('@varantis/reward-center/bonusesBanner')).BonusesBanner);

/**
 * Room for the line that tells players of their bonuses. It is there until their list turns out to be empty. On a
 * desktop a login and a log-out leave the prices in sight, so there the line has its place with and without a player.
 */
export function BonusesSlot({ isPageDrawn }: { isPageDrawn: boolean }) {
  const { isAuthenticated } = useAuthState();
  const isAlwaysThere = useIsDesktopWeb();
  const [hasBonuses, setHasBonuses] = useState<boolean>();
  const isCoolOff = useValue(coolOffState$.isActive);
  const isOffered = (isAuthenticated || isAlwaysThere) && !isCoolOff;
  const isOpen = useRoomAbovePrices(isOffered && (isAlwaysThere || hasBonuses !== false), isPageDrawn && !isCoolOff);
  if (!isOffered) return null;
  return (
    // Without room the list is still asked for: the page may make room the next time it is opened.
    <View className={isOpen ? 'min-h-[60px] px-md py-xs' : 'hidden'}>
      {hasBonuses === undefined && (
        // Under the line, which can be drawn a moment before this goes.
        <View className="absolute inset-x-md top-xs">
          <Skeleton width="100%" height={44} rounded="lg" />
        </View>
      )}
      <BonusesBanner onLoaded={setHasBonuses} />
    </View>
  );
}
