/*
 * Draws the campaign part of the referral page: a spinner, an error with a retry, or the title
 * with whatever steps and terms the campaign has. It fetches nothing itself; the state, the retry
 * and the drawer refs come from its parent. A player without referrals sees the steps right on the
 * page, while one with referrals gets a button that opens them in a drawer.
 */
import { logEvent } from '@varantis/core-analytics';
import type { ReferralCampaign } from '@varantis/reward-center-data/referrals';
import { Button } from '@varantis/ui/Button';
import type { DrawerHandleMethods } from '@varantis/ui/Drawer';
import { Icon } from '@varantis/ui/Icon';
import { Loading } from '@varantis/ui/Loading';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Heading } from '@varantis/ui/Typography';
import type { RefObject } from 'react';
import { View } from 'react-native';
import { ReferralHowItWorks } from './ReferralHowItWorks';

/**
 * `current` is null until the drawer is mounted, which is why the presses below use `?.` and then
 * do nothing.
 */
type DrawerRef = RefObject<DrawerHandleMethods | null>;

const ReferralError = ({ onRetry }: { onRetry: () => void }) => (
  <View testID="referral-error" className="items-center gap-sm py-xl">
    <Icon name="icon_ui_warning" size="2xl" color="status-negative" decorative />
    <Body size="md" testID="referral-error-message" className="text-center">
      We encountered an error. Please try again later.
    </Body>
    <Button className="self-center" type="secondary" size="sm" text="Try Again" onPress={onRetry} />
  </View>
);

interface ReferralTermsProps {
  termsDetails: string;
  termsCta?: string | null;
  drawerRef: DrawerRef;
}

/**
 * The details show even without a `termsCta`, but then there is no link, and the terms drawer
 * cannot be opened from here.
 */
const ReferralTerms = ({ termsDetails, termsCta, drawerRef }: ReferralTermsProps) => (
  <View testID="referral-terms" className="items-center gap-2xs">
    <Body size="md" color="fg-moderate" className="text-center">
      {termsDetails}
    </Body>
    {termsCta ? (
      <Pressable
        role="button"
        accessibilityLabel={termsCta}
        testID="referral-terms-link"
        hitSlop={12}
        className="active:opacity-70"
        onPress={() => drawerRef.current?.open()}
      >
        <Body size="md-bold" color="fg-primary">
          {termsCta}
        </Body>
      </Pressable>
    ) : null}
  </View>
);

interface ReferralCampaignSectionProps {
  isLoading: boolean;
  isError: boolean;
  onRetry: () => void;
  /**
   * Undefined when no campaign came. The title still shows then, without steps or terms.
   */
  entry?: ReferralCampaign;
  /** The steps stand on the page until somebody was invited. */
  hasReferrals: boolean;
  termsDrawerRef: DrawerRef;
  howItWorksDrawerRef: DrawerRef;
}

export function ReferralCampaignSection(props: ReferralCampaignSectionProps) {
  const { isLoading, isError, onRetry, entry, hasReferrals, termsDrawerRef, howItWorksDrawerRef } = props;
  // Loading is checked before the error, so the spinner wins when both are set, for instance when
  // the status still loads after the campaign has failed.
  if (isLoading) {
    return (
      <View className="items-center py-2xl">
        <Loading type="spinner" size="lg" />
      </View>
    );
  }
  if (isError) return <ReferralError onRetry={onRetry} />;

  // The press is reported first, so it counts even if the drawer is not there to open.
  function explain() {
    logEvent({ name: 'cta_click', parameters: { cta_text: 'see how it works', location: 'refer a friend' } });
    howItWorksDrawerRef.current?.open();
  }

  // The conditions on `steps.length` and `terms_details` end in null on purpose. With `&&` alone,
  // a count of 0 or an empty string would be handed to the view as a bare child, and React Native
  // wants text inside a text element.
  return (
    <View className="items-center gap-lg">
      <Heading size="lg-bold" role="heading" testID="referral-title" className="text-center">
        Invite friends and you both get rewarded!
      </Heading>
      {!hasReferrals && entry?.steps.length ? <ReferralHowItWorks steps={entry.steps} /> : null}
      {entry?.terms_details ? (
        <ReferralTerms termsDetails={entry.terms_details} termsCta={entry.terms_cta_text} drawerRef={termsDrawerRef} />
      ) : null}
      {hasReferrals && (
        <Button
          className="self-center"
          type="secondary"
          size="sm"
          text="How it Works"
          testID="how-it-works-button"
          onPress={explain}
        />
      )}
    </View>
  );
}
