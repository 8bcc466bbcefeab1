/*
 * Draws the blocks of the home page. The block's type picks a renderer from a map, and the
 * renderer gets the block as it came with the page. The featured-event renderer and the list
 * renderer both take their tracking details, title row and carousel decision from one shared hook.
 * The list renderer also passes the block through its tab navigation, so its body and carousel
 * follow the chosen tab while its title row stays that of the page's block. Error boundaries are
 * nested, so a failing part is dropped without taking its neighbours along.
 */
import { usePricingEventStatus } from '@varantis/core-data-stream/sportsbook';
import { BoxScoreContainer } from '@varantis/sportsbook-shared/boxScore';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { useIsPersonalised, type EventDisplayGroupView } from '@varantis/sportsbook-shared/home';
import { useViewAllHandler } from '@varantis/sportsbook-shared/pageNavigation';
import type { QuickPickCard } from '@varantis/sportsbook-shared/quickPicks';
import {
  TrackingSection,
  usePageTrackingDetails,
  type PageTrackingOptions,
} from '@varantis/sportsbook-shared/tracking';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { createElement, memo, type ComponentType } from 'react';
import { View } from 'react-native';

import { MarketGroupList } from '../groups/MarketGroupList';
import { useStreamAvailability } from '../streamAvailability/useStreamAvailability';
import { TeamColorContainerEvent } from '../teamColors/TeamColorContainerEvent';
import { EventDisplayGroupStreamingMarket } from './EventDisplayGroupStreamingMarket';
import { GroupEvent, useOpenEvent } from './GroupEvent';
import { EventDisplayGroupHeader, EventDisplayGroupNav, EventSkeletons, GroupCard, UNFRAMED } from './groupFrame';
import {
  EventDisplayGroupQuickPickCarousel,
  getQuickPickInEventCard,
  useQuickPicksForEDG,
  useShouldShowQuickPicks,
} from './groupQuickPicks';
import { useCompetitionLiveStatus, useEventDisplayGroupNavigation, useOfferedGroups } from './groupState';
import { PromotedBoosts } from './PromotedBoosts';

interface RendererProps {
  /**
   * The group as it came with the page. A list renderer may show the group of another tab in its
   * place.
   */
  edgFromHome: EventDisplayGroupView;
  testID?: string;
  /** The home page's tab, where it has tabs, and the picks that came with that tab. */
  activeTabId?: string;
  inlineQuickPicks?: QuickPickCard[];
  /** The picks are on their way, and nothing stands below this group yet. */
  awaitsQuickPicks?: boolean;
  /** Another one lets quick picks come and go, as after a refresh. */
  quickPicksKey?: string;
  /** On the page, counted from 0. */
  position?: number;
}

/** What the renderers share: the group's analytics context, its "View All" and whether a carousel follows it. */
function useGroup(
  { edgFromHome: edg, activeTabId, position = 0 }: RendererProps,
  { isMarquee, ...tabs }: Pick<PageTrackingOptions, 'primaryTabId' | 'primaryTabs'> & { isMarquee?: boolean },
) {
  const isPersonalised = useIsPersonalised();
  const pageTrackingDetails = usePageTrackingDetails({
    section: TrackingSection.HOME,
    eventDisplayGroup: edg,
    isHomepageCollectionPersonalizationEligible: isPersonalised,
    ...tabs,
  });
  // A marquee block is represented by its first event: "View All", the sport and the competition
  // name come from that event, with the group's own sport and competition name as the fallback.
  const event = isMarquee ? edg.events[0] : undefined;
  const sport = event?.sportId ?? edg.sportId;
  const competitionName = event?.competitionName ?? edg.competitionName;
  // Tracking counts positions from 1, so a block at position 0 is reported as 1.
  const viewAll = useViewAllHandler(
    { sport, event, competitionId: edg.competitionId, competitionName },
    {
      clickEvent: 'view_all_click',
      eventDisplayGroupType: edg.type?.toLowerCase(),
      isLive: event?.started,
      competitionName,
      pagePosition: position + 1,
      isPersonalizationEligible: isPersonalised,
    },
  );
  // Without a sport there is no handler, and the header then leaves out its button. A block at
  // position 2 has a carousel when there is no home tab, but none under a home tab, where position
  // 0 already shows it.
  return {
    pageTrackingDetails,
    header: { title: edg.displayName, iconId: edg.iconId, onViewAll: sport ? viewAll : undefined },
    // A home tab's picks are the same for all its groups.
    hasCarousel: !activeTabId || position === 0,
  };
}

