/*
 * Turns the home page's API groups into the views that screens draw. A page is checked and its
 * groups go one by one through the group transformer, which also serves a group fetched on its
 * own. Events and promoted boosts are converted with the odds type the caller passes in; a group's
 * other fields are carried over as they came.
 */
import type { EventDisplayGroup, EventSummary, HomePage, OddsType } from '../api';
import {
  liveEventDetails,
  transformHomeEventToVuiEvent,
  transformMarketGroup,
  type MarketGroupProps,
  type ViewEvent,
} from '../markets';
import { convertEach } from '../queries/convertEach';
import { expectShape } from '../queries/sportsbookQuery';

export interface EventDisplayGroupView extends Omit<
  EventDisplayGroup,
  'events' | 'promotedBoosts' | 'promotedBoostEvent'
> {
  events: ViewEvent[];
  promotedBoosts?: MarketGroupProps[];
  promotedBoostEvent?: ViewEvent;
}

interface HomeView {
  eventDisplayGroups: EventDisplayGroupView[];
}

/** A promoted boost stands apart from its event, so it names it. */
const configurePromotedBoostEventDetails = (event: EventSummary) => liveEventDetails(event, false);

/** The promoted boosts of a group belong to its first event. */
function transformPromotedBoosts({ events: [event], promotedBoosts }: EventDisplayGroup, oddsFormat: OddsType) {
  // A group without events has nothing to attach its boosts to, so they are left out.
  if (!event || !promotedBoosts) return undefined;
  return convertEach(promotedBoosts, 'promoted boost', (group) =>
    transformMarketGroup({
      event,
      group,
      oddsFormat,
      showExpanderHeader: group.contextDisplay?.useMarketHeader,
      eventDetails: configurePromotedBoostEventDetails(event),
    }),
  );
}

export function transformEventDisplayGroupResponse(
  group: EventDisplayGroup,
  oddsType: OddsType,
): EventDisplayGroupView {
  expectShape(Array.isArray(group?.events), 'event display group');
  // Shared by the list and the single promoted event. That event is wrapped in an array to take
  // the same path, and [0] gives undefined if nothing came back for it.
  const convert = (events: EventDisplayGroup['events']) =>
    convertEach(events, 'event', (event) => transformHomeEventToVuiEvent(event, oddsType));
  return {
    ...group,
    events: convert(group.events),
    promotedBoosts: transformPromotedBoosts(group, oddsType),
    promotedBoostEvent: group.promotedBoostEvent ? convert([group.promotedBoostEvent])[0] : undefined,
  };
}

export function transformHomeResponse(page: HomePage, oddsType: OddsType): HomeView {
  expectShape(Array.isArray(page?.eventDisplayGroups), 'home page');
  const eventDisplayGroups = convertEach(page.eventDisplayGroups, 'event display group', (group) =>
    transformEventDisplayGroupResponse(group, oddsType),
  );
  // With not one group readable, the page must offer a retry, not say that there is nothing to bet on.
  expectShape(eventDisplayGroups.length > 0 || page.eventDisplayGroups.length === 0, 'home page');
  // Three groups received and none converted fails the check above; none received passes and gives
  // an empty list.
  return { eventDisplayGroups };
}
