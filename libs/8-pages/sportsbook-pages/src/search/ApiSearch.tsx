/*
 * Draws the search page: the field, its optional context filter, the result tabs and whatever
 * belongs below them. The field keeps the raw text and reports a query once typing pauses; that
 * query, with the context and section, drives useApiSearchState, whose result decides between
 * skeleton, failure and hits. Recent searches close the loop, since pressing one submits its text
 * through the field's handle, just as if it had been typed. A text is remembered when it is
 * submitted or when one of its hits is used.
 */
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { getSectionPlaceholder } from '@varantis/sportsbook-shared/odds';
import type { SearchContext } from '@varantis/sportsbook-shared/search';
import { TrackingSection, useFSPageTracking } from '@varantis/sportsbook-shared/tracking';
import { Button } from '@varantis/ui/Button';
import { Nav, type NavItemRecord } from '@varantis/ui/Nav';
import { Body } from '@varantis/ui/Typography';
import { useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { StickyPageNav } from '../pageNav';
import { useRecentSearches } from '../recentSearches';
import { RecentSearches } from './RecentSearches';
import { SearchField, type SearchFieldHandle } from './SearchField';
import { SearchFailure, SearchRestingGraphic } from './SearchRestingGraphic';
import { SearchResultList, SearchResultSkeleton } from './SearchResultList';
import { useApiSearchState } from './useApiSearchState';

/** A new recent search replaces all that contain it, and most contain any one or two letters. */
const MIN_REMEMBERED_LENGTH = 3;

/**
 * The context is owned by the caller, so "Clear" only asks for its removal; the row goes away when
 * the context prop does.
 */
function SearchContextFilter({ context, onClear }: { context: SearchContext; onClear?: () => void }) {
  return (
    <View
      role="group"
      aria-label={`Search in ${context.displayName ?? ''}`}
      testID="search-context-filter"
      className="flex-row items-center gap-xs"
    >
      <View className="min-w-0 flex-1 flex-row items-center">
        <Body size="sm" color="fg-moderate" className="shrink-0">
          {'Search in: '}
        </Body>
        <Body size="sm-bold" numberOfLines={1} className="min-w-0 shrink">
          {context.displayName}
        </Body>
      </View>
      <Button type="tertiary" size="xs" text="Clear" onPress={() => onClear?.()} />
    </View>
  );
}

interface SearchTabNavProps {
  isLoading: boolean;
  items: NavItemRecord[];
  activeTabId?: string;
  onActiveItem: (id: string) => void;
}

/**
 * Placeholder labels for the skeleton, used while no real tabs are known; they are hidden from
 * screen readers along with the bar.
 */
const skeletonTabs = ['All', 'Football', 'Basketball'];

function SearchTabNav({ isLoading, items, activeTabId, onActiveItem }: SearchTabNavProps) {
  // An empty list hides the bar only once loading is over. During a load the bar stays as a
  // skeleton, with the real tabs as its items if there are some, so the page below doesn't jump up
  // and down.
  if (!isLoading && items.length === 0) return null;
  return (
    <ComponentErrorBoundary context="DOM-SbkSearchVuiTabNav" resetKey={items} fallback={null}>
      <View testID="search-tab-nav" aria-hidden={isLoading}>
        <Nav
          variant="tab"
          size="md"
          skeleton={isLoading}
          items={items.length > 0 ? items : skeletonTabs}
          activateItem={activeTabId}
          onActiveItem={onActiveItem}
        />
      </View>
    </ComponentErrorBoundary>
  );
}

interface ApiSearchProps {
  context?: SearchContext;
  /** The part of the app that opened the search. */
  section?: string;
  onClearContext?: () => void;
}

export function ApiSearch({ context, section, onClearContext }: ApiSearchProps) {
  useFSPageTracking({ pageName: TrackingSection.SEARCH });
  // The trimmed query last reported by the field, not the text on screen, which may be up to a
  // typing pause ahead.
  const [query, setQuery] = useState('');
  const search = useApiSearchState({ query, context, section });
  const [recentSearches, dispatchRecentSearchAction] = useRecentSearches();
  // Recent searches go through the field rather than straight to setQuery, so that the field shows
  // the text and its onSubmit runs too.
  const field = useRef<SearchFieldHandle>(null);

  // Serves both submitted texts and used hits. With the limit of 3, "ca" is dropped and "cat" is
  // kept; an emptied field gives a length of 0 and so is never stored.
  const remember = (text: string) => {
    if (text.length >= MIN_REMEMBERED_LENGTH) dispatchRecentSearchAction({ type: 'add', query: text });
  };
  // Read at the press: a handler that changed with the text would redraw every card while the player types on.
  const latestQuery = useRef(query);
  const onQuery = (text: string) => {
    // Written before the state is set, so a press on a hit reads the newest reported query even if
    // the page hasn't been drawn with it yet.
    latestQuery.current = text;
    setQuery(text);
  };
  // Results come while typing, so most players never submit: using a hit says as well that the text was meant.
  const onHitUsed = () => {
    Keyboard.dismiss();
    remember(latestQuery.current);
  };

  // The order of the branches below matters. An empty query wins over everything, so emptying the
  // field brings back the resting page whatever the last request did. A failure comes before
  // loading, because it also leaves no hits and would otherwise look like an endless skeleton. An
  // empty array of hits is an answer, not a missing one, and goes on to the list, which says that
  // nothing was found.
  return (
    <>
      <StickyPageNav snapKey={search.hitsKey}>
        <View className="border-b border-fg-minimal bg-bg-default">
          <View accessibilityRole="search" className="gap-xs px-sm py-xs">
            <SearchField
              ref={field}
              placeholder={getSectionPlaceholder(context && section, context)}
              onQuery={onQuery}
              onSubmit={remember}
            />
            {context && <SearchContextFilter context={context} onClear={onClearContext} />}
          </View>
          <SearchTabNav
            isLoading={search.isLoading}
            items={search.tabItems}
            activeTabId={search.activeTabId}
            onActiveItem={search.chooseTab}
          />
        </View>
      </StickyPageNav>
      {/* Keyed, so that new hits begin at their top. */}
      <PageScrollView key={search.hitsKey} keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
        {!query ? (
          <>
            {recentSearches.length > 0 && (
              <RecentSearches
                searchCollection={recentSearches}
                handleSearchClick={(text) => field.current?.submit(text)}
                dispatchRecentSearchAction={dispatchRecentSearchAction}
              />
            )}
            <SearchRestingGraphic />
          </>
        ) : search.hasFailed ? (
          <SearchFailure onRetry={search.retry} />
        ) : search.isLoading || !search.hits ? (
          <SearchResultSkeleton />
        ) : (
          <View aria-busy={search.isOutdated} className={search.isOutdated ? 'opacity-60' : undefined}>
            <SearchResultList
              hits={search.hits}
              contextName={context?.displayName}
              onClearContext={onClearContext}
              pageTrackingDetails={search.pageTrackingDetails}
              onHitUsed={onHitUsed}
            />
          </View>
        )}
        <BottomSpacer />
      </PageScrollView>
    </>
  );
}
