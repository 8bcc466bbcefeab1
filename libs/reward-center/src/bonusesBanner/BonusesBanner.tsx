/*
 * Shows a pressable line with the player's sportsbook bonuses and leads to them. A single bonus is
 * named and opens its own details; several are counted and open the list. Each time the screen
 * gains focus the cached bonuses are invalidated, so one used elsewhere doesn't linger in the
 * count.
 */
import {
  getBonusesBannerLabel,
  invalidateSportsbookBonuses,
  useSportsbookBonuses,
} from '@varantis/reward-center-data/bonuses';
import { bonusDetailPath, useRewardRoutes } from '@varantis/reward-center-data/routes';
import { trackBonusRibbonClick } from '@varantis/sportsbook-shared/tracking';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { type Href, useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

/** Tells a player on the sports pages how many bonuses they have. */
export function BonusesBanner() {
  const router = useRouter();
  const routes = useRewardRoutes();
  const { data: bonuses = [] } = useSportsbookBonuses();
  // The callback must keep its identity: a new one on each render would run the effect again while
  // the screen is focused, and invalidate again with every render.
  useFocusEffect(useCallback(() => invalidateSportsbookBonuses(), []));

  const [first] = bonuses;
  if (!first) return null;
  const isOnlyOne = bonuses.length === 1;
  const text = isOnlyOne ? `You have a ${getBonusesBannerLabel(first)}!` : `You have ${bonuses.length} bonuses!`;

  function open() {
    try {
      trackBonusRibbonClick();
    } catch {
      // Nobody is kept from their bonus by a lost statistic.
    }
    // The check for an empty list doesn't narrow `first` inside a function declaration, hence the
    // fallback; the banner is only rendered when there is a first bonus.
    router.navigate((isOnlyOne ? bonusDetailPath(first?.id ?? '') : routes.bonuses) as Href);
  }

  return (
    <Pressable
      testID="bonuses-banner"
      role="button"
      accessibilityLabel={`${text} View bonuses.`}
      className="mx-md my-xs min-h-11 flex-row items-center gap-xs rounded-lg border border-fg-primary-minimal bg-bg-primary-minimal px-sm active:opacity-80"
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
