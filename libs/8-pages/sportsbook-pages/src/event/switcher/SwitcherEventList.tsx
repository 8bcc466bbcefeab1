/*
 * Draws the grouped schedule as one flat, virtualised list of headings and score boxes. The groups
 * are flattened into rows, and the other props travel on to each event's row. A row joins its
 * scheduled event with live data to build the box score, and a press on it closes the switcher and
 * moves the page to that event.
 */
import { ROUTES } from '@varantis/sportsbook-shared';
import { buildBoxScore, useLiveEventData } from '@varantis/sportsbook-shared/liveScores';
import { getCompetitorsFromEvent } from '@varantis/sportsbook-shared/teams';
import { EventSwitcherAction, trackEventSwitcherClick } from '@varantis/sportsbook-shared/tracking';
import { BoxScore } from '@varantis/ui/sbk/BoxScore';
import { cx } from '@varantis/ui/styling';
import { useVUITheme } from '@varantis/ui/theme';
import { Heading } from '@varantis/ui/Typography';
import { router } from 'expo-router';
import { memo, useMemo } from 'react';
import { FlatList, View } from 'react-native';

import { useStreamAvailability } from '../../streamAvailability';
import { flattenGroups, type GroupedEvents, type ScheduledEvent } from './groupSchedule';

interface SwitcherContext {
  sportId: string;
  competitionName?: string;
  competitionType?: string;
  /**
   * Marks the row with a stronger border and keeps a press on it from navigating.
   */
  currentEventId: string;
  /** The tab's route group, such as "(home)". */
  navigationGroup?: string;
  /**
   * Called on a press before the route changes, and also for the current event, where closing is
   * all that happens.
   */
  onNavigate: () => void;
}

/**
 * The context arrives as separate props because `memo` compares them one by one; a single object
 * built anew would differ on each render.
 */
const SwitcherEventItem = memo(function SwitcherEventItem({
  scheduledEvent: { eventId = '', eventName, startTime, started, eventDisplay, metadata },
  ...context
}: SwitcherContext & { scheduledEvent: ScheduledEvent }) {
  const { sportId, competitionName, competitionType } = context;
  const { mode } = useVUITheme();
  // The sport and competition come from the context and the rest from the schedule, together
  // making the event that the score helpers take.
  const event = { id: eventId, name: eventName, sportId, competitionName, competitionType, startTime, started };
  const competitors = getCompetitorsFromEvent(eventName, sportId, eventDisplay?.teams, competitionType).map(
    (competitor) => ({ ...competitor, force: 'abbreviation' as const }),
  );
  const boxScore = buildBoxScore(event, competitors, useLiveEventData(event));
  const hasLiveStream = useStreamAvailability(metadata, eventId, sportId);
  const isCurrent = eventId === context.currentEventId;

  // An event without an id cannot be opened, so the press is dropped before it is tracked. The
  // route is replaced and not pushed, so that going back does not lead through each event the
  // player switched to.
  const open = () => {
    if (!eventId) return;
    trackEventSwitcherClick(EventSwitcherAction.SELECT);
    context.onNavigate();
    if (!isCurrent) router.replace(ROUTES.EVENT.path(sportId, eventId, context.navigationGroup));
  };

  return (
    <View
      testID={`switcher-event-${eventId}`}
      className={cx('mb-xs overflow-hidden rounded-md border', isCurrent ? 'border-fg-primary' : 'border-fg-minimal')}
    >
      <BoxScore
        {...boxScore}
        eventDetails={{ ...boxScore.eventDetails, ...(hasLiveStream && { hasLiveStream }) }}
        variant="horizontal"
        type="minimal"
        size="md"
        theme={mode}
        disablePagination
        onClick={open}
      />
    </View>
  );
});

/** Virtualised closely, because each row that is drawn follows its event's live score. */
export const SwitcherEventList = memo(function SwitcherEventList({
  groupedEvents,
  ...context
}: SwitcherContext & { groupedEvents: GroupedEvents }) {
  const rows = useMemo(() => flattenGroups(groupedEvents), [groupedEvents]);
  // `windowSize` is measured in visible lengths: 3 keeps what is on screen and about one screen on
  // either side. Rows beyond that are unmounted, and their live hooks end with them.
  return (
    <FlatList
      data={rows}
      keyExtractor={({ key }) => key}
      initialNumToRender={6}
      maxToRenderPerBatch={4}
      windowSize={3}
      showsVerticalScrollIndicator={false}
      contentContainerClassName="pb-md"
      renderItem={({ item }) =>
        item.type === 'header' ? (
          <Heading
            accessibilityRole="header"
            size="xs"
            className="pt-sm pb-xs"
          >{`${item.label} (${item.count})`}</Heading>
        ) : (
          <SwitcherEventItem scheduledEvent={item.scheduledEvent} {...context} />
        )
      }
    />
  );
});
