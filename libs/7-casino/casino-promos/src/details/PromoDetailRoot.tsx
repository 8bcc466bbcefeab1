/*
 * Renders one promotion's page from the details store: the promotion if there is one, otherwise an
 * error with a retry, otherwise a spinner. The buttons don't call the service themselves. They
 * emit messages on the bus, and the outcome comes back through the store as a changed promotion or
 * opt-in status, which renders the page again. Parts that don't apply, such as the picks, the
 * cancel button or the terms, leave themselves out.
 */
import { AdaptiveHtmlContent } from '@varantis/casino-ui/html';
import { LoadingButton, mapOptInStatus } from '@varantis/casino-ui/loadingButton';
import { PickAndWin, PickAndWinWeb } from '@varantis/casino-ui/pickAndWin';
import { forYouRefreshRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { useHeldPicks } from '@varantis/reward-center-data/bonuses';
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { Body, Heading } from '@varantis/ui/Typography';
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { useState } from 'react';
import { Platform, View } from 'react-native';

import { optInText } from '../cards/PromoCardComponent';
import type { PromoDetail } from '../records';
import { getDetailCtaDisplay } from '../rules';
import { isBeingCancelled } from '../shared/outcomes';
import { cancelRequested, detailsCtaClicked, optInRequested } from '../topics';
import { type DetailsStore, getDetailsStore } from './store';
import {
  PromoDetailBanner,
  PromoDetailBonusBreakdown,
  PromoDetailRecommendedGames,
  PromoDetailSteps,
  Section,
} from './views';

const MAX_WIDTH = 720;

/**
 * The promotion is never null here, as the page checks that first. The store is passed along for
 * the opt-in status, which isn't part of the promotion.
 */
interface DetailProps {
  promo: PromoDetail;
  store: DetailsStore;
}

/**
 * Offers the opt-in for a bonus not yet claimed, and the next action for static or claimed
 * promotions. After a successful claim the promotion already has an instance, but the status
 * "completed" holds the opt-in button in place until its onReset sets the status to null; only
 * then does the next action appear.
 */
function MainButton({ promo, store }: DetailProps) {
  const optInStatus = store.useOptInStatus();
  const { bonusConfigurationId } = promo;
  // It stays until it has shown how the claim went.
  if (!promo.isStatic && (!promo.bonusInstanceId || optInStatus)) {
    return (
      <LoadingButton
        text={optInText(promo)}
        status={mapOptInStatus(optInStatus)}
        onPress={() => messageBus.emit(optInRequested, { promoId: bonusConfigurationId, bonusConfigurationId })}
        onReset={() => store.setOptInStatus(null)}
        size="lg"
        fluid
        testID="casino-promos-detail-opt-in"
      />
    );
  }
  // An empty text means there is nothing to do next, so no button is drawn at all, which differs
  // from one that is shown disabled.
  const { ctaText, disabled } = getDetailCtaDisplay(promo);
  if (!ctaText) return null;
  return (
    <Button
      text={ctaText}
      disabled={disabled}
      size="lg"
      fluid
      onPress={() => messageBus.emit(detailsCtaClicked, { promoId: bonusConfigurationId })}
    />
  );
}

/** How many picks the player has left, over the way into the game. */
function PicksBanner({ promo: { uid, title, bonusConfigurationId } }: { promo: PromoDetail }) {
  // Picks are looked up by uid, not by the configuration id that the press sends along.
  const picks = useHeldPicks(uid);
  if (!picks) return null;
  const { pickAmount, expiresInSeconds } = picks;
  const Banner = Platform.OS === 'web' ? PickAndWinWeb : PickAndWin;
  return (
    <Banner
      data={{ title, pickAmount, picksType: 'BONUS', pickResetAfterSeconds: expiresInSeconds }}
      onPress={() => messageBus.emit(detailsCtaClicked, { promoId: bonusConfigurationId })}
    />
  );
}

/**
 * A bonus in one of these states is over and can't be cancelled any more.
 */
const ENDED = ['CONCLUDED', 'EXPIRED'];

function CancelButton({ promo }: { promo: PromoDetail }) {
  const { bonusInstanceId, title, bonusFunds, bonusWins, committedFunds } = promo;
  // Disables the button while this instance is being cancelled, so a second press can't ask again.
  // It is read before the early return, since a hook may not be skipped.
  const isUnderWay = useValue(() => Boolean(bonusInstanceId) && isBeingCancelled(bonusInstanceId!));
  // A missing status becomes an empty string and so counts as not ended: a held bonus without a
  // status can still be cancelled.
  if (!bonusInstanceId || ENDED.includes(promo.status ?? '')) return null;
  return (
    <Button
      text="Cancel Bonus"
      disabled={isUnderWay}
      type="minimal"
      size="lg"
      fluid
      onPress={() =>
        messageBus.emit(cancelRequested, { bonusInstanceId, title, bonusFunds, bonusWins, committedFunds })
      }
    />
  );
}

function Detail({ promo, store }: DetailProps) {
  // Without a date the empty string parses to an invalid date, and the isValid check below then
  // leaves the line out. The check is needed because format throws on an invalid date.
  const endsAt = parseISO(promo.expirationDate ?? '');
  return (
    <>
      <PromoDetailBanner promo={promo} />
      <View className="gap-lg p-md">
        <View className="gap-xs">
          <Heading size="lg-bold" color="fg-default" role="heading" aria-level={1}>
            {promo.title}
          </Heading>
          <AdaptiveHtmlContent html={promo.description} title={promo.title} />
          {isValid(endsAt) && (
            <Body size="sm" color="fg-moderate">
              {`Ends ${format(endsAt, 'MMM d, yyyy, h:mm a')}`}
            </Body>
          )}
        </View>
        {promo.bonusType === 'VOZIZUZ' && <PicksBanner promo={promo} />}
        <View className="gap-xs">
          <MainButton promo={promo} store={store} />
          <CancelButton promo={promo} />
        </View>
        <PromoDetailSteps promo={promo} />
        <PromoDetailBonusBreakdown promo={promo} />
        <PromoDetailRecommendedGames promo={promo} />
        {!!promo.termsAndConditions && (
          <Section title="Terms and Conditions">
            <AdaptiveHtmlContent html={promo.termsAndConditions} title="Terms and Conditions" />
          </Section>
        )}
      </View>
    </>
  );
}

/** The page of one promotion. */
export function PromoDetailRoot() {
  // Its own: a page that opens later has another one.
  const [store] = useState(getDetailsStore);
  // A promotion that is there wins over loading and error, so a reload in the background never
  // replaces the page with a spinner. The error shows only when nothing is loaded and no load is
  // running; pressing "Try Again" just emits a refresh request.
  const promo = store.usePromoDetail();
  const isLoading = store.useIsLoading();
  const error = store.useError();
  return (
    <PageScrollView testID="promo-detail">
      <View className="mx-auto w-full" style={{ maxWidth: MAX_WIDTH }}>
        {promo ? (
          <Detail promo={promo} store={store} />
        ) : (
          <View className="min-h-[240px] items-center justify-center gap-md p-lg">
            {error && !isLoading ? (
              <>
                <Body size="md" color="fg-default" className="text-center" role="alert">
                  We couldn’t load this promotion.
                </Body>
                <Button
                  className="self-center"
                  text="Try Again"
                  size="sm"
                  type="secondary"
                  onPress={() => messageBus.emit(forYouRefreshRequestedTopic, {})}
                />
              </>
            ) : (
              <Loading />
            )}
          </View>
        )}
      </View>
      <BottomSpacer />
    </PageScrollView>
  );
}
