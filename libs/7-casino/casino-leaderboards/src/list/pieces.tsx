/*
 * Holds the smaller parts of the leaderboard list: the empty state, the help button, the column
 * list and two designs of the switch between live and completed boards. They read the list store
 * and report presses on the message bus, without writing to the store. Both switches sit in one
 * shared row, which decides from the login and the help slug whether there is anything to show.
 */
import { PromoColumnList, threeColumnStrategy } from '@varantis/casino-promos/list';
import { GlowPillTabs } from '@varantis/casino-ui/pillTabs';
import { messageBus } from '@varantis/core-data-stream';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { listHistoryToggled, listHowToPlayClicked } from '../topics';
import { type ColumnListProps, ListComponentMap } from './componentMap';
import { getListStore } from './store';

export const LeaderboardEmptyState = ({ message = 'No leaderboards available' }: { message?: string }) => (
  <View className="flex-1 items-center justify-center gap-md px-lg py-2xl">
    <Icon name="icon_ui_trophy" size={48} color="fg-subtle" />
    <Body size="md" color="fg-subtle" className="text-center">
      {message}
    </Body>
  </View>
);

/**
 * Renders nothing while the slug is null or empty, so it can be placed without a check around it.
 * The slug decides only whether the button shows; the message sent on a press doesn't carry it.
 */
export function HowToPlay() {
  const slug = getListStore().useHowToPlaySlug();
  if (!slug) return null;
  return (
    <Pressable
      role="button"
      accessibilityLabel="How to play"
      hitSlop={12}
      className="min-h-[44px] min-w-[44px] items-center justify-center"
      onPress={() => messageBus.emit(listHowToPlayClicked, {})}
    >
      <Icon name="icon_ui_info" size="lg" color="fg-default" />
    </Pressable>
  );
}

/** Keeps clear of what lies over the page's lower edge, and begins anew with other columns. */
const LeaderboardColumnList = PromoColumnList;

/**
 * The column count is worked out again when the window's width changes, as on a rotation. It
 * stands after the spread, so it wins over a numColumns in the props.
 */
export function ThreeColumnList<Item>(props: ColumnListProps<Item>) {
  const { width } = useWindowDimensions();
  return <LeaderboardColumnList {...props} numColumns={threeColumnStrategy(width)} />;
}

/**
 * Only announces the choice. The switches are drawn from the store, so they change once
 * showHistory$ has, not at the press itself.
 */
const toggle = (showHistory: boolean) => messageBus.emit(listHistoryToggled, { showHistory });

/** Only a player has boards that have ended, and everybody may read how it works. */
function ToggleRow({ className = '', children }: { className?: string; children: ReactNode }) {
  const store = getListStore();
  const isAuthenticated = store.useIsAuthenticated();
  const hasHelp = Boolean(store.useHowToPlaySlug());
  // Read at render time, since the map is filled only when the module factory runs.
  const { HowToPlay: Help } = ListComponentMap;
  // A guest with a help slug gets the row with the help button alone. Without one there is no row
  // at all, so its minimum height leaves no gap.
  if (!isAuthenticated && !hasHelp) return null;
  return (
    <View className={`min-h-[44px] flex-row items-center px-md ${isAuthenticated ? className : ''}`}>
      <View className="flex-1 items-start">{isAuthenticated && children}</View>
      <Help />
    </View>
  );
}

/**
 * Both buttons derive from one boolean, so exactly one of them is primary and pressed. Each sends
 * its own fixed value, so pressing the active one repeats it and doesn't flip the list.
 */
export function LeaderboardHistoryToggle() {
  const showHistory = getListStore().useShowHistory();
  return (
    <ToggleRow className="mb-xs border-b border-fg-minimal py-xs">
      <View className="flex-row gap-xs">
        <Button
          text="Live"
          size="sm"
          type={showHistory ? 'tertiary' : 'primary'}
          aria-pressed={!showHistory}
          onPress={() => toggle(false)}
        />
        <Button
          text="Completed"
          size="sm"
          type={showHistory ? 'primary' : 'tertiary'}
          aria-pressed={showHistory}
          onPress={() => toggle(true)}
        />
      </View>
    </ToggleRow>
  );
}

const TABS = [
  { id: 'live', label: 'Live' },
  { id: 'completed', label: 'Completed' },
];

/**
 * The tab ids are translated here, because the store knows only a boolean: 'completed' stands for
 * true and any other id for false.
 */
export function LeaderboardHistoryToggleUnified() {
  const showHistory = getListStore().useShowHistory();
  return (
    <ToggleRow className="py-xs">
      <GlowPillTabs
        testID="leaderboards-history-toggle"
        tabs={TABS}
        activeId={showHistory ? 'completed' : 'live'}
        onTabChange={(id) => toggle(id === 'completed')}
        equalTabWidth
        height={20}
      />
    </ToggleRow>
  );
}
