/*
 * Draws a group's boosted markets as a list of their own, with one look forced on all of them and
 * their tracking marked as boosts.
 */
import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import type { MarketGroupProps } from '@varantis/sportsbook-shared/markets';
import type { PageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { VUITheme, type ThemeKey } from '@varantis/ui/theme';
import { View } from 'react-native';

import { MarketGroupList } from '../groups/MarketGroupList';

/**
 * Spread after a group's own template props, so these values win over whatever the group brought.
 */
const BOOST_LOOK = {
  className: 'p-xs pt-sm',
  bg: 'bg-layer-one',
  mode: 'dark',
  showBorder: false,
  borderColor: 'fg-subtle',
  borderWidth: 1,
} as const;

/**
 * Works on copies, leaving the groups passed in as they were. One without template props is
 * dropped, since it would end up with a look and no markets.
 */
const applyBoostDisplayOverrides = (groups: readonly MarketGroupProps[]): MarketGroupProps[] =>
  groups
    .filter((group) => group.marketTemplateProps)
    .map((group) => ({ ...group, marketTemplateProps: { ...group.marketTemplateProps, ...BOOST_LOOK } }));

/** A group's boosts, as dark cards in any theme. */
export function PromotedBoosts({
  boosts,
  pageTrackingDetails,
  onPress,
}: {
  boosts: readonly MarketGroupProps[] | undefined;
  pageTrackingDetails: PageTrackingDetails;
  onPress?: () => void;
}) {
  // Covers a missing list and an empty one, which would otherwise leave a padded gap.
  if (!boosts?.length) return null;
  return (
    <View testID="promoted-boosts" className="p-xs">
      <VUITheme theme={vuiForceDarkTheme as ThemeKey}>
        <MarketGroupList
          marketGroups={applyBoostDisplayOverrides(boosts)}
          pageTrackingDetails={{ ...pageTrackingDetails, isPromotedBoost: true }}
          onTemplateClick={onPress}
          enableInternalSkeleton={false}
        />
      </VUITheme>
    </View>
  );
}
