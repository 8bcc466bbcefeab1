/*
 * Draws one promotion as a card, or an empty card of the same shape while promotions load. A press
 * on the card and its "More Info" button share one handler, which reports the press and then opens
 * the details. A second, primary button appears when usePromoCta has a label for this promotion,
 * and it brings its own action and disabled state.
 */
import { useMdmPromoMigrationFlag } from '@varantis/feature-flags';
import { GROWTH_SCREENS, PromoPerformanceMonitoring } from '@varantis/reward-center-data/growth';
import type { SportsbookPromotion } from '@varantis/reward-center-data/promotions';
import { useRewardRoutes } from '@varantis/reward-center-data/routes';
import { PromoCard, type PromoCardAction } from '@varantis/ui/PromoCard';
import { Image } from 'expo-image';
import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';
import { resolveMoreInfoRoute } from './links';
import { trackFSPromoCardClick } from './tracking';
import { usePromoCta, useRewardTabs } from './usePromoCta';

/** Width by height of every promotion's picture. */
export const PROMOTION_PICTURE_RATIO = 8 / 3;

/**
 * Keeps the picture's ratio of the real card, so the layout shifts less when that takes its place.
 */
export const PromotionCardSkeleton = () => (
  <PromoCard skeleton className="w-full" showBorder={false} imageAspectRatio={PROMOTION_PICTURE_RATIO} />
);

interface PromotionCardProps {
  promotion: SportsbookPromotion;
  /** In its list. */
  position: number;
  inCarousel?: boolean;
}

/** A promotion in a list: its picture and words, the way to its details, and what can be done at once. */
export function PromotionCard({ promotion, position, inCarousel = false }: PromotionCardProps) {
  const router = useRouter();
  const routes = useRewardRoutes();
  const isMigrated = useMdmPromoMigrationFlag();
  const tabs = useRewardTabs();
  const cta = usePromoCta(promotion, 'card');
  const { product_name: name, title, banner_thumbnail: picture } = promotion;

  function openDetails() {
    PromoPerformanceMonitoring.promoClicked(GROWTH_SCREENS.PROMOTIONS);
    trackFSPromoCardClick(promotion, { position, ...tabs });
    // The route may come without params, as it does for the casino's articles; then the bare path
    // is passed on.
    const { pathname, params } = resolveMoreInfoRoute(promotion, routes, isMigrated);
    router.navigate(params ? { pathname, params } : pathname);
  }

  // The name is in the spoken label because a list can hold many buttons that say just "More
  // Info".
  const actions: PromoCardAction[] = [
    { text: 'More Info', type: 'tertiary', onClick: openDetails, accessibilityLabel: `More Info: ${name || title}` },
  ];
  // An empty label counts as no action: the card then has only "More Info".
  if (cta?.text)
    actions.push({
      text: cta.text,
      type: 'primary',
      disabled: cta.disabled,
      onClick: cta.onPress,
      accessibilityLabel: `${cta.text}: ${name || title}`,
    });
  return (
    <PromoCard
      testID={`promotion-${promotion.uid}`}
      // As high as its neighbours.
      className="grow"
      inCarousel={inCarousel}
      imageAspectRatio={PROMOTION_PICTURE_RATIO}
      imageFallback={
        picture ? (
          <Image source={{ uri: picture }} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />
        ) : null
      }
      imageAlt={title || name}
      title={name || title}
      description={promotion.product_description}
      badge={
        promotion.opt_in_status?.customer_opted_in
          ? { text: 'Opted In', status: 'positive', type: 'strong', icon: 'icon_ui_check', size: 'sm' }
          : null
      }
      ctas={actions}
      onClick={openDetails}
    />
  );
}
