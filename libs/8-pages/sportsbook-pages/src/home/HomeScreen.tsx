/*
 * Draws the home page, from the first time it comes into sight and from then on. A flag decides
 * between two modes: with tabs the bar chooses which content is loaded, without them one query
 * fills the page and the bar jumps between its groups. The refresh hook's counts reach the bar,
 * the groups, the quick links and the quick picks, so it is called before them. Groups are drawn a
 * few at a time, and their measured layouts feed the scroll hook that moves the page and tells the
 * bar where it is.
 */
import { coolOffState$ } from '@varantis/betslip-data/store';
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { useStartupPerformanceCapture } from '@varantis/core-monitoring';
import { useFlag } from '@varantis/feature-flags';
import { HOME_HEADER, usePageHeaderConfig } from '@varantis/global-header';
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import {
  useHomeQuery,
  useHomeTabContentQuery,
  useHomeTabsQuery,
  type EventDisplayGroupView,
} from '@varantis/sportsbook-shared/home';
import { QuickLinks } from '@varantis/sportsbook-shared/quickLinks';
import { HOMEPAGE_SPORT } from '@varantis/sportsbook-shared/quickPicks';
import { useValue } from '@varantis/state';
import { Background } from '@varantis/ui/Background';
import { Button } from '@varantis/ui/Button';
import { useGlobalHeaderBackground } from '@varantis/ui/GlobalHeader';
import { StatusMessage } from '@varantis/ui/StatusMessage';
import { Typography } from '@varantis/ui/Typography';
import { useIsFocused, useNavigation, useSegments } from 'expo-router';
import { useState, type ComponentProps } from 'react';
import { Platform, RefreshControl, View, type LayoutChangeEvent } from 'react-native';

import { BannerSlot } from '../banners/BannerSlot';
import { BonusesSlot } from '../banners/BonusesSlot';
import { useReferralInvite } from '../banners/useReferralInvite';
import { EventDisplayGroup, isDrawable } from '../displayGroups/EventDisplayGroup';
import { useQuickPicksForEDG } from '../displayGroups/groupQuickPicks';
import { PageSecondaryNav } from '../pageNav/pageBars';
import { StickyPageNav } from '../pageNav/StickyPageNav';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { useAwaitsPicks } from '../quickPicks/useStillPicks';
import { TabScreenContainer } from '../tabScreen/TabScreenContainer';
import {
  groupId,
  useHomeFSPageTracking,
  usePullToRefresh,
  useSecondaryNavTabManagement,
  useStillGroups,
} from './homeHooks';
import { GroupSkeleton, HomeSkeleton } from './skeletons';
import { QuickPlay } from './QuickPlay';
import { useGroupScroll } from './useGroupScroll';

/**
 * On the web there is no pull gesture here; a refresh button in the bar takes its place.
 */
const canPull = Platform.OS !== 'web';
/**
 * Counts the scroll view's direct children: 0 is the block with the banners, 1 the navigation bar.
 * Another child put before the bar would make the wrong one stick.
 */
const STICKY_BAR = [1];
const FAILED = {
  isError: true,
  title: 'Something Went Wrong',
  description: 'We’re having trouble loading these events.',
};
const EMPTY = {
  icon: 'icon_ui_all_sports',
  title: 'No Events Right Now',
  description: 'New events are added all day. Check back soon.',
};

/** The query whose groups the page shows, and the picks that came with them. */
function useHomeContent(jurisdictionCode: string, hasTabs: boolean, dataPath: string | undefined, pageCount: number) {
  // Hooks can't be skipped, so all three queries are set up on each render, and the flag enables
  // either this one or the tabs query, not both.
  const home = useHomeQuery(jurisdictionCode, { enabled: !hasTabs });
  const tabs = useHomeTabsQuery(jurisdictionCode, { enabled: hasTabs });
  const tabContent = useHomeTabContentQuery(dataPath);
  // Until a tab has a data path of its own, the response that lists the tabs also supplies the
  // groups.
  const tabbed = dataPath ? tabContent : tabs;
  const query = hasTabs ? tabbed : home;
  // An error counts as a failure only once no request is running. During a retry with nothing to
  // show, the page therefore goes back to its skeleton instead of keeping the error up.
  const { isError, isFetching, refetch } = query;
  return {
    groups: useStillGroups(query, `${jurisdictionCode}${dataPath ?? ''}`, pageCount),
    quickPicks: hasTabs ? tabbed.data?.quickPicks : undefined,
    hasFailed: isError && !isFetching,
    refetch,
  };
}

interface HomeGroupsProps extends Pick<
  ComponentProps<typeof EventDisplayGroup>,
  'activeTabId' | 'inlineQuickPicks' | 'quickPicksKey'
