import type { AccountViewProps } from '@varantis/account-flow/menu';
import { ViewLoading } from '@varantis/account-flow/views';
import {
  EmbeddedPages,
  LegacyRewardsView,
  RewardsCreditConverterPage,
  RewardsOptInContent,
  TierListView,
} from '@varantis/reward-center/loyalty';
import { useVarantisRewards } from '@varantis/reward-center-data/loyalty';
import { useState } from 'react';

type Page = 'main' | 'tiers' | 'redeem';

const TITLES: Record<Page, string | null> = { main: null, tiers: 'Tiers and Benefits', redeem: 'Redeem Credits' };

/** The loyalty programme inside the account menu. */
export function VarantisRewardsView({ navigationContext }: AccountViewProps) {
  const { isLoading, isNotOptedIn } = useVarantisRewards();
  const [page, setPage] = useState<Page>('main');
  const [isJoining, setIsJoining] = useState(false);

  const open = (next: Page) => {
    setPage(next);
    navigationContext?.setTitle?.(TITLES[next]);
    // From a page of its own, back and close lead to the main one first.
    const backToMain = () => {
      open('main');
      return false;
    };
    navigationContext?.setNavigationGuard?.(next === 'main' ? null : backToMain);
  };

  if (isLoading && !isJoining) return <ViewLoading />;
  // As soon as the player has joined they are a member, but the welcome is still to be read.
  if (isNotOptedIn || isJoining) {
    return <RewardsOptInContent onJoin={() => setIsJoining(true)} onComplete={navigationContext?.navigateBack} />;
  }
  return (
    <EmbeddedPages>
      {page === 'main' && (
        <LegacyRewardsView
          testID="varantis-rewards-legacy-view"
          onRedeem={() => open('redeem')}
          onViewTierList={() => open('tiers')}
        />
      )}
      {page === 'tiers' && <TierListView testID="varantis-rewards-tier-list" />}
      {page === 'redeem' && <RewardsCreditConverterPage showHeader={false} onBack={() => open('main')} />}
    </EmbeddedPages>
  );
}
