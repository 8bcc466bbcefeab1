/*
 * Lays out the referral page behind the play gate: the campaign on top, the player's referrals
 * below it, and the share link and two drawers outside the scrolling part. Campaign and status are
 * separate queries, so one can fail while the other still shows. The page holds the refs of both
 * drawers and lends them to the campaign section, whose buttons open them.
 */
import { PlayGate } from '@varantis/casino-ui/playGate';
import { useReferralCampaign, useReferralStatus } from '@varantis/reward-center-data/referrals';
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import type { DrawerHandleMethods } from '@varantis/ui/Drawer';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Heading } from '@varantis/ui/Typography';
import { useRef } from 'react';
import { View } from 'react-native';
import { ReferralCampaignSection } from './ReferralCampaignSection';
import { ReferralCard } from './ReferralCard';
import { HowItWorksDrawer, TermsDrawer } from './ReferralDrawer';
import { ReferralShareLink } from './ReferralShareLink';

/** The button bar without its offset, which the spacer adds by itself. */
const SHARE_BAR_HEIGHT = 80;

function Referrals() {
  const { data, isLoading, isError, isRefetching, refetch } = useReferralStatus();
  if (isLoading) return <Skeleton height={148} rounded="md" />;
  // A failed refresh keeps the older list on the screen. The notice is for a load that has brought
  // nothing at all.
  if (isError && !data) {
    return (
      <PageNotice
        isError
        title="We couldn’t load your referrals"
        description="Please check your connection and try again."
        action={{ text: 'Try Again', loading: isRefetching, onPress: () => void refetch() }}
      />
    );
  }
  // The two blocks do not depend on each other: a player may have been invited without inviting
  // anybody. With neither, nothing is drawn.
  const referees = data?.referees ?? [];
  return (
    <>
      {referees.length > 0 && (
        <View className="gap-sm">
          <Heading size="md-bold" role="heading" aria-level={2}>
            Your Referrals
          </Heading>
          {referees.map((entry, index) => (
            <ReferralCard key={index} entry={entry} />
          ))}
        </View>
      )}
      {data?.referral ? (
        <View className="gap-sm">
          <Heading size="md-bold" role="heading" aria-level={2}>
            Your Own Award
          </Heading>
          <ReferralCard entry={data.referral} title="A friend invited you" />
        </View>
      ) : null}
    </>
  );
}

function Invitation() {
  const campaign = useReferralCampaign();
  const status = useReferralStatus();
  const terms = useRef<DrawerHandleMethods>(null);
  const howItWorks = useRef<DrawerHandleMethods>(null);
  // Only the first entry is used. An empty list leaves it undefined, which is no failure unless
  // the query itself reports an error.
  const entry = campaign.data?.entries[0];
  const hasCampaignFailed = campaign.isError && !entry;
  const hasStatusFailed = status.isError && !status.data;

  // When both queries failed, the notice of `Referrals` is hidden, so this one button has to load
  // both. A status that did not fail is left alone.
  function retry() {
    void campaign.refetch();
    if (hasStatusFailed) void status.refetch();
  }

  // The section gets one loading flag for both queries, because the status decides whether the
  // steps stand on the page. Shown earlier, they could vanish again once the referrals arrive.
  return (
    <View className="flex-1">
      <PageScrollView>
        <View className="mx-auto w-full max-w-xl gap-lg p-md">
          <ReferralCampaignSection
            isLoading={campaign.isLoading || status.isLoading}
            isError={hasCampaignFailed}
            onRetry={retry}
            entry={entry}
            hasReferrals={Boolean(status.data?.referees.length)}
            termsDrawerRef={terms}
            howItWorksDrawerRef={howItWorks}
          />
          {/* One message is enough when nothing came. */}
          {!(hasCampaignFailed && hasStatusFailed) && <Referrals />}
        </View>
        <BottomSpacer additionalHeight={SHARE_BAR_HEIGHT} />
      </PageScrollView>
      <ReferralShareLink />
      <TermsDrawer ref={terms} termsHtml={entry?.terms} />
      <HowItWorksDrawer ref={howItWorks} steps={entry?.steps} />
    </View>
  );
}

/** Invites friends, and shows how far each has come. */
export const ReferPage = () => (
  <PlayGate>
    <Invitation />
  </PlayGate>
);
