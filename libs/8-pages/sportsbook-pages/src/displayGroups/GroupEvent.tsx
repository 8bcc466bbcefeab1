/*
 * Draws one event inside a group's card: the competition name where asked for, the event's header,
 * its main markets and at most one quick pick. The header and the markets open the event through
 * the same handler, built by a hook that the featured-event renderer uses too. While
 * useOfferedGroups gives null, nothing of the event is drawn.
 */
import { removePipes } from '@varantis/sportsbook-shared/api';
import type { ViewEvent } from '@varantis/sportsbook-shared/markets';
import { useViewAllHandler } from '@varantis/sportsbook-shared/pageNavigation';
import type { QuickPickCard } from '@varantis/sportsbook-shared/quickPicks';
import { QuickPickSection, type PageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { Body } from '@varantis/ui/Typography';
import { memo, useMemo } from 'react';
import { View } from 'react-native';

import { EventHeader } from '../groups/EventHeader';
import { MarketGroupList } from '../groups/MarketGroupList';
import { QuickPickItem } from '../quickPicks/QuickPickCarousel';
import { useStillPicks } from '../quickPicks/useStillPicks';
import { useStreamAvailability } from '../streamAvailability/useStreamAvailability';
import { UNFRAMED } from './groupFrame';
import { useOfferedGroups } from './groupState';

/**
 * Accepts a missing event, so callers can run it before they check whether there is one.
 */
export const useOpenEvent = (event: ViewEvent | undefined) =>
  useViewAllHandler({
    event,
    sport: event?.sportId,
    competitionId: event?.competitionId,
    competitionName: event?.competitionName,
  });

type EventPickProps = Pick<GroupEventProps, 'quickPick' | 'pageTrackingDetails'>;

function EventPick({ quickPick, pageTrackingDetails }: EventPickProps) {
  // The memo keeps the one-item array the same object until the pick changes. Built afresh on each
  // render, it would look like a new list to the hook every time.
  const picks = useStillPicks(useMemo(() => (quickPick ? [quickPick] : []), [quickPick]));
  // Prefers a pick that can still be played and otherwise falls back to the first, even if
  // disabled: of a disabled and an enabled pick the second is shown, but a lone disabled one
  // stays.
  const shown = picks.find(({ disabled }) => !disabled) ?? picks[0];
  if (!shown) return null;
  return (
    <View className="mx-sm mb-sm rounded-md bg-bg-layer-one p-sm">
      <QuickPickItem
        quickPick={shown}
        variant="minimal"
        context={QuickPickSection.EVENT_CARD}
        pageTrackingDetails={pageTrackingDetails}
      />
    </View>
  );
}

interface GroupEventProps {
  event: ViewEvent;
  pageTrackingDetails: PageTrackingDetails;
  /** For a group whose header doesn't say it. */
  showCompetition?: boolean;
  quickPick?: QuickPickCard;
  /**
   * Used as the React key of the pick, so a new value mounts it again and drops the state it held.
   */
  quickPicksKey?: string;
}

/** One event of a group's list. */
export const GroupEvent = memo(function GroupEvent({
  event,
  pageTrackingDetails,
  showCompetition,
  quickPick,
  quickPicksKey,
}: GroupEventProps) {
  const openEvent = useOpenEvent(event);
  const hasLivestream = useStreamAvailability(event.metadata, event.id, event.sportId ?? '');
  const marketGroups = useOfferedGroups(event);
  // Null means off the board. An empty list goes on and still draws the event's header.
  if (!marketGroups) return null;
  return (
    <View testID={`home-event-${event.id}`} className="border-t border-border-subtle">
      {showCompetition && !!event.competitionName && (
        <Body size="xs-bold" color="fg-moderate" numberOfLines={1} className="px-sm pt-xs uppercase">
          {removePipes(event.competitionName)}
        </Body>
      )}
      {event.eventHeaderProps && (
        <View className="px-sm pt-xs">
          <EventHeader {...event.eventHeaderProps} onEventHeaderClick={openEvent} disableSkeleton disablePagination />
        </View>
      )}
      <MarketGroupList
        marketGroups={marketGroups}
        pageTrackingDetails={pageTrackingDetails}
        marketGroupClassName={UNFRAMED}
        hasLivestream={hasLivestream}
        onTemplateClick={openEvent}
        enableInternalSkeleton={false}
      />
      <EventPick key={quickPicksKey} quickPick={quickPick} pageTrackingDetails={pageTrackingDetails} />
    </View>
  );
});
