/*
 * Orders a competition's schedule, groups it under day labels and flattens the groups into list
 * rows. Sorting has to come before grouping, because a Map keeps insertion order and that order is
 * what the list shows.
 */
import { platformNow } from '@varantis/platform';
import type { useGetCompetitionScheduleQuery } from '@varantis/sportsbook-shared/pageQueries';
import { formatDayMonth, formatDayToThreeLetters } from '@varantis/sportsbook-shared/liveScores';

export type ScheduledEvent = NonNullable<ReturnType<typeof useGetCompetitionScheduleQuery>['data']>[number];
export type GroupedEvents = ReadonlyMap<string, readonly ScheduledEvent[]>;

/**
 * A started event is live whatever its date. A missing or unreadable start gives an invalid date,
 * caught here before any day is compared.
 */
function labelOf({ started, startTime }: ScheduledEvent, now: Date): string {
  if (started) return 'Live';
  const start = new Date(startTime ?? Number.NaN);
  if (Number.isNaN(start.getTime())) return 'Upcoming';
  // Compares local calendar days. Adding to the day of the month rolls over by itself: 31 January
  // plus 1 is 1 February.
  const isIn = (days: number) =>
    start.toDateString() === new Date(now.getFullYear(), now.getMonth(), now.getDate() + days).toDateString();
  if (isIn(0)) return 'Today';
  return isIn(1) ? 'Tomorrow' : `${formatDayToThreeLetters(start)} ${formatDayMonth(start)}`;
}

/**
 * An unreadable time parses to NaN and falls through to the largest number, which sorts it last.
 */
const startOf = ({ startTime }: ScheduledEvent) => Date.parse(startTime ?? '') || Number.MAX_SAFE_INTEGER;

/** What is being played first, then day by day in the player's time zone. */
export function groupSchedule(schedule: readonly ScheduledEvent[], now = new Date(platformNow())): GroupedEvents {
  const groups = new Map<string, ScheduledEvent[]>();
  // Copied first, since `sort` works in place. Started events count 0 and others 1; a tie falls
  // through to the start time.
  const inOrder = [...schedule].sort((a, b) => Number(!a.started) - Number(!b.started) || startOf(a) - startOf(b));
  for (const event of inOrder) {
    const label = labelOf(event, now);
    groups.set(label, [...(groups.get(label) ?? []), event]);
  }
  return groups;
}

type SwitcherRow =
  | { type: 'header'; key: string; label: string; count: number }
  | { type: 'event'; key: string; scheduledEvent: ScheduledEvent };

export function flattenGroups(groupedEvents: GroupedEvents): SwitcherRow[] {
  const rows: SwitcherRow[] = [];
  for (const [label, events] of groupedEvents) {
    rows.push({ type: 'header', key: `header-${label}`, label, count: events.length });
    for (const scheduledEvent of events) {
      // Without an id, the row's position, headings included, keeps the key unique.
      rows.push({ type: 'event', key: scheduledEvent.eventId || `event-${rows.length}`, scheduledEvent });
    }
  }
  return rows;
}
