/*
 * Lists the player's recent searches under a heading with a button that clears them all. It holds
 * no state of its own: removing and clearing are sent out as actions, and the rows change when the
 * parent passes a new collection. Pressing a row hands its text to the parent, which decides how
 * to run the search. If drawing fails, the error boundary shows nothing in its place, so the rest
 * of the search page stays usable.
 */
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { Icon } from '@varantis/ui/Icon';
import { Item } from '@varantis/ui/Item';
import { ListRow } from '@varantis/ui/ListRow';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

import type { RecentSearchAction } from '../recentSearches';

interface RecentSearchesProps {
  /**
   * Drawn in the order given. An empty collection would still show the heading and "Clear All", so
   * the search page leaves this component out in that case.
   */
  searchCollection: readonly string[];
  handleSearchClick: (query: string) => void;
  dispatchRecentSearchAction: (action: RecentSearchAction) => void;
}

export function RecentSearches({
  searchCollection,
  handleSearchClick,
  dispatchRecentSearchAction: dispatch,
}: RecentSearchesProps) {
  return (
    <ComponentErrorBoundary context="RecentSearches" fallback={null}>
      <View testID="recent-searches-container" className="m-xs overflow-hidden rounded-md bg-bg-default">
        <View className="flex-row items-center gap-xs border-b border-fg-minimal pl-sm">
          <Icon name="icon_ui_clock" size="md" color="fg-moderate" decorative />
          <Body size="md-bold" role="heading" aria-level={2} className="flex-1">
            Recent Searches
          </Body>
          <Pressable
            role="button"
            aria-label="Clear all recent searches"
            testID="clear-recent-searches-btn"
            className="vui-focus-inset h-11 justify-center px-sm active:opacity-80"
            onPress={() => dispatch({ type: 'clear' })}
          >
            <Body size="sm-bold" color="fg-text-link">
              Clear All
            </Body>
          </Pressable>
        </View>
        {searchCollection.map((query, index) => {
          // Shared by the swipe option and the button with the cross, so both ways of removing
          // send the same action. The entry is named by its text, not by its position.
          const remove = () => dispatch({ type: 'remove', query });
          // The index keeps keys distinct if a text occurs twice. It also gives the rows after a
          // removed one new keys: without "b", the "c" of a, b, c changes from "c-2" to "c-1" and
          // starts afresh, with no swipe left over.
          return (
            <Item
              key={`${query}-${index}`}
              swipeOptions={[
                { text: 'Remove', bgColor: 'status-negative', fgColor: 'fg-global-white', onClick: remove },
              ]}
              trailing={
                <Pressable
                  role="button"
                  aria-label={`Remove recent search, "${query}", from recent searches`}
                  testID="remove-recent-search-btn"
                  className="vui-focus-inset size-11 items-center justify-center active:opacity-80"
                  onPress={remove}
                >
                  <Icon name="icon_ui_x" size="sm" color="fg-moderate" decorative />
                </Pressable>
              }
            >
              <ListRow
                label={query}
                labelProps={{ size: 'md', numberOfLines: 1 }}
                accessibilityLabel={`Search again for, "${query}"`}
                testID="click-recent-search-btn"
                showDivider={false}
                className="min-h-11 px-sm focus-visible:px-sm"
                onPress={() => handleSearchClick(query)}
              />
            </Item>
          );
        })}
      </View>
    </ComponentErrorBoundary>
  );
}
