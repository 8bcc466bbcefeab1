import { isCoolingOff$ } from '@varantis/cashier/open';
import { useAuthState } from '@varantis/core-auth';
import { useCustomerReferralFlag, useFlagsKnown, useMdmPromoMigrationFlag } from '@varantis/feature-flags';
import { buildTrackingDetails, trackBannerImpression } from '@varantis/reward-center/bannerAnalytics';
import { shownBanners, useBannersQuery, useOptInBannerMutation } from '@varantis/reward-center-data/banners';
import { useValue } from '@varantis/state';
import { Carousel } from '@varantis/ui/Carousel';
import { useRouter } from 'expo-router';
import { useEffect, useMemo } from 'react';

import { BannerCard } from './cards';
import { BannerSkeleton } from './BannerSkeleton';
import type { BannerRouter } from './presses';

export interface BannerProps {
  /** As reports name it. */
  page: string;
  /** As operations name it. */
  screen: string;
  section: string;
  /** A sport's key, or "homepage". */
  sport: string;
  competitionId?: string;
  /** Told whether there is anything to show, or may be soon. */
  onLoaded: (hasBanners: boolean) => void;
}

/** The banners that the operator has chosen for a page. */
export function Banner({ page, screen, section, sport, competitionId, onLoaded }: BannerProps) {
  const router = useRouter() as unknown as BannerRouter;
  const { isAuthenticated, isLoading: isSessionPending } = useAuthState();
  const isMDMPromoMigrationEnabled = useMdmPromoMigrationFlag();
  const customerReferral = useCustomerReferralFlag();
  const areFlagsKnown = useFlagsKnown();
  const { banners: listed, isPending, isLoading: isFirstLoad } = useBannersQuery(sport, competitionId, screen);
  const optIn = useOptInBannerMutation(sport, competitionId, screen);
  const isCoolingOff = useValue(isCoolingOff$);
  const banners = useMemo(
    // Nobody is invited to play during a break from betting.
    () => (isCoolingOff ? [] : shownBanners(listed, competitionId)),
    [listed, competitionId, isCoolingOff],
  );
  // Nothing is asked for before the flags and the session are known, nor without a state.
  const isLoading = isFirstLoad || (isPending && (!areFlagsKnown || isSessionPending));

  // Behind the question for the player's state there are none: with the answer they are asked for after all.
  const hasBanners = isLoading || banners.length > 0;
  useEffect(() => onLoaded(hasBanners), [hasBanners, onLoaded]);

  if (isLoading) return <BannerSkeleton />;
  return (
    <Carousel
      testID="page-banners"
      itemsDescription="Promotions"
      itemSpacing={8}
      leftPadding={8}
      rightPadding={8}
      onItemImpression={(_slide, index) => {
        const banner = banners[index];
        if (banner) trackBannerImpression(buildTrackingDetails({ banner, page, position: index }));
      }}
    >
      {banners.map((banner, index) => (
        <BannerCard
          key={banner.collectionId ?? index}
          place={{ banner, index, page, section, router, isMDMPromoMigrationEnabled, customerReferral }}
          isAuthenticated={isAuthenticated}
          optIn={optIn.mutate}
        />
      ))}
    </Carousel>
  );
}
