import { Button } from '@varantis/ui/Button';
import { Link, usePathname } from 'expo-router';
import { View } from 'react-native';

import { type BoardTab, deriveLeaderboardBasePath, tabsOf } from './basePath';

export interface LeaderboardNavigationProps {
  slug: string;
  /** The board's name. */
  title: string;
  activeTab: BoardTab;
}

/** Switches between the pages of one board, each in place of the other: one step back leads to the list. */
export function LeaderboardNavigation({ slug, title, activeTab }: LeaderboardNavigationProps) {
  const basePath = deriveLeaderboardBasePath(usePathname(), slug);
  return (
    <View role="tablist" testID="leaderboard-navigation" className="flex-row gap-xs px-md py-sm">
      {tabsOf(basePath, slug, title).map(({ id, label, href, name }) => (
        <Link key={id} href={href} replace asChild>
          <Button
            text={label}
            size="sm"
            role="tab"
            aria-selected={id === activeTab}
            type={id === activeTab ? 'primary' : 'tertiary'}
            accessibilityLabel={name}
          />
        </Link>
      ))}
    </View>
  );
}