> {
  groups: readonly EventDisplayGroupView[];
  drawnCount: number;
  onGroupLayout: (id: string, event: LayoutChangeEvent) => void;
}

function HomeGroups({ groups, drawnCount, onGroupLayout, ...picks }: HomeGroupsProps) {
  // The first prices, and the place of the quick picks below them.
  const first = Math.max(0, groups.findIndex(isDrawable));
  // The picks for the active tab may come with the page's response, which is why the inline ones
  // are passed along.
  const { quickPicksLoading } = useQuickPicksForEDG({}, picks.activeTabId, picks.inlineQuickPicks);
  const awaitsQuickPicks = useAwaitsPicks(true, quickPicksLoading);
  // The first drawable group is always within the count. If it is at index 2 and six groups are
  // due, 6 are drawn; while quick picks are awaited, max(3, 0) leaves 3, so no prices stand below
  // the place the picks will take. With no drawable group, first is 0 and one group is still
  // drawn.
  const count = Math.max(first + 1, awaitsQuickPicks ? 0 : drawnCount);
  return (
    <>
      {groups.slice(0, count).map((group, position) => {
        // Must be the id the screen makes for the same group and index, or the layouts reported
        // here would not match the ids that the scroll hook was given.
        const id = groupId(group, position);
        return (
          <View key={id} onLayout={(event) => onGroupLayout(id, event)}>
            <EventDisplayGroup
              {...picks}
              eventDisplayGroup={group}
              testID={`event-display-group-${id}`}
              awaitsQuickPicks={awaitsQuickPicks}
              position={position - first}
            />
          </View>
        );
      })}
      {count < groups.length && <GroupSkeleton />}
    </>
  );
}

interface HomeScreenProps {
  /** The app opened here. After another page the time until this one would not be that of the start. */
  isFirstPage: boolean;
}

function HomeScreen({ isFirstPage }: HomeScreenProps) {
  usePageHeaderConfig(HOME_HEADER);
  useHomeFSPageTracking();
  useReferralInvite();
  const headerColors = useGlobalHeaderBackground();
  const isOnBreak = useValue(coolOffState$.isActive);
  const { jurisdictionCode } = useEffectiveJurisdiction();
  const hasTabs = useFlag('ff_homePageV5').value;
  // The page count goes on to the bar and the content. The refresh count goes to the quick links
  // and into the quick picks' key, so that key is a new one after each counted refresh.
  const { refreshing, refreshCount, pageCount, ...pull } = usePullToRefresh(jurisdictionCode, hasTabs);
  const bar = useSecondaryNavTabManagement(jurisdictionCode, hasTabs, pageCount);
  // Also the key of the content below: another tab mounts its groups anew, and nothing held in the
  // old ones carries over. Without tabs it stays undefined and the content stays mounted.
  const activeTabId = hasTabs ? bar.selectedId : undefined;
  const onRefresh = () => pull.onRefresh(activeTabId);
  const { groups, quickPicks, hasFailed, refetch } = useHomeContent(jurisdictionCode, hasTabs, bar.dataPath, pageCount);
  // Map passes the index as the second argument, which gives the same ids as the position does
  // where the groups are drawn.
  const ids = (groups ?? []).map(groupId);
  const { drawnCount, currentId, scrollProps, onAboveBarLayout, onGroupLayout, jumpTo, startOver } =
    useGroupScroll(ids);
  // An empty list counts as loaded, so it leads to the empty notice and not to the skeleton. If a
  // refresh fails while groups are there, they stay and the bar shows an alert above them.
  const isLoading = !groups && !hasFailed;
  // The condition turns true with the first groups, and only if the app opened on this page.
  useStartupPerformanceCapture(isFirstPage && Boolean(groups));
  // Once the bar has items it keeps them while other content loads, so a change of tab does not
  // turn it back into a skeleton.
  const isBarLoading = isLoading && bar.items.length === 0;

  // What failed with the page, such as the quick links, is asked for again with it.
  const onRetry = () => (bar.dataPath ? refetch() : onRefresh());
  // The bar records the choice first. With tabs the scroll state then starts over for the new
  // content; without them the groups are already on the page, and the press scrolls to the one
  // with that id.
  const onBarPress = (id: string) => {
    bar.onPress(id);
    if (hasTabs) startOver();
    else jumpTo(id);
  };

  // Without tabs the bar marks the group scrolled to, provided its id is still among the groups;
  // after a refresh has removed it, the bar falls back to its own selection. Pressing the marked
  // item again is allowed there, since the player may have scrolled away from the start of that
  // group.
  return (
    <PageScrollView
      testID="home-scroll"
      stickyHeaderIndices={STICKY_BAR}
      refreshControl={canPull ? <RefreshControl refreshing={refreshing} onRefresh={onRefresh} /> : undefined}
      {...scrollProps}
    >
      <View onLayout={onAboveBarLayout}>
        {/* The header shows the logo, so a screen reader has no other name for the page. */}
        <Typography accessibilityRole="header" aria-level={1} className="absolute size-px overflow-hidden opacity-0">
          Home
        </Typography>
        <Background {...headerColors} {...HOME_HEADER.background}>
          <QuickLinks refreshCount={refreshCount} isOnBreak={isOnBreak} />
        </Background>
        <BannerSlot page="home" screen="Home" section="home" sport={HOMEPAGE_SPORT} isPageDrawn={!isLoading} />
        <BonusesSlot isPageDrawn={!isLoading} />
      </View>

      <StickyPageNav>
        {(isBarLoading || bar.items.length > 0) && (
          <View className="flex-row items-center border-b border-border-subtle bg-bg-default">
            <View className="min-w-0 flex-1">
              <PageSecondaryNav
                testID="home-secondary-nav"
                accessibilityLabel="Home sections"
                items={bar.items}
                isLoading={isBarLoading}
                activateItem={!hasTabs && ids.includes(currentId ?? '') ? currentId : bar.selectedId}
                onActiveItem={onBarPress}
                allowReselect={!hasTabs}
                type="default"
                className="bg-transparent"
                leftPadding={6}
                rightPadding={6}
                topPadding={8}
                bottomPadding={8}
                itemSpacing={6}
              />
            </View>
            {!canPull && (
              <Button
                type="minimal"
                size="sm"
                leftIcon="ui_refresh"
                accessibilityLabel="Refresh"
                className="mr-md ml-2xs self-center"
                loading={refreshing}
                onPress={onRefresh}
              />
            )}
          </View>
        )}
        {hasFailed && !!groups?.length && (
          <View className="border-b border-border-subtle bg-bg-default px-sm py-xs">
            <StatusMessage role="alert" status="alert" text="We couldn’t refresh these events." />
          </View>
        )}
      </StickyPageNav>

      <View key={activeTabId}>
        {isLoading && <HomeSkeleton />}
        {!isLoading && !groups?.length && (
          <PageNotice {...(hasFailed ? FAILED : EMPTY)} action={{ text: 'Try Again', onPress: onRetry }} />
        )}
        {!!groups?.length && (
          <HomeGroups
            groups={groups}
            drawnCount={drawnCount}
            onGroupLayout={onGroupLayout}
            activeTabId={activeTabId}
            inlineQuickPicks={quickPicks}
            quickPicksKey={`${jurisdictionCode} ${refreshCount}`}
          />
        )}
      </View>
      <BottomSpacer additionalHeight={6} />
    </PageScrollView>
  );
}

