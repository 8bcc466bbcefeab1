/*
 * Draws the loyalty tiers under two tabs, one for the member's own benefits and one for the full
 * list of tiers. The member's tier comes from the account query and the descriptions from the
 * benefits query, and neither view is drawn until both have data. Until then a skeleton or a
 * notice with a retry takes their place. The selected tab is the one piece of state here, and both
 * the tab bar and the button under the member's own benefits change it. Tier names link the two
 * sources, so they are compared without regard to case.
 */
import { logEvent } from '@varantis/core-analytics';
import { dollarSign } from '@varantis/core-jurisdiction';
import { TIER_ORDER } from '@varantis/global-header';
import { openUrl } from '@varantis/platform';
import { useVarantisRewards } from '@varantis/reward-center-data/loyalty';
import { operatorPage } from '@varantis/reward-center-data/routes';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { Badge } from '@varantis/ui/Badge';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Nav } from '@varantis/ui/Nav';
import { Skeleton } from '@varantis/ui/Skeleton';
import { TeamColor } from '@varantis/ui/sbk/TeamColor';
import { Body, Heading } from '@varantis/ui/Typography';
import { useResolveRawColor } from '@varantis/ui/theme';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { useState } from 'react';
import { View } from 'react-native';

import { LoyaltyPage, useIsEmbedded } from './LoyaltyPage';
import { TierCard } from './TierCard';
import { type TierBenefit, useTierBenefits } from './tierBenefits';
import { isTierUnlocked } from './tierRules';

/**
 * The bullet is part of the text itself, so callers pass the bare benefit.
 */
const BenefitRow = ({ text, isBold }: { text: string; isBold?: boolean }) => (
  <Body size={isBold ? 'sm-bold' : 'sm'} color="fg-moderate">
    {`• ${text}`}
  </Body>
);

/**
 * Lists what one tier brings, sportsbook bets first and the remaining benefits below. A
 * casino-only build leaves out the whole sportsbook block, title included. With isOwn the bet rows
 * turn bold, while the other rows keep their normal weight. Bet names and benefit texts serve as
 * React keys, so they have to be unique within their list.
 */
function Benefits({ tier, isOwn }: { tier: TierBenefit; isOwn?: boolean }) {
  const { sportsbook_benefits: sports, varantis_benefits: others } = tier;
  return (
    <View className="gap-md">
      {!isCasinoOnly && (
        <View className="gap-2xs">
          <Body size="md-bold">{sports.benefit_section_title}</Body>
          {sports.bet_benefits.map(({ value, name }) => (
            <BenefitRow key={name} text={`${dollarSign()}${value} ${name}`} isBold={isOwn} />
          ))}
        </View>
      )}
      <View className="gap-2xs">
        <Body size="md-bold">{others.benefit_section_title}</Body>
        {others.benefits.map((benefit) => (
          <BenefitRow key={benefit} text={benefit} />
        ))}
      </View>
    </View>
  );
}

interface TierSectionProps {
  tier: TierBenefit;
  /**
   * Independent of isUnlocked: this one sets the border and the badge, while the other sets the
   * card's opacity and the lock.
   */
  isCurrentTier: boolean;
  isUnlocked: boolean;
}

/**
 * One tier's card in the full list. The test id is built from the tier's name, so "Zenith Crest"
 * becomes "tier-section-zenith-crest", and renaming a tier in the data changes the id too. A
 * threshold of 0 reads "For every member"; 5000 reads "From 5,000 Tier Credits".
 */
const TierSection = ({ tier, isCurrentTier, isUnlocked }: TierSectionProps) => (
  <View
    testID={`tier-section-${tier.tier.toLowerCase().replace(' ', '-')}`}
    className={`gap-md rounded-lg border bg-bg-default p-md ${isCurrentTier ? 'border-fg-primary' : 'border-fg-minimal'}`}
  >
    <View className="flex-row items-center gap-md">
      <View style={{ opacity: isUnlocked ? 1 : 0.45 }}>
        <TierCard tier={tier.tier.toUpperCase()} width={96} height={64} />
      </View>
      <View className="flex-1 gap-2xs">
        <Heading size="lg-bold" role="heading">
          {tier.tier}
        </Heading>
        <Body size="sm" color="fg-moderate">
          {tier.credit_threshold > 0
            ? `From ${tier.credit_threshold.toLocaleString('en-US')} Tier Credits`
            : 'For every member'}
        </Body>
        {isCurrentTier && (
          <View className="flex-row">
            <Badge text="YOUR TIER" status="positive" size="sm" shape="square" />
          </View>
        )}
      </View>
      {!isUnlocked && <Icon name="icon_ui_lock" size="md" color="fg-moderate" accessibilityLabel="Not reached yet" />}
    </View>
    <Benefits tier={tier} />
  </View>
);

/**
 * The click is logged before the link is opened, so the event doesn't depend on whether the page
 * opens. Nothing waits for openUrl's promise.
 */
