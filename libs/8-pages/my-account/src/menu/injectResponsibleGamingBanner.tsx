/*
 * Puts a responsible gaming banner into the menu's root level as an entry that draws itself,
 * leaving the given list unchanged.
 */
import type { AccountMenuItem } from '@varantis/account-flow/menu';
import { ResponsibleGamingDisclaimer } from '@varantis/responsible-gaming/footers/disclaimer';
import { View } from 'react-native';

const ResponsibleGamingBanner = () => (
  <View className="pb-sm">
    <ResponsibleGamingDisclaimer regionCode="nj" context="partial" />
  </View>
);

const BANNER: AccountMenuItem = { id: 'rg-banner', label: '', renderContent: ResponsibleGamingBanner };

/** New Jersey wants its helpline above everything else in the account. */
export const hasResponsibleGamingBanner = (jurisdictionCode: string | null): boolean => jurisdictionCode === 'nj';

/**
 * The check by id makes a second run harmless. Without a rewards entry `findIndex` gives -1, which
 * `Math.max` lifts to 0, so the banner comes first; for ['a', 'varantis-rewards'] the place is 1.
 */
export function injectResponsibleGamingBanner(
  items: readonly AccountMenuItem[],
  jurisdictionCode: string | null,
): readonly AccountMenuItem[] {
  if (!hasResponsibleGamingBanner(jurisdictionCode) || items.some(({ id }) => id === BANNER.id)) return items;
  const place = Math.max(
    items.findIndex(({ id }) => id === 'varantis-rewards'),
    0,
  );
  return [...items.slice(0, place), BANNER, ...items.slice(place)];
}
