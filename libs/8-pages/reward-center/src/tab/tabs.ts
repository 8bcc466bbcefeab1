import { REWARD_ROUTES } from '@varantis/reward-center-data/routes';

export interface RewardTab {
  /** The page's segment under the rewards centre's base; For You is the base itself. */
  id: string;
  label: string;
  requiresAuth?: boolean;
  visible?: boolean;
}

export const FOR_YOU = 'for-you';

interface Offered {
  hasGames: boolean;
  hasCasino: boolean;
  hasLoyalty: boolean;
  hasReferrals: boolean;
}

export function rewardTabs({ hasGames, hasCasino, hasLoyalty, hasReferrals }: Offered): RewardTab[] {
  return [
    { id: FOR_YOU, label: 'For You' },
    { id: 'bonuses', label: 'Bonuses', requiresAuth: true },
    { id: 'promotions', label: 'Promotions' },
    ...(hasGames ? [{ id: 'games', label: 'Games' }] : []),
    ...(hasCasino ? [{ id: 'leaderboards', label: 'Leaderboards' }] : []),
    { id: 'varantis-rewards', label: 'Varantis Rewards', requiresAuth: true, visible: hasLoyalty },
    { id: 'refer', label: 'Refer', requiresAuth: true, visible: hasReferrals },
    { id: 'learn', label: 'Learn' },
  ];
}

export const tabPath = (id: string): string => (id === FOR_YOU ? REWARD_ROUTES.base : `${REWARD_ROUTES.base}/${id}`);

/** Pages without a tab of their own stand under the one that leads to them. */
const OWNERS: Record<string, string> = {
  'tier-list': 'varantis-rewards',
  redeem: 'varantis-rewards',
  'welcome-offer': 'promotions',
};

export const tabOf = (segment: string | undefined): string => (segment ? (OWNERS[segment] ?? segment) : FOR_YOU);
