/*
 * Shows the competition's schedule in an overlay, a modal on desktop web and a sheet elsewhere.
 * The parent owns the open state; choosing an event or leaving the page asks it to close. The
 * schedule is grouped here and handed to the list, which draws it and does the navigation.
 */
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { removePipes, type EventSummary } from '@varantis/sportsbook-shared/api';
import { useGetCompetitionScheduleQuery } from '@varantis/sportsbook-shared/pageQueries';
import { EventSwitcherAction, trackEventSwitcherClick } from '@varantis/sportsbook-shared/tracking';
import { Overlay } from '@varantis/ui/Overlay';
import { useIsFocused, useSegments } from 'expo-router';
import { useEffect, useMemo } from 'react';

import { groupSchedule } from './groupSchedule';
import { SwitcherEventList } from './SwitcherEventList';

interface EventCompetitionSwitcherProps {
  event: EventSummary;
  open: boolean;
  onOpenChange: (open: boolean) => void;
}

/** The other events of the competition, in a sheet over the event page. */
export function EventCompetitionSwitcher({ event, open, onOpenChange }: EventCompetitionSwitcherProps) {
  const { sportId, competitionId, competitionName, competitionType } = event;
  const { data: schedule } = useGetCompetitionScheduleQuery({ sportId, competitionId });
  // Keeps the same map until the schedule changes, which the list's own memo of its rows depends
  // on.
  const groupedEvents = useMemo(() => groupSchedule(schedule ?? []), [schedule]);
  const segments: readonly string[] = useSegments();
  const isDesktopWeb = useIsDesktopWeb();
  const isFocused = useIsFocused();

  // Opening is tracked, closing is not.
  useEffect(() => {
    if (open) trackEventSwitcherClick(EventSwitcherAction.LAUNCH);
  }, [open]);
  // A page can stay mounted beneath the next one, so losing focus has to close the overlay
  // explicitly.
  useEffect(() => {
    if (!isFocused) onOpenChange(false);
  }, [isFocused, onOpenChange]);

  // This return must stay below the hooks, which have to run in the same order on each render.
  if (!sportId) return null;
  const title = removePipes(competitionName);
  return (
    <Overlay
      type={isDesktopWeb ? 'modal' : 'sheet'}
      size="lg"
      open={open}
      onOpenChange={onOpenChange}
      showNavBar
      showClose
      navTitle={title}
      accessibilityLabel={title}
      scrollable={false}
    >
      <SwitcherEventList
        groupedEvents={groupedEvents}
        sportId={sportId}
        competitionName={competitionName}
        competitionType={competitionType}
        currentEventId={event.id}
        navigationGroup={segments[1]}
        onNavigate={() => onOpenChange(false)}
      />
    </Overlay>
  );
}