function openBenefits(): void {
  logEvent({ name: 'cta_click', parameters: { cta_text: 'Learn More', location: 'Tier Benefits' } });
  void openUrl(operatorPage('/myrewards/benefits-overview'), { browser: 'system' });
}

/**
 * Shows the tiers in the order in which the data brings them; TIER_ORDER decides only what counts
 * as unlocked, not the sequence on screen. A member whose tier is absent from the data sees the
 * list without a "YOUR TIER" badge.
 */
function AllTiersView({ own, tiers }: { own: string; tiers: readonly TierBenefit[] }) {
  return (
    <>
      {tiers.map((tier) => (
        <TierSection
          key={tier.tier}
          tier={tier}
          isCurrentTier={tier.tier.toLowerCase() === own.toLowerCase()}
          isUnlocked={isTierUnlocked(tier.tier, own, TIER_ORDER)}
        />
      ))}
      <Link accessibilityLabel="View All Benefits" onPress={openBenefits}>
        <View className="flex-row items-center gap-xs">
          <Body size="sm-bold" color="fg-primary">
            View All Benefits
          </Body>
          <Icon name="icon_ui_chevron_right" size="xs" color="fg-primary" decorative />
        </View>
      </Link>
    </>
  );
}

interface MyBenefitsViewProps {
  own: string;
  tiers: readonly TierBenefit[];
  /**
   * Switches the tab in the parent, which holds that state.
   */
  onViewAllTiers: () => void;
}

function MyBenefitsView({ own, tiers, onViewAllTiers }: MyBenefitsViewProps) {
  // Stays undefined when the data doesn't describe the member's tier. The card and the heading are
  // still drawn then, because they need just the name, and the benefits box is left out.
  const tier = tiers.find((one) => one.tier.toLowerCase() === own.toLowerCase());
  return (
    <>
      <View className="items-center gap-sm py-md">
        <TierCard tier={own.toUpperCase()} width={210} height={140} />
        <Heading size="xl-bold" role="heading">{`You are ${own}`}</Heading>
      </View>
      {tier && (
        <View className="rounded-lg border border-fg-minimal bg-bg-default p-md">
          <Benefits tier={tier} isOwn />
        </View>
      )}
      <Button fluid type="secondary" text="View All Tiers" onPress={onViewAllTiers} />
    </>
  );
}

/**
 * The ids are what the tab state holds. The page compares that state with 'all-tiers' and shows
 * the member's own benefits for any other value, so renaming that id means changing the comparison
 * and the button's handler as well.
 */
const TABS = [
  { id: 'my-benefits', label: 'My Benefits', leadingIcon: '' },
  { id: 'all-tiers', label: 'All Tiers', leadingIcon: '' },
];

/** The tiers of the loyalty programme and what they bring, the member's own first. */
export function TierListView({ testID }: { testID?: string }) {
  // Has to match an id in TABS. The value is also the key of LoyaltyPage, so switching tabs mounts
  // a fresh page instead of updating the old one, and state inside it is lost.
  const [tab, setTab] = useState('my-benefits');
  // Passed as both the primary and the secondary fallback, so the band behind the tabs has the
  // same fallback colour for each.
  const bandColor = useResolveRawColor()('bg-default', '#18493D');
  const account = useVarantisRewards();
  const benefits = useTierBenefits();
  // Undefined until the account has data. An empty tier name leads to the error notice too,
  // whereas an empty list of tiers passes the check and is drawn as a list without cards.
  const own = account.data?.tier;
  const tiers = benefits.data?.entry.tier_benefits;
  // Worked out again on each render, so a retry asks again just for what is lacking. If the
  // account has arrived and the benefits have failed, pressing "Try Again" refetches the benefits
  // and leaves the account alone.
  const missing = [account, benefits].filter(({ data }) => !data);
  const retry = () => missing.forEach(({ refetch }) => void refetch());
  return (
    <View className={`flex-1 ${useIsEmbedded() ? '' : 'bg-bg-base'}`} testID={testID}>
      <View style={{ height: 44 }}>
        <TeamColor gradient="none" fallbackPrimaryColor={bandColor} fallbackSecondaryColor={bandColor}>
          <Nav
            items={TABS}
            size="md"
            boldText
            showBottomBorder={false}
            activateItem={tab}
            onActiveItem={setTab}
            accessibilityLabel="Tiers and benefits"
          />
        </TeamColor>
      </View>
      <LoyaltyPage key={tab}>
        {account.isLoading || benefits.isLoading ? (
          <Skeleton width="100%" height={280} rounded="lg" />
        ) : !own || !tiers ? (
          <PageNotice
            isError
            title="We couldn’t load the tiers"
            description="Please check your connection and try again."
            action={{ text: 'Try Again', onPress: retry }}
          />
        ) : tab === 'all-tiers' ? (
          <AllTiersView own={own} tiers={tiers} />
        ) : (
          <MyBenefitsView own={own} tiers={tiers} onViewAllTiers={() => setTab('all-tiers')} />
        )}
      </LoyaltyPage>
    </View>
  );
}
