import { coolOffState$ } from '@varantis/betslip-data/store';
import { useFlagsKnown, useMDMBannersFlag, useWelcomeOfferFlag } from '@varantis/feature-flags';
import { useValue } from '@varantis/state';
import { useState } from 'react';
import { View } from 'react-native';

import { fetchedOnUse } from '@varantis/platform';
import { BANNER_HEIGHT, BannerSkeleton } from './BannerSkeleton';
import type { BannerProps } from './Banner';
import { useRoomAbovePrices } from './useRoomAbovePrices';

// The page's own code stays as it was: banners are fetched beside its prices.
const PageBanners = fetchedOnUse(async () => (await import('./PageBanners')).PageBanners, <BannerSkeleton />);

interface BannerSlotProps extends Omit<BannerProps, 'onLoaded'> {
  /** There are prices below. */
  isPageDrawn: boolean;
}

/** Room for a page's banners. Who takes a break from betting is invited to nothing. */
export function BannerSlot({ isPageDrawn, ...props }: BannerSlotProps) {
  const areFlagsKnown = useFlagsKnown();
  const hasOffer = useWelcomeOfferFlag() && props.sport === 'homepage';
  const isCoolOff = useValue(coolOffState$.isActive);
  const isOffered = (useMDMBannersFlag() || hasOffer || !areFlagsKnown) && !isCoolOff;
  const [hasBanners, setHasBanners] = useState(true);
  const isOpen = useRoomAbovePrices(isOffered && hasBanners, isPageDrawn && !isCoolOff);
  return (
    <View testID="banner-slot" className={isOpen ? 'py-xs' : ''} style={isOpen && { minHeight: BANNER_HEIGHT }}>
      {/* Room that can't close under the prices is never left empty. */}
      {(isOffered || isOpen) && (
        <PageBanners {...props} isOffered={isOffered} isOpen={isOpen} onLoaded={setHasBanners} />
      )}
    </View>
  );
}