/** One featured event, under its score in its teams' colours. */
function EventDisplayGroupEvent(props: RendererProps) {
  const { edgFromHome: edg, testID, activeTabId, inlineQuickPicks, awaitsQuickPicks, quickPicksKey } = props;
  const [event] = edg.events;
  const { pageTrackingDetails, header, hasCarousel } = useGroup(props, { isMarquee: true });
  const showsPicks = useShouldShowQuickPicks({});
  const openEvent = useOpenEvent(event);
  const hasLivestream = useStreamAvailability(event?.metadata, event?.id ?? '', event?.sportId ?? '');
  // Either source is enough. An event that was already started when the page was fetched stays
  // started while the stream has nothing to say about it.
  const started = useValue(usePricingEventStatus(event).started) || event?.started;
  const marketGroups = useOfferedGroups(event);
  // Must stay below the hooks, which React needs in the same order on each render. An empty list
  // of market groups passes; only null, for an event off the board, removes the block, and its
  // carousel with it.
  if (!event || !marketGroups) return null;

  const [eventDisplayTeam1, eventDisplayTeam2] = event.eventDisplay?.teams ?? [];
  const { name: eventName, sportId, competitionType } = event;
  const teams = { eventName, sportId, competitionType, eventDisplayTeam1, eventDisplayTeam2 };
  // Only the first secondary group with a streaming topic is followed; later ones are ignored.
  // Without one the topic is undefined.
  const topic = event.secondaryMarketGroups?.find((group) => group.streamingTopic)?.streamingTopic;
  return (
    <>
      <GroupCard testID={testID}>
        <TeamColorContainerEvent {...teams}>
          <EventDisplayGroupHeader {...header} />
          <ComponentErrorBoundary context="EventDisplayGroupEvent-BoxScore" fallback={null}>
            <BoxScoreContainer event={{ ...event, started }} type="minimal" disablePagination onClick={openEvent} />
          </ComponentErrorBoundary>
        </TeamColorContainerEvent>
        <MarketGroupList
          marketGroups={marketGroups}
          pageTrackingDetails={pageTrackingDetails}
          marketGroupClassName={UNFRAMED}
          hasLivestream={hasLivestream}
          onTemplateClick={openEvent}
          enableInternalSkeleton={false}
        />
        {/* Below the main prices, which must not move under a finger when the first push arrives. */}
        <TeamColorContainerEvent {...teams}>
          <EventDisplayGroupStreamingMarket topic={topic} event={event} pageTrackingDetails={pageTrackingDetails} />
          <PromotedBoosts boosts={edg.promotedBoosts} pageTrackingDetails={pageTrackingDetails} onPress={openEvent} />
        </TeamColorContainerEvent>
      </GroupCard>
      {showsPicks && hasCarousel && (
        <EventDisplayGroupQuickPickCarousel
          key={quickPicksKey}
          {...{ edg, pageTrackingDetails, activeTabId, inlineQuickPicks, awaitsQuickPicks }}
        />
      )}
    </>
  );
}

/**
 * The body shared by the competition, sport and mixed renderers; they differ only in whether each
 * event names its competition.
 */