/** The route groups that let the page under them show, at least in a wide window. */
const SEE_THROUGH = ['(modal)', '(dialog)', '(modals_reward_center)', 'offline-settings'];

/** A link to another page mounts the home page under it, where it should cost nothing until the player goes back. */
function useSight(): { hasBeenInSight: boolean; isFirstPage: boolean } {
  // Focus alone is not enough: a dialog takes the focus while the page under it can still be seen.
  // That second case needs both a route group from the list above and the home tab in front; with
  // no parent state it counts as out of sight.
  const isFocused = useIsFocused();
  const [group = ''] = useSegments();
  const tabs = useNavigation().getParent()?.getState();
  // What shows there is the tab in front, and a tab whose code is still on its way would let this one show too.
  const isInSight = isFocused || (SEE_THROUGH.includes(group) && tabs?.routes[tabs.index]?.name === '(home)');
  // Keeps the answer of the first render. A home page mounted under a link to another page starts
  // with false and stays so, even after the player goes back to it.
  const [isFirstPage] = useState(isInSight);
  const [hasBeenInSight, setHasBeenInSight] = useState(isInSight);
  // Set during render, so React renders again at once, before any children, and the page appears
  // without an empty frame. The guard stops this from repeating, and nothing sets it back to
  // false.
  if (isInSight && !hasBeenInSight) setHasBeenInSight(true);
  return { hasBeenInSight, isFirstPage };
}

/**
 * The container is there from the start, while the page's queries and tracking wait inside until
 * it is first seen. After that the page stays mounted when another covers it, so its scroll
 * position and state are kept.
 */
export function HomeRoute() {
  const { hasBeenInSight, isFirstPage } = useSight();
  return (
    <TabScreenContainer testID="home-screen" bgColor="bg-bg-base">
      {hasBeenInSight && <HomeScreen isFirstPage={isFirstPage} />}
      {hasBeenInSight && <QuickPlay />}
    </TabScreenContainer>
  );
}
