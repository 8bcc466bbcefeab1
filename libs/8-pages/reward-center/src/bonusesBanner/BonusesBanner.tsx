import { useAuthState } from '@varantis/core-auth';
import {
  getBonusesBannerLabel,
  invalidateSportsbookBonuses,
  type SportsbookBonus,
  useSportsbookBonuses,
} from '@varantis/reward-center-data/bonuses';
import { bonusDetailPath, useRewardRoutes } from '@varantis/reward-center-data/routes';
import { trackBonusRibbonClick } from '@varantis/sportsbook-shared/tracking';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback, useEffect } from 'react';

function textOf(bonuses: SportsbookBonus[]): string {
  const [first] = bonuses;
  // The line keeps its place above the prices until they are out of sight.
  if (!first) return 'See today’s promotions';
  return bonuses.length === 1 ? `You have a ${getBonusesBannerLabel(first)}!` : `You have ${bonuses.length} bonuses!`;
}

interface BonusesBannerProps {
  /** Told whether the player has any, once that is known, and undefined when the player leaves. */
  onLoaded: (hasBonuses: boolean | undefined) => void;
}

/** Tells a player on the sports pages how many bonuses they have, and a guest of the promotions. */
export function BonusesBanner({ onLoaded }: BonusesBannerProps) {
  const router = useRouter();
  const routes = useRewardRoutes();
  const { isAuthenticated } = useAuthState();
  const query = useSportsbookBonuses();
  const bonuses = (isAuthenticated && query.data) || [];
  const isPending = isAuthenticated && !query.isFetched;
  useFocusEffect(useCallback(() => invalidateSportsbookBonuses(), []));
  const hasBonuses = isPending ? undefined : bonuses.length > 0;
  useEffect(() => {
    onLoaded(hasBonuses);
    return () => onLoaded(undefined);
  }, [hasBonuses, onLoaded]);

  if (isPending) return null;
  const [first] = bonuses;
  const page = first ? routes.bonuses : routes.promotions;
  const text = textOf(bonuses);

  function open() {
    try {
      trackBonusRibbonClick();
    } catch {
      // Nobody is kept from their bonus by a lost statistic.
    }
    router.navigate(first && bonuses.length === 1 ? bonusDetailPath(first.id ?? '') : page);
  }

  return (
    <Pressable
      testID="bonuses-banner"
      role="button"
      accessibilityLabel={first && `${text} View bonuses.`}
      className="min-h-11 flex-row items-center gap-xs rounded-lg border border-fg-primary-minimal bg-bg-primary-minimal px-sm active:opacity-80"
      onPress={open}
    >
      <Icon name="ui_dollar" size="md" color="fg-primary" decorative />
      <Body size="sm-bold" color="fg-moderate" className="flex-1">
        {text}
      </Body>
      <Body size="sm-bold" color="fg-primary">
        View
      </Body>
    </Pressable>
  );
}
