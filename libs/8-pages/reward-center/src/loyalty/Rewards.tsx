/*
 * Lays out the loyalty programme's page as a column of sections: member, earning, redeeming, FAQ
 * and app badge. Rewards takes the callbacks and hands them to the sections that use them. The
 * cooling-off state decides what is offered: Rewards leaves out the earn section, and
 * RedeemSection reads the same state itself and drops its introduction and both play cards. The
 * learn-more, FAQ and app links each log an analytics event and then open the system browser.
 */
import { isCoolingOff$ } from '@varantis/cashier/open';
import { getBrand, getSettings, isCasinoBrand } from '@varantis/core-buildtime-config';
import { logEvent } from '@varantis/core-analytics';
import { openUrl } from '@varantis/platform';
import { operatorPage } from '@varantis/reward-center-data/routes';
import { useValue } from '@varantis/state';
import { Callout } from '@varantis/ui/Callout';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Pressable } from '@varantis/ui/Pressable';
import { PromoCard } from '@varantis/ui/PromoCard';
import { Body, Heading } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { RewardsArtwork } from './artwork';
import { LoyaltyPage } from './LoyaltyPage';
import { LegacyVarantisRewardsUserInfo } from './MemberInfo';
import { CasinoPlayCard, RedeemExperienceCard, SportsbookPlayCard, useHasCasinoPlay } from './playCards';
import { varantisRewardsRedeemExperiences } from './redeemExperiences';

/**
 * Takes a path and lets operatorPage make the address of it. The promise is dropped with void, so
 * press handlers can call this without waiting.
 */
const openPage = (path: string) => void openUrl(operatorPage(path), { browser: 'system' });

const Rule = () => <View className="h-1 w-full rounded-full bg-fg-minimal" />;

/**
 * The heading role lets a screen reader move from section to section.
 */
const SectionTitle = ({ testID, children }: { testID: string; children: string }) => (
  <Heading size="xl-bold" role="heading" testID={testID}>
    {children}
  </Heading>
);

function EarnSection() {
  // The event is logged before the page opens, since the system browser takes the player out of
  // the app.
  const learnMore = () => {
    const parameters = { ctaText: 'earn reward credits learn more', location: 'varantis rewards' };
    logEvent({ name: 'navigation', parameters });
    openPage('/myrewards/earn-and-redeem');
  };
  // The artwork and the card's image slot are given the same ratio, 375 / 238 or about 1.58.
  // Change both together, or the picture no longer matches its slot.
  return (
    <View className="gap-md">
      <SectionTitle testID="earn-reward-credits-section">Earn Reward Credits</SectionTitle>
      <Body size="md">
        Earn Reward Credits through sportsbook, casino, and entertainment activities online and at over 50 destinations
        nationwide.
      </Body>
      <PromoCard
        imageFallback={<RewardsArtwork name="EARN" aspectRatio={375 / 238} />}
        imageAspectRatio={375 / 238}
        imageAlt="Earn Varantis Reward Credits"
        description="Rewards for every way you play."
        showBorder={false}
        accessibilityLabel="Earn Reward Credits"
        ctas={[
          {
            text: 'Learn More',
            type: 'tertiary',
            accessibilityLabel: 'Learn more about earning Reward Credits',
            onClick: learnMore,
          },
        ]}
      />
    </View>
  );
}

/**
 * Carries the testID on a View of its own, because the cards below are not handed one.
 */
const Tested = ({ testID, children }: { testID: string; children: ReactNode }) => (
  <View testID={testID}>{children}</View>
);

/**
 * Only the casino card receives onRedeem. The experiences are listed whatever the brand or the
 * cooling-off state, so the section is not bare when both play cards are gone.
 */
function RedeemSection({ onRedeem }: { onRedeem?: () => void }) {
  const isCoolingOff = useValue(isCoolingOff$);
  // The hook call has to come first. With !isCoolingOff in front, && would skip the hook during
  // cooling off, and the order of hooks would change between renders.
  const hasCasino = useHasCasinoPlay() && !isCoolingOff;
  // The casino card needs hasCasino; the sportsbook card needs a brand that is not a casino brand,
  // and no cooling off. An experience's title serves as its key and, in lower case, as part of its
  // testID, so titles must differ: "Dining" would give "redeem-dining-card".
  return (
    <View className="gap-md">
      <SectionTitle testID="redeem-reward-credits-section">Redeem Reward Credits</SectionTitle>
      {!isCoolingOff && (
        <Body size="md">
          You bet, you get. As a Varantis Rewards member, you can redeem your Reward Credits in a variety of ways. The
          choice is yours!
        </Body>
      )}
      <View className="gap-xl">
        {hasCasino && (
          <Tested testID="redeem-play-casino-card">
            <CasinoPlayCard onRedeem={onRedeem} />
          </Tested>
        )}
        {!isCasinoBrand(getBrand()) && !isCoolingOff && (
          <Tested testID="redeem-play-sportsbook-card">
            <SportsbookPlayCard />
          </Tested>
        )}
        {varantisRewardsRedeemExperiences.map((experience) => (
          <Tested key={experience.title} testID={`redeem-${experience.title.toLowerCase()}-card`}>
            <RedeemExperienceCard experience={experience} />
          </Tested>
        ))}
      </View>
    </View>
  );
}

