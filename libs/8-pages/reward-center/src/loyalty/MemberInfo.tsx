/*
 * Shows who the member is, either as a full panel or as a single row that can be pressed. Both
 * take the account from useVarantisRewards but treat its absence differently: the panel shows a
 * skeleton while loading and then a notice with a retry, while the row draws nothing. The panel
 * also keeps the open state of the card modal, and the row leads to the rewards route.
 */
import { TIER_COLORS } from '@varantis/global-header';
import { useVarantisRewards, type VarantisRewardsAccount } from '@varantis/reward-center-data/loyalty';
import { useRewardRoutes } from '@varantis/reward-center-data/routes';
import { SectionNotice } from '@varantis/sportsbook-shared/pageSections';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useThemeVar } from '@varantis/ui/theme';
import { Body, Display, Heading } from '@varantis/ui/Typography';
import { router } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { formatCreditsInDollars } from './credits';
import { DigitalCardModal } from './DigitalCardModal';
import { TierCard } from './TierCard';
import { TierProgressInfo } from './TierProgressInfo';

/**
 * The wrapper is one accessible element, so a screen reader speaks its label, with the number and
 * its worth together, in place of the two texts. Grouping is fixed to en-US: 12500 reads "12,500".
 */
const Credits = ({ account: { rewardCreditBalance } }: { account: VarantisRewardsAccount }) => (
  <View
    className="flex-1"
    accessible
    accessibilityLabel={`${rewardCreditBalance.toLocaleString('en-US')} Reward Credits, worth ${formatCreditsInDollars(rewardCreditBalance)}`}
  >
    <Display size="xl-bold" testID="rewards-credit-balance">
      {rewardCreditBalance.toLocaleString('en-US')}
    </Display>
    <Body size="sm" color="fg-moderate">
      {`Reward Credits · ${formatCreditsInDollars(rewardCreditBalance)}`}
    </Body>
  </View>
);

/** No answer about the account is no balance of zero. */
export const AccountMissing = ({ refetch }: Pick<ReturnType<typeof useVarantisRewards>, 'refetch'>) => (
  <SectionNotice title="We couldn’t load your Varantis Rewards account" onRetry={() => void refetch()} />
);

/** Who the member is: tier and card, credits, and the way to the next tier. */
export function LegacyVarantisRewardsUserInfo({ onViewTierList }: { onViewTierList?: () => void }) {
  const { data: account, isLoading, refetch } = useVarantisRewards();
  // Stands above the early returns, because hooks must run in the same order on every render.
  const [isCardOpen, setIsCardOpen] = useState(false);
  // Checked before the missing account, or the failure notice would show while the first answer is
  // still on its way.
  if (isLoading) return <Skeleton width="100%" height={280} rounded="lg" />;
  // Tests the account and not its balance, so a member with 0 credits still gets the panel.
  if (!account) return <AccountMissing refetch={refetch} />;
  return (
    <View className="gap-md rounded-lg border border-fg-minimal bg-bg-default p-md">
      <View className="flex-row items-center gap-md">
        <TierCard tier={account.tier.toUpperCase()} width={132} height={88} />
        <Credits account={account} />
      </View>
      <TierProgressInfo />
      <View className="flex-row gap-xs">
        <Button className="flex-1" type="secondary" size="sm" text="My Card" onPress={() => setIsCardOpen(true)} />
        <Button className="flex-1" type="secondary" size="sm" text="Tiers & Benefits" onPress={onViewTierList} />
      </View>
      <DigitalCardModal
        tier={account.tier}
        accountNumber={account.accountNumber}
        open={isCardOpen}
        onClose={() => setIsCardOpen(false)}
      />
    </View>
  );
}

/** The member in one row, which leads to the loyalty page. */
export function VarantisRewardsUserInfo() {
  // Only the data is taken: loading and failure look the same here, since the row draws nothing in
  // either case.
  const account = useVarantisRewards().data;
  const { rewards } = useRewardRoutes();
  // As a hook it has to run before the null check below, hence the optional chaining. The tier is
  // looked up in lower case, "Gold" as "gold", and one that TIER_COLORS does not list takes the
  // rewards-gold colour.
  const color = useThemeVar(`--color-${TIER_COLORS[account?.tier.toLowerCase() ?? ''] ?? 'rewards-gold'}`);
  if (!account) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Varantis Rewards: ${account.tier}, ${account.rewardCreditBalance.toLocaleString('en-US')} Reward Credits`}
      onPress={() => router.navigate(rewards)}
      className="flex-row items-center gap-md rounded-lg border border-fg-minimal bg-bg-default p-md active:opacity-80"
      style={{ borderLeftColor: color, borderLeftWidth: 4 }}
    >
      <Icon name="brand_vrn_rewards" size="lg" decorative />
      <View className="flex-1">
        <Heading size="md-bold">{account.tier}</Heading>
        <Body size="sm" color="fg-moderate">
          {`${account.rewardCreditBalance.toLocaleString('en-US')} Reward Credits`}
        </Body>
      </View>
      <Icon name="icon_ui_chevron_right" size="sm" color="fg-moderate" decorative />
    </Pressable>
  );
}