function EventList({ showCompetition, ...props }: RendererProps & { showCompetition?: boolean }) {
  const { edgFromHome, testID, activeTabId, inlineQuickPicks, awaitsQuickPicks, quickPicksKey } = props;
  // From here on, edg is the group of the chosen tab, or the page's own group until that tab's
  // data is there.
  const nav = useEventDisplayGroupNavigation(edgFromHome);
  const { group: edg } = nav;
  // The props still carry the page's own group, so title, icon and "View All" don't change with
  // the tab. Only the tab ids in the tracking details do.
  const { pageTrackingDetails, header, hasCarousel } = useGroup(props, {
    primaryTabId: nav.activeTabId,
    primaryTabs: nav.navItems,
  });
  // Looks at the events of the tab on show, so the live badge can come and go as the player
  // changes tabs.
  const { isAnyEventLive } = useCompetitionLiveStatus(edg.events);
  const showsPicks = useShouldShowQuickPicks(nav);
  // Takes the same arguments as the carousel below. The event cards skip the picks that lead the
  // carousel, which works only if both start from the same list.
  const { filteredQuickPicks } = useQuickPicksForEDG(edg, activeTabId, inlineQuickPicks);
  // Boosts open the event named for them, or else the first of the list.
  const openBoostedEvent = useOpenEvent(edg.promotedBoostEvent ?? edg.events[0]);

  // Only the body is swapped. The title row and the tabs stand outside, so the player can move to
  // another tab while this one loads or has failed.
  const events = () => {
    // Comes first because edg is still the page's own group during loading, and its events would
    // appear under the wrong tab. A block that came with 4 events gets 4 placeholders, one that
    // came with none still gets 1.
    if (nav.isLoading) return <EventSkeletons count={Math.max(1, edgFromHome.events.length)} />;
    // The error has to be tested on its own: after a failed request edg falls back to the page's
    // group, which may well have events. Only an error is announced as an alert and offers a
    // retry.
    if (nav.isError || edg.events.length === 0) {
      return (
        <View
          role={nav.isError ? 'alert' : undefined}
          className="items-center gap-xs border-t border-border-subtle p-lg"
        >
          <Body size="sm" color="fg-moderate">
            {nav.isError ? 'These events could not be loaded.' : 'There are no events here right now.'}
          </Body>
          {nav.isError && (
            <Button text="Try Again" type="secondary" size="sm" className="self-center" onPress={() => nav.retry()} />
          )}
        </View>
      );
    }
    // Each event has a boundary of its own, so one that fails to draw leaves the rest of the list
    // standing.
    return (
      <>
        <PromotedBoosts
          boosts={edg.promotedBoosts}
          pageTrackingDetails={pageTrackingDetails}
          onPress={openBoostedEvent}
        />
        {edg.events.map((event) => (
          <ComponentErrorBoundary key={event.id} context="EventDisplayGroup-Event" resetKey={event} fallback={null}>
            <GroupEvent
              event={event}
              pageTrackingDetails={pageTrackingDetails}
              showCompetition={showCompetition}
              quickPick={showsPicks ? getQuickPickInEventCard(filteredQuickPicks, event.id) : undefined}
              quickPicksKey={quickPicksKey}
            />
          </ComponentErrorBoundary>
        ))}
      </>
    );
  };

  return (
    <>
      <GroupCard testID={testID}>
        <EventDisplayGroupHeader {...header} isLive={isAnyEventLive} />
        <EventDisplayGroupNav
          testID={testID && `${testID}-nav`}
          items={nav.navItems}
          activateItem={nav.activeTabId}
          onActiveItem={nav.selectTab}
        />
        {events()}
      </GroupCard>
      {showsPicks && hasCarousel && (
        <EventDisplayGroupQuickPickCarousel
          key={quickPicksKey}
          {...{ edg, pageTrackingDetails, activeTabId, inlineQuickPicks, awaitsQuickPicks }}
        />
      )}
    </>
  );
}

/** A competition or a sport, with tabs of its own. */
const EventDisplayGroupCompetition = (props: RendererProps) => <EventList {...props} />;

/** Events of any competitions, each under the name of its own. */
const EventDisplayGroupMixed = (props: RendererProps) => <EventList {...props} showCompetition />;

/**
 * A new block type needs an entry here and nothing more, as isDrawable reads the same map. The key
 * type admits undefined so that a block without a type can be looked up, and finds nothing.
 */
const renderers = new Map<string | undefined, ComponentType<RendererProps>>([
  ['MARQUEE_EVENT', EventDisplayGroupEvent],
  ['TABBED_COMPETITION', EventDisplayGroupCompetition],
  ['TABBED_SPORT', EventDisplayGroupCompetition],
  ['EVENT_COLLECTION', EventDisplayGroupMixed],
]);

/** Whether there is anything to draw: a block of an unknown type, or one without events, is left out. */
export const isDrawable = ({ type, events, tabs }: EventDisplayGroupView): boolean =>
  renderers.has(type) && (events.length > 0 || !!tabs?.length);

/** One block of the home page. One that fails to draw is left out too. */
export const EventDisplayGroup = memo(function EventDisplayGroup({
  eventDisplayGroup,
  ...props
}: Omit<RendererProps, 'edgFromHome'> & { eventDisplayGroup?: EventDisplayGroupView }) {
  // The lookup runs before the block is known to exist; a missing block has no type and so gets no
  // renderer.
  const renderer = renderers.get(eventDisplayGroup?.type);
  if (!renderer || !eventDisplayGroup || !isDrawable(eventDisplayGroup)) return null;
  // The renderer is mounted as a component, not called as a function, so its hooks belong to it
  // and a change of type mounts a new one.
  return (
    <ComponentErrorBoundary context="EventDisplayGroup" resetKey={eventDisplayGroup} fallback={null}>
      {createElement(renderer, { edgFromHome: eventDisplayGroup, ...props })}
    </ComponentErrorBoundary>
  );
});
