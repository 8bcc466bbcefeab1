import { useMDMBannersFlag, useWelcomeOfferFlag } from '@varantis/feature-flags';
import { HomeWelcomeOffer, useWelcomeOfferBanner } from '@varantis/reward-center/welcomeOffer';
import { ROUTES } from '@varantis/sportsbook-shared';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Heading } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';

import { Banner, type BannerProps } from './Banner';
import { BANNER_HEIGHT } from './BannerSkeleton';

/** A new player's welcome offer comes before any banner. */
function HomeBannerStrategy(props: BannerProps) {
  const { onLoaded } = props;
  const isOffered = useWelcomeOfferFlag();
  const hasBanners = useMDMBannersFlag();
  const hasWelcomeOffer = useWelcomeOfferBanner().hasWelcomeOffer && isOffered;
  useEffect(() => {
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

/** Keeps the place of banners that turned out not to exist after the prices below had come. */
function AllPromotions() {
  const router = useRouter();
  return (
    <Pressable
      role="button"
      className="mx-xs flex-row items-center justify-center gap-xs rounded-lg bg-bg-layer-one active:opacity-60"
      style={{ height: BANNER_HEIGHT }}
      onPress={() => router.navigate(ROUTES.PROMOS.path())}
    >
      <Icon name="icon_ui_promotions" size="md" color="fg-primary" decorative />
      <Heading size="md-bold" color="fg-primary" tag="span">
        View All Promotions
      </Heading>
    </Pressable>
  );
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
        {isOffered && <Banners {...props} onLoaded={settle} />}
      </View>
      {isOpen && (isEmpty || !isOffered) && <AllPromotions />}
    </>
  );
}