function FaqSection() {
  const open = () => {
    logEvent({ name: 'cta_click', parameters: { cta_text: 'FAQ', location: 'Varantis Rewards' } });
    openPage('/myrewards/exchange');
  };
  // The whole row is one link with a label of its own, so the chevron is marked as decorative.
  return (
    <Link
      testID="redeem-faq-section"
      accessibilityLabel="Visit frequently asked questions"
      onPress={open}
      className="flex-row items-center gap-md active:opacity-80"
    >
      <View className="flex-1 gap-2xs">
        <Heading size="lg-bold">FAQ</Heading>
        <Body size="md">Visit our frequently asked questions to learn more.</Body>
      </View>
      <Icon name="icon_ui_chevron_right" size="md" decorative />
    </Link>
  );
}

function AppBadgeFooter() {
  const open = () => {
    const parameters = { cta_text: 'Download Varantis Rewards App (Android)', location: 'Varantis Rewards' };
    logEvent({ name: 'cta_click', parameters });
    // Read at the press and not while drawing. The address is put together here instead of through
    // openPage, because the store is not one of the operator's pages: an id of "a.b" gives an
    // address ending in "?id=a.b".
    const { playStoreUrl, loyaltyAppId } = getSettings();
    void openUrl(`${playStoreUrl}?id=${loyaltyAppId}`, { browser: 'system' });
  };
  return (
    <View className="items-center gap-sm">
      <Body size="md-bold" className="text-center">
        Download the Varantis Rewards Mobile App
      </Body>
      <Link
        testID="google-play-badge-button"
        accessibilityLabel="Get it on Google Play"
        onPress={open}
        className="flex-row items-center gap-sm rounded-md bg-fg-global-black px-md active:opacity-80"
      >
        <Icon name="icon_ui_play" size="sm" color="fg-global-white" decorative />
        <View>
          <Body size="xs" color="fg-global-white">
            GET IT ON
          </Body>
          <Body size="md-bold" color="fg-global-white">
            Google Play
          </Body>
        </View>
      </Link>
    </View>
  );
}

/**
 * onBack and onRetryShop also work as switches: without them the back arrow and the callout are
 * not drawn. onRedeem hides nothing when absent, as it is passed on either way.
 */
interface RewardsProps {
  /** In place of the credit converter's own page. */
  onRedeem?: () => void;
  /**
   * Goes to the "Tiers & Benefits" button of the member panel.
   */
  onViewTierList: () => void;
  onBack?: () => void;
  /** The shop, which would stand in this page's place, could not be loaded. */
  onRetryShop?: () => void;
  testID?: string;
}

/** The loyalty programme's page: the member, how credits are earned, and where they are spent. */
export function Rewards({ onRedeem, onViewTierList, onBack, onRetryShop, testID }: RewardsProps) {
  // The rule under the earn section is left out together with it; otherwise a divider would stand
  // between the member panel and the redeem section with nothing above it to close off.
  const isCoolingOff = useValue(isCoolingOff$);
  return (
    <LoyaltyPage testID={testID}>
      {onBack && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Back to Rewards"
          onPress={onBack}
          className="-mb-md -ml-xs size-11 items-center justify-center self-start"
        >
          <Icon name="icon_ui_chevron_left" size="md" decorative />
        </Pressable>
      )}
      {onRetryShop && (
        <Callout
          announce
          status="negative"
          title="The credit shop isn’t there right now"
          description="Your Reward Credits are safe."
          primaryCta={{ text: 'Try Again', onPress: onRetryShop }}
          showSecondaryCta={false}
        />
      )}
      <LegacyVarantisRewardsUserInfo onViewTierList={onViewTierList} />
      {!isCoolingOff && (
        <>
          <EarnSection />
          <Rule />
        </>
      )}
      <RedeemSection onRedeem={onRedeem} />
      <Rule />
      <FaqSection />
      <Rule />
      <AppBadgeFooter />
    </LoyaltyPage>
  );
}
