/*
 * Lays out the welcome offer on a page of its own, from the same banner hook that the home page
 * uses. The exported component sets the header and puts Offer inside PlayGate. Offer then settles
 * on one outcome, in this order: loading, a notice that loading failed or that there is no offer,
 * or the offer itself. Page gives all of them the same scroll frame and width.
 */
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { PlayGate } from '@varantis/casino-ui/playGate';
import { subpageHeader, UNBRANDED_PAGE_BACKGROUND as background, usePageHeaderConfig } from '@varantis/global-header';
import { OfferPicture, StepNumber } from '@varantis/registration/offerPicture';
import { useRewardRoutes } from '@varantis/reward-center-data/routes';
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { HtmlContent } from '@varantis/sportsbook-shared/htmlContent';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { Badge } from '@varantis/ui/Badge';
import { Button } from '@varantis/ui/Button';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Body, Heading } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { daysLeftText } from './HomeWelcomeOffer';
import { useOfferCta } from './useOfferCta';
import { useWelcomeOfferBanner } from './useWelcomeOfferBanner';

/**
 * Width over height: a picture 600 wide stands 240 high. The skeleton uses it too, so the
 * picture's place keeps its size when the offer arrives.
 */
const PICTURE_RATIO = 5 / 2;
/**
 * Built once outside the component, so the header hook gets the same object on every render.
 */
const HEADER = subpageHeader({ title: 'Welcome Offer', background });

const Page = ({ children }: { children: ReactNode }) => (
  <PageScrollView testID="welcome-offer">
    <View className="w-full max-w-[640px] gap-lg self-center p-md">{children}</View>
    <BottomSpacer additionalHeight={16} />
  </PageScrollView>
);

const Loading = () => (
  <View className="gap-lg" aria-busy>
    <Skeleton className="w-full" style={{ aspectRatio: PICTURE_RATIO }} />
    <Skeleton width={240} height={28} />
    {[0, 1, 2].map((step) => (
      <Skeleton key={step} className="w-full" height={48} />
    ))}
  </View>
);

/** All about a new player's welcome offer: what it gives, what is left to do for it, and until when. */
export function WelcomeOfferDetail() {
  usePageHeaderConfig(HEADER);
  // Offer is a component of its own so that its hooks, with the fetch among them, start only once
  // PlayGate renders it.
  return (
    <PlayGate>
      <Offer />
    </PlayGate>
  );
}

function Offer() {
  const offer = useWelcomeOfferBanner();
  const router = useRouter();
  const { promotions } = useRewardRoutes();
  const onCta = useOfferCta(offer.hasDeposited);

  // Has to come before the next check: while the first answer is awaited hasWelcomeOffer is false,
  // and the page would announce that there is no offer.
  if (offer.isLoading) {
    return (
      <Page>
        <Loading />
      </Page>
    );
  }
  // The error is asked about only in here. When a refetch fails while an earlier answer still
  // holds a valid offer, that offer stays on the page instead of giving way to the notice.
  if (!offer.hasWelcomeOffer) {
    const retry = { text: 'Try Again', loading: offer.isRefetching, onPress: () => void offer.refetch() };
    const leave = { text: 'See Promotions', onPress: () => router.navigate(promotions) };
    return (
      <Page>
        {offer.isError ? (
          <PageNotice
            isError
            title="We couldn’t load your offer"
            description="Please check your connection and try again."
            action={retry}
          />
        ) : (
          <PageNotice
            icon="icon_ui_gift"
            title="No welcome offer right now"
            description={`${isCasinoOnly ? '' : 'Welcome offers are for a first bet. '}There is more for you among the promotions.`}
            action={leave}
          />
        )}
      </Page>
    );
  }
  // From here on a headline and more than 0 days are certain, but the rest may be missing. Without
  // a detail image the home page's picture takes its place, and the subheadline, steps and terms
  // each vanish when there are none, headings included. Steps are keyed by their number, so
  // numbers within an offer have to differ.
  return (
    <Page>
      <View className="overflow-hidden rounded-lg" style={{ aspectRatio: PICTURE_RATIO }}>
        <OfferPicture url={offer.detailImageUrl || offer.backgroundImageUrl} />
      </View>
      <View className="items-start gap-2xs">
        <Badge text={daysLeftText(offer.daysRemaining)} type="strong" status="alert" size="sm" />
        <Heading size="xl-bold" role="heading" aria-level={1}>
          {offer.headline}
        </Heading>
        {offer.subheadline ? <Body color="fg-moderate">{offer.subheadline}</Body> : null}
      </View>
      <Button text={offer.ctaText} fluid onPress={onCta} />
      {offer.steps.length > 0 && (
        <View className="gap-md">
          <Heading size="md-bold" role="heading" aria-level={2}>
            How It Works
          </Heading>
          {offer.steps.map(({ stepNumber, title, body }) => (
            <View key={stepNumber} className="flex-row gap-sm">
              <StepNumber number={stepNumber} />
              <View className="min-w-0 flex-1 gap-2xs">
                <Body size="md-bold">{title}</Body>
                {body ? <Body color="fg-moderate">{body}</Body> : null}
              </View>
            </View>
          ))}
        </View>
      )}
      {offer.terms ? (
        <View className="gap-xs">
          <Heading size="md-bold" role="heading" aria-level={2}>
            Terms & Conditions
          </Heading>
          <HtmlContent title="Terms and conditions" html={offer.terms} />
        </View>
      ) : null}
    </Page>
  );
}
