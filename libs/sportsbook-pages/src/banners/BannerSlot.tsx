import { useFlagsKnown, useMDMBannersFlag, useWelcomeOfferFlag } from '@varantis/feature-flags';
import { useIsFocused } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { fetchedOnUse } from '../shell/fetchedOnUse';
import { BANNER_HEIGHT, BannerSkeleton } from './BannerSkeleton';
import type { BannerProps } from './Banner';

// The page's own code stays as it was: banners are fetched beside its prices.
const PageBanners = fetchedOnUse(async () => (await import('./PageBanners')).PageBanners, <BannerSkeleton />);

interface BannerSlotProps extends Omit<BannerProps, 'onLoaded'> {
  /** There are prices below, which may be under a finger: nothing may move them. */
  isPageDrawn: boolean;
}

/** Room for a page's banners. It opens and closes only while the prices below are not in sight. */
export function BannerSlot({ isPageDrawn, ...props }: BannerSlotProps) {
  const isFocused = useIsFocused();
  const areFlagsKnown = useFlagsKnown();
  const hasOffer = useWelcomeOfferFlag() && props.sport === 'homepage';
  const isOffered = useMDMBannersFlag() || hasOffer || !areFlagsKnown;
  const [hasBanners, setHasBanners] = useState(true);
  const [isOpen, setIsOpen] = useState(true);
  const isWanted = isOffered && hasBanners;
  if (isOpen !== isWanted && !(isPageDrawn && isFocused)) setIsOpen(isWanted);

  return (
    <View testID="banner-slot" className={isOpen ? 'py-xs' : ''} style={isOpen && { minHeight: BANNER_HEIGHT }}>
      {isOffered && <PageBanners {...props} isOpen={isOpen} onLoaded={setHasBanners} />}
    </View>
  );
}
