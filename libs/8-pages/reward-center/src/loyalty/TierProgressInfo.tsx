/*
 * Tells the member how far they are from the next loyalty tier and which monthly bonus bet awaits
 * them there. Account, tier descriptions and TIER_ORDER go through tierProgress, whose figures
 * feed the bar while the next tier it finds supplies the name and the incentive. Pending credits
 * are an extra that the display doesn't wait for. Without the account or the tier descriptions
 * nothing is rendered.
 */
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { isCoolingOff$ } from '@varantis/cashier/open';
import { dollarSign } from '@varantis/core-jurisdiction';
import { TIER_COLORS, TIER_ORDER } from '@varantis/global-header';
import { useVarantisRewards } from '@varantis/reward-center-data/loyalty';
import { useValue } from '@varantis/state';
import { ProgressBar } from '@varantis/ui/ProgressBar';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

import { usePendingCredits } from './pendingCredits';
import { type TierBenefit, useTierBenefits } from './tierBenefits';
import { tierProgress } from './tierRules';

interface TierProgressBarProps {
  /**
   * Upper-cased for the label and lower-cased for the colour lookup, so the keys of TIER_COLORS
   * must be lower case. A tier without a colour there gets 'rewards-gold'.
   */
  currentTier: string;
  tierScore: number;
  /** In percent. */
  progress: number;
  /**
   * Shown together with nextTierName, and not at all without it.
   */
  creditsNeeded: number;
  /**
   * Absent when tierProgress finds no next tier; the column to the right of the bar then
   * disappears and the bar takes the full width.
   */
  nextTierName?: string;
  /**
   * Undefined until the pending credits are loaded. It then defaults to 0, which hides the
   * "pending" note just as a real 0 does. The amount is shown beside the score and not added to
   * it.
   */
  pendingTierCredits?: number;
}

function TierProgressBar(props: TierProgressBarProps) {
  const { currentTier, tierScore, progress, creditsNeeded, nextTierName, pendingTierCredits = 0 } = props;
  return (
    <View className="gap-xs">
      <View className="flex-row flex-wrap items-baseline gap-xs">
        <Heading size="md-bold" testID="rewards-current-tier-label">
          {`${currentTier.toUpperCase()}:`}
        </Heading>
        <Body size="md" testID="rewards-tier-credits">
          {`${tierScore.toLocaleString('en-US')} Tier Credits`}
        </Body>
        {pendingTierCredits > 0 && (
          <Body size="sm" color="fg-moderate">{`(+${pendingTierCredits.toLocaleString('en-US')} pending)`}</Body>
        )}
      </View>
      <View className="flex-row items-center gap-sm">
        <View className="flex-1">
          <ProgressBar
            size="md"
            percent={progress}
            barColor={TIER_COLORS[currentTier.toLowerCase()] ?? 'rewards-gold'}
            accessibilityLabel="Progress to the next tier"
          />
        </View>
        {nextTierName && (
          <View className="items-end" style={{ minWidth: 73 }}>
            <Body size="sm" testID="rewards-credits-needed">
              {`${creditsNeeded.toLocaleString('en-US')} to reach`}
            </Body>
            <Body size="sm-bold" testID="rewards-next-tier-label">
              {nextTierName.toUpperCase()}
            </Body>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Takes the first bet benefit whose name contains "monthly" in any case. With no tier or no such
 * benefit it gives undefined, which drops the incentive line.
 */
const monthlyBet = (tier: TierBenefit | undefined) =>
  tier?.sportsbook_benefits.bet_benefits.find(({ name }) => name.toLowerCase().includes('monthly'));

/** Where the member stands, and what the next tier brings. Without the tiers' own data there is nothing to say. */
export function TierProgressInfo() {
  // All the hooks have to stay above the early return below, since React needs the same hooks in
  // the same order on every render.
  const account = useVarantisRewards().data;
  const benefits = useTierBenefits().data?.entry.tier_benefits;
  const pending = usePendingCredits().data;
  // Hides the offer of a bonus bet during a cooling-off period; the progress itself stays visible.
  const isCoolingOff = useValue(isCoolingOff$);
  if (!account || !benefits) return null;
  // The next tier is split off because the bar wants just its name, while the remaining figures
  // are spread into the bar's props and must keep matching their names. A Gold member with 2,500
  // credits and Platinum at 5,000 gets progress 50 and creditsNeeded 2,500.
  const { nextTier, ...standing } = tierProgress(account, benefits, TIER_ORDER);
  const incentive = monthlyBet(nextTier);
  return (
    <View className="gap-sm">
      <TierProgressBar
        currentTier={account.tier}
        {...standing}
        nextTierName={nextTier?.tier}
        pendingTierCredits={pending?.tierCreditsPending}
      />
      {nextTier && incentive && !isCoolingOff && !isCasinoOnly && (
        <Body size="md" testID="rewards-tier-incentive-text">
          {'Qualify for a monthly '}
          <Body size="md-bold">{`${dollarSign()}${incentive.value} Bonus Bet`}</Body>
          {` when you reach ${nextTier.tier}.`}
        </Body>
      )}
      <Body size="xs" color="fg-moderate" testID="rewards-tier-disclaimer">
        It may take up to 24 hours for Reward Credits and Tier Credits to appear in your account following bet
        settlement.
      </Body>
    </View>
  );
}
