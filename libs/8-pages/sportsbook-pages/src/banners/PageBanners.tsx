/*
 * Draws a page's banners or, when the room is open but there is nothing to fill it, a row that
 * leads to all promotions. On the home page a welcome offer takes the place of the carousel.
 * Whichever component is mounted reports through settle, which remembers the answer here and hands
 * it on to the slot above.
 */
import { useMDMBannersFlag, useWelcomeOfferFlag } from '@varantis/feature-flags';
import { HomeWelcomeOffer, useWelcomeOfferBanner } from '@varantis/reward-center/welcomeOffer';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';

import { Banner, type BannerProps } from './Banner';
import { BANNER_HEIGHT } from './BannerSkeleton';
import { AllPromotions } from './cards';

/** A new player's welcome offer comes before any banner. */
function HomeBannerStrategy(props: BannerProps) {
  const { onLoaded } = props;
  const isOffered = useWelcomeOfferFlag();
  const hasBanners = useMDMBannersFlag();
  const hasWelcomeOffer = useWelcomeOfferBanner().hasWelcomeOffer && isOffered;
  useEffect(() => {
    // Silent when the carousel is drawn, as Banner then reports for itself. A child's effects run
    // before its parent's, so a false from here would overwrite Banner's true.
    if (hasWelcomeOffer || !hasBanners) onLoaded(hasWelcomeOffer);
  }, [hasWelcomeOffer, hasBanners, onLoaded]);
  if (hasWelcomeOffer) {
    return (
      <View className="px-xs" style={{ height: BANNER_HEIGHT }}>
        <HomeWelcomeOffer />
      </View>
    );
  }
  return hasBanners ? <Banner {...props} /> : null;
}

interface PageBannersProps extends BannerProps {
  isOffered: boolean;
  /** The page has room for them. */
  isOpen: boolean;
}

export function PageBanners({ isOffered, isOpen, onLoaded, ...props }: PageBannersProps) {
  const [isEmpty, setIsEmpty] = useState(false);
  const settle = useCallback(
    (hasBanners: boolean) => {
      // Emptiness only hides the banners. They stay mounted, so a later report of true can bring
      // them back.
      setIsEmpty(!hasBanners);
      onLoaded(hasBanners);
    },
    [onLoaded],
  );
  const Banners = props.sport === 'homepage' ? HomeBannerStrategy : Banner;
  return (
    <>
      {/* Without room they are still asked for: the page may make room the next time it is opened. */}
      <View className={isOpen && !isEmpty ? '' : 'hidden'}>
        {isOffered && (
          <ComponentErrorBoundary
            context="PageBanners"
            resetKey={`${props.sport} ${props.competitionId}`}
            fallback={<AllPromotions />}
          >
            <Banners {...props} onLoaded={settle} />
          </ComponentErrorBoundary>
        )}
      </View>
      {isOpen && (isEmpty || !isOffered) && <AllPromotions />}
    </>
  );
}
