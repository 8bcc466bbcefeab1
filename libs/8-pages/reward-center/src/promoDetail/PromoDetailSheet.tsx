/*
 * Shows one promotion in a sheet, or else a placeholder, an error or the notice that it has ended.
 * A promotion that is there is shown whatever the flags say; without one, loading comes before the
 * error, and the error before the notice. From the promotion the player can move on to an
 * explanation of how to use the bonus, which takes the sheet's place until it is closed.
 */
import type { PromotionCampaign, SportsbookPromotion } from '@varantis/reward-center-data/promotions';
import { useRewardRoutes } from '@varantis/reward-center-data/routes';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { Button } from '@varantis/ui/Button';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { getPromoDetailSecondaryCTAButtonProps, HowToUseDetails, HowToUseDone, type HowToUse } from '../howToUse';
import { PROMOTION_PICTURE_RATIO } from '../promotions/PromotionCard';
import { usePromoCta } from '../promotions/usePromoCta';
import { RewardSheet, sheetRouter } from '../sheet';
import { PromoDetailSheetBody } from './PromoDetailSheetBody';

const LABEL = 'Promotion details';

/**
 * The top block has the same ratio as the picture, so the text below doesn't jump when a promotion
 * with a picture arrives.
 */
const Loading = () => (
  <View aria-busy>
    <View style={{ aspectRatio: PROMOTION_PICTURE_RATIO }}>
      <Skeleton width="100%" height="100%" />
    </View>
    <View className="gap-sm p-md">
      <Skeleton width="80%" height={24} rounded="sm" />
      <Skeleton width="100%" height={16} rounded="sm" />
      {[0, 1, 2].map((row) => (
        <View key={row} className="flex-row items-center gap-sm pt-sm">
          <Skeleton width={28} height={28} rounded="full" />
          <Skeleton width="60%" height={16} rounded="sm" />
        </View>
      ))}
    </View>
  </View>
);

function PromotionSheet({ promo }: { promo: SportsbookPromotion }) {
  // Undefined while the promotion itself is showing. A value switches to the explanation and is
  // also its content; the secondary button gets the setter, so that it can open it.
  const [howToUse, setHowToUse] = useState<HowToUse>();
  const router = sheetRouter(useRouter());
  const routes = useRewardRoutes();
  const cta = usePromoCta(promo, 'sheet');
  const secondary = getPromoDetailSecondaryCTAButtonProps({ promo, router, routes, setHowToUse });
  // Stands below the hooks, since a return above them would change how many run between renders.
  // The `key` makes React mount a new sheet here instead of carrying over the state of the one
  // before.
  if (howToUse) {
    // Leads back to the promotion. The sheet's own way to close and the button in the footer both
    // use it.
    const close = () => setHowToUse(undefined);
    return (
      <RewardSheet
        key="how-to-use"
        label={LABEL}
        onClose={close}
        footer={<HowToUseDone bonusType={howToUse.bonusType} onPress={close} />}
      >
        <HowToUseDetails {...howToUse} />
      </RewardSheet>
    );
  }
  // The main button is left out when the promotion has no call to action or that has no text. The
  // secondary one stays in any case.
  return (
    <RewardSheet
      label={LABEL}
      footer={
        <>
          {cta?.text ? <Button fluid text={cta.text} disabled={cta.disabled} onPress={cta.onPress} /> : null}
          <Button fluid type="tertiary" text={secondary.text} onPress={secondary.onClick} />
        </>
      }
    >
      <PromoDetailSheetBody promo={promo} />
    </RewardSheet>
  );
}

interface PromoDetailSheetProps {
  /** Absent before anything has loaded, and when there is no such promotion. */
  campaign?: PromotionCampaign | null;
  /**
   * `CampaignSheet` passes false for a promotion that wasn't found, which then gets the notice
   * that it has ended instead of a retry.
   */
  isError: boolean;
  isLoading: boolean;
  onRetry: () => void;
}

/** The details of a promotion: what to do for it, how far the player has come, and its terms. */
export function PromoDetailSheet({ campaign, isError, isLoading, onRetry }: PromoDetailSheetProps) {
  const router = sheetRouter(useRouter());
  const routes = useRewardRoutes();
  // Undefined when the campaign, its entries or the first of them is missing. Further entries
  // aren't shown.
  const promo = campaign?.entries?.[0];
  // Checked before the flags, so a reload that fails doesn't take away a promotion already on
  // screen. The part that shows it is a component of its own because its hooks need a promotion to
  // work with.
  if (promo) return <PromotionSheet promo={promo} />;
  return (
    <RewardSheet label={LABEL}>
      {isLoading ? (
        <Loading />
      ) : isError ? (
        <PageNotice
          isError
          title="We couldn’t load this promotion"
          description="Please check your connection and try again."
          action={{ text: 'Try Again', onPress: onRetry }}
        />
      ) : (
        <PageNotice
          icon="icon_ui_promotions"
          title="This promotion has ended"
          description="There is always something new. Have a look at what is on today."
          action={{ text: 'See Promotions', onPress: () => router.navigate(routes.promotions) }}
        />
      )}
    </RewardSheet>
  );
}
