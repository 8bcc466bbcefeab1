/*
 * Puts the event page together: header, sticky tab bars, then open bets, a notice, the markets or
 * a skeleton. `useEventDetailData` supplies the event, the tabs and the loading flags, and most of
 * the rest is derived from them. Choosing a tab first scrolls back to the tab bar and then tells
 * the tabs, whose new data replaces the dimmed old markets. The title shown during loading comes
 * from what the previous page left behind. Page state belongs to one event, so the page is
 * remounted when the event id changes.
 */
import { useScreenRenderTiming } from '@varantis/core-monitoring';
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { getPendingEventMeta } from '@varantis/sportsbook-shared/pageNavigation';
import { TrackingSection, useFSPageTracking, usePageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { MarketTemplateSkeleton } from '@varantis/ui/sbk/MarketTemplateSkeleton';
import { useLocalSearchParams } from 'expo-router';
import { useMemo, useRef, useState } from 'react';
import { View, type ScrollView } from 'react-native';

import { PageSecondaryNav, StickyPageNav } from '../pageNav';
import { fetchedOnUse } from '@varantis/platform';
import { PageBoundary } from '../shell/boundedPage';
import { TabScreenContainer } from '../tabScreen';
import { EventDetailHeader, TeamColorPrimaryNav, teamColorProps } from './EventDetailHeader';
import { EventDetailMarketGroups } from './EventDetailMarketGroups';
import { EventNotice, noticeOf } from './EventNotice';
import { useEventSeo } from './eventSeo';
import { EventCompetitionSwitcher } from './switcher/EventCompetitionSwitcher';
import { useEventDetailData, useShowEventQuickPicks } from './useEventDetailData';
import { useEventDetailsGlobalHeader } from './useEventDetailsGlobalHeader';

/**
 * Its module is imported dynamically, so the bets code is not a static dependency of this page.
 */
const EventOpenBets = fetchedOnUse(async () => (await import('@varantis/betslip-ui/myBets')).EventOpenBets);

/** Makes the loading tab bar as high as the real one. */
const SKELETON_BAR_PADDING = { leftPadding: 8, topPadding: 6, bottomPadding: 6 };

/**
 * Lives outside React, so it outlasts a discarded render. It holds one event at a time, and the
 * next one overwrites it.
 */
let lastPending: { eventId: string; competitionName?: string } | undefined;

/** Reading clears it, and React may throw the render away that did: so it stays beside its event. */
function pendingCompetitionOf(eventId: string): string | undefined {
  // If the first call for an event finds a competition name and a repeated call finds nothing
  // pending, the second condition is false too and the stored name is returned again. For another
  // event with nothing pending the entry is replaced, so an old name cannot show up there.
  const pending = getPendingEventMeta();
  if (pending || lastPending?.eventId !== eventId) lastPending = { eventId, ...pending };
  return lastPending.competitionName;
}

function EventPage({ sportId, eventId }: { sportId: string; eventId: string }) {
  const page = useEventDetailData(eventId);
  const { event, data, tabs, isPlaceholderData } = page;
  const { navItems, secondaryNavItems, activePrimaryTabId, activeSecondaryTabId } = tabs;
  const notice = noticeOf(page);
  // A failed or missing event has a notice, so it does not count as loading and the skeleton gives
  // way.
  const isLoading = !event && !notice;
  // A refetch may leave a single tab, and without its bar all prices would move up.
  const [hasTabBar, setHasTabBar] = useState(false);
  // Setting state while rendering makes React render again at once, before the children. The check
  // on `hasTabBar` prevents a loop, and nothing sets it back to false.
  if (navItems.length > 1 && !hasTabBar) setHasTabBar(true);

  // The initialiser runs at mount, so later renders do not read the pending entry again.
  const [pendingCompetition] = useState(() => pendingCompetitionOf(eventId));
  const { switcherOpen, setSwitcherOpen } = useEventDetailsGlobalHeader({
    event,
    sportId: event?.sportId ?? sportId,
    showHeader: true,
    loadingTitle: isLoading ? pendingCompetition : undefined,
  });
  const showEventQuickPicks = useShowEventQuickPicks({
    navItems,
    secondaryNavItems,
    activeTabId: activePrimaryTabId,
    activeSecondaryTabId,
  });
  const pageTrackingDetails = usePageTrackingDetails({
    section: TrackingSection.EVENT,
    primaryTabId: activePrimaryTabId,
    primaryTabs: navItems,
    secondaryTabId: activeSecondaryTabId,
    secondaryTabs: secondaryNavItems,
  });
  const { primaryTab } = pageTrackingDetails;
  // Keeps the same object until the event or the primary tab changes, so other renders do not hand
  // the tracking hook new properties.
  const properties = useMemo(() => ({ event_id: eventId, primary_tab: primaryTab }), [eventId, primaryTab]);
  // Tracking and timing count the page as shown only when the event is there, not while the
  // skeleton stands.
  useFSPageTracking({ pageName: TrackingSection.EVENT, properties, enabled: Boolean(event) });
  useScreenRenderTiming('event_detail', Boolean(event), { sportId, eventId });
  useEventSeo(event);

  // A new tab begins at its first group. On the desktop site `StickyPageNav` sees to that.
  const scrollView = useRef<ScrollView>(null);
  // A ref, since scroll events arrive often and must not cause renders. `tabBar` is the height of
  // the header above the bar, which is also the scroll offset at which the bar sticks.
  const position = useRef({ scrolled: 0, tabBar: 0 });
  // With a header of 300, a page scrolled to 900 jumps to 300, which leaves the bar at the top and
  // the first group right below it. At 120 the header is still in view and the page stays where it
  // is.
  const fromTop = (choose: (id: string) => void) => (id: string) => {
    const { scrolled, tabBar } = position.current;
    if (scrolled > tabBar) scrollView.current?.scrollTo({ y: tabBar, animated: false });
    choose(id);
  };
  // Between two primary tabs the second bar is still the old one's, and so would its data paths be.
  const isSecondBarStale = (isPlaceholderData || !data) && !tabs.secondaryTab;

  const message = notice && <EventNotice kind={notice} page={page} />;
  // Without an event there is no header or tab to keep, so the notice takes the whole page. With
  // one it stands below the tabs, in place of the markets.
  if (!event && message) return message;

  // `stickyHeaderIndices` counts the children of the scroll view: index 1 is `StickyPageNav`, so a
  // child added before it would become the sticky one instead. Open bets come before any notice, a
  // notice before the markets, and the skeleton is left for when there is neither notice nor data.
  // While the second bar is stale its handler is withheld, so a press cannot choose a tab of the
  // previous primary tab.
  return (
    <>
      <PageScrollView
        ref={scrollView}
        stickyHeaderIndices={[1]}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => (position.current.scrolled = nativeEvent.contentOffset.y)}
      >
        <View onLayout={({ nativeEvent }) => (position.current.tabBar = nativeEvent.layout.height)}>
          <EventDetailHeader event={event} isLoading={isLoading} />
        </View>
        <StickyPageNav snapKey={`${activePrimaryTabId}/${activeSecondaryTabId}`}>
          {(isLoading || (hasTabBar && !page.hasEnded)) && (
            <TeamColorPrimaryNav
              {...teamColorProps(event)}
              isLoading={isLoading}
              {...(isLoading && SKELETON_BAR_PADDING)}
              items={navItems}
              initialActive={activePrimaryTabId}
              activateItem={activePrimaryTabId}
              onActiveItem={fromTop(tabs.onActiveItem)}
            />
          )}
          {!page.hasEnded && !(isSecondBarStale && notice) && (
            <PageSecondaryNav
              items={secondaryNavItems}
              activateItem={secondaryNavItems[tabs.activeSecondaryTabIndex]?.id}
              onActiveItem={isSecondBarStale ? undefined : fromTop(tabs.onActiveItemSecondary)}
            />
          )}
        </StickyPageNav>
        {page.showsOpenBets && <EventOpenBets eventId={eventId} />}
        {!page.showsOpenBets &&
          (message ??
            (data ? (
              // The markets of the tab before stay, dimmed, until the next ones come.
              <View
                key="markets"
                testID="event-markets"
                aria-busy={isPlaceholderData}
                style={{ opacity: isPlaceholderData ? 0.6 : 1 }}
              >
                <EventDetailMarketGroups
                  key={page.contentKey}
                  event={data.event}
                  showEventQuickPicks={showEventQuickPicks}
                  quickPicks={page.quickPicks}
                  quickPicksLoading={page.quickPicksLoading}
                  quickPicksError={page.quickPicksError}
                  pageTrackingDetails={pageTrackingDetails}
                />
              </View>
            ) : (
              <View key="loading" className="gap-xs p-xs">
                {['sixpack', 'slider', 'standard'].map((type) => (
                  <View key={type} className="overflow-hidden rounded-md">
                    <MarketTemplateSkeleton type={type} />
                  </View>
                ))}
              </View>
            )))}
        <BottomSpacer />
      </PageScrollView>
      {event && <EventCompetitionSwitcher event={event} open={switcherOpen} onOpenChange={setSwitcherOpen} />}
    </>
  );
}

/** One event with everything that can be bet on it. */
function EventDetailScreen() {
  // The ids come from this screen's own route, so a page lying under another in the stack keeps
  // its event.
  const { sportId, eventId } = useLocalSearchParams<{ sportId: string; eventId: string }>();
  return (
    <TabScreenContainer testID="event-screen" bgColor="bg-bg-base">
      <PageBoundary name="EventDetailScreen">
        {/* Keyed, or another event would be loaded through this one's tab. */}
        <EventPage key={eventId} sportId={sportId} eventId={eventId} />
      </PageBoundary>
    </TabScreenContainer>
  );
}

export const EventDetailRoute = () => <EventDetailScreen />;
