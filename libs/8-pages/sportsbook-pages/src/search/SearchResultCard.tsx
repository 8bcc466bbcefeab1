/*
 * Draws one search hit as a card: a header that links to the event, and below it the event's key
 * markets with their prices. Opening the event and pressing a price both credit the hit, which
 * stores its search details under the event's id and tells the list that it was used. Opening also
 * reports a click and navigates, whereas a price press leaves the player on the search page.
 */
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ROUTES } from '@varantis/sportsbook-shared';
import { removePipes } from '@varantis/sportsbook-shared/api';
import { liveEventDetails } from '@varantis/sportsbook-shared/markets';
import type { SearchHitView } from '@varantis/sportsbook-shared/search';
import { storeEventConversion, trackSportsbookSearchConversion } from '@varantis/sportsbook-shared/searchConversions';
import { getSportIconName } from '@varantis/sportsbook-shared/teams';
import type { PageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { EventDetails } from '@varantis/ui/sbk/EventDetails';
import { Body } from '@varantis/ui/Typography';
import { router } from 'expo-router';
import { memo } from 'react';
import { View } from 'react-native';

import { MarketGroupList } from '../groups';

interface SearchResultCardProps {
  hit: SearchHitView;
  pageTrackingDetails: PageTrackingDetails;
  /** The player opened the hit or pressed one of its prices. */
  onUsed?: () => void;
}

/**
 * The memo holds only while all three props keep their identity, so a callback that is new on
 * every draw would redraw the card each time.
 */
export const SearchResultCard = memo(function SearchResultCard({
  hit,
  pageTrackingDetails,
  onUsed,
}: SearchResultCardProps) {
  const { event } = hit;
  // Without its sport an event has no page.
  if (!event?.sportId) return null;
  const path = ROUTES.EVENT.path(event.sportId, event.id, ROUTES.HOME.name);

  // Used for the stored credit and for the click alike, so both name the same hit, query and
  // position.
  const conversion = { objectId: hit.objectId, queryId: hit.queryId, position: hit.originalPosition };
  // At the press, not when drawn: several hits share an event, and one that was only seen led to no bet.
  const credit = () => {
    storeEventConversion(event.id, [conversion]);
    onUsed?.();
  };
  // Navigation comes last and doesn't wait for the click report, so a slow request can't hold up
  // the player. The header and the market templates share this handler.
  const openEvent = () => {
    credit();
    void trackSportsbookSearchConversion(
      [{ ...conversion, type: 'click' }],
      getCurrentJurisdiction()?.jurisdictionCode,
    );
    // The event opens on the tab that holds the market that was found.
    const tabs = hit.selectedTabId && { tab: hit.selectedTabId, secondaryTab: hit.selectedSecondaryTabId ?? undefined };
    // Without a tab id, tabs holds that empty value itself, which is turned into undefined so that
    // the route gets no parameters.
    router.push({ pathname: path, params: tabs || undefined });
  };

  const icon = getSportIconName(event.sportId, event.competitionName);
  // One group that shows the event's details is enough to drop them from the header, where they
  // would appear twice. With no groups at all the header keeps them.
  const groupsShowDetails = event.keyMarketGroups?.some((group) => group.marketTemplateProps.eventDetails);
  return (
    <View testID="search-result-card" className="overflow-hidden rounded-md bg-bg-default">
      <Link onPress={openEvent} className="vui-focus-inset border-b border-fg-minimal px-sm py-xs active:opacity-80">
        <View className="flex-row items-center gap-sm">
          {!!icon && <Icon name={icon} size="lg" color="fg-moderate" decorative />}
          <View className="min-w-0 flex-1">
            <Body size="md-bold" numberOfLines={2}>
              {removePipes(event.name)}
            </Body>
            <View className="flex-row flex-wrap items-center gap-x-xs">
              <Body size="sm" color="fg-moderate" numberOfLines={1}>
                {removePipes(event.competitionName)}
              </Body>
              {!groupsShowDetails && <EventDetails {...liveEventDetails(event)} noPad noMinHeight />}
            </View>
          </View>
          <Icon name="ui_chevron-right" color="fg-moderate" decorative />
        </View>
      </Link>
      <MarketGroupList
        marketGroups={event.keyMarketGroups}
        pageTrackingDetails={pageTrackingDetails}
        marketGroupClassName="rounded-none border-0"
        enableInternalSkeleton={false}
        onTemplateClick={openEvent}
        onBeforeSelection={credit}
      />
    </View>
  );
});
