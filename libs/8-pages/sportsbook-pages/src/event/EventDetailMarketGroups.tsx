/*
 * Draws the market groups of the active tab one below the other, with a live event's quick picks
 * among them. Sliders go to the moving-line component and other groups to the common list, each
 * behind its own error boundary. How many groups are drawn comes from `useDrawnCount`, and is held
 * back further while the picks of a live event are awaited. A skeleton stands for the next group
 * as long as some are left to draw.
 */
import type { MarketDisplayGroup } from '@varantis/sportsbook-shared/api';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { getGroupViewKey, type MarketGroupProps } from '@varantis/sportsbook-shared/markets';
import type { QuickPickCard } from '@varantis/sportsbook-shared/quickPicks';
import type { PageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { MarketTemplateSkeleton } from '@varantis/ui/sbk/MarketTemplateSkeleton';
import { memo, useState } from 'react';
import { View } from 'react-native';

import { MarketGroupList, useDrawnCount } from '../groups';
import { QuickPickCarousel } from '../quickPicks';
import { useAwaitsPicks, useStillPicks } from '../quickPicks/useStillPicks';
import { MARKET_CARD_CLASS, MovingLineMarketGroup } from './movingLines/MovingLineMarketGroup';
import type { DetailedEvent } from './useEventDetailData';
import { useStillGroups } from './useStillGroups';

const isSlider = (group: MarketGroupProps) => group.marketTemplateProps.type === 'slider';

/**
 * The boundary around each group limits an error to that group, which then draws nothing while its
 * neighbours stay. A new `group` object resets the boundary, so fresh data gives the group another
 * try. A slider also needs the group as received, and is left out without it.
 */
const EventMarketGroup = memo(function EventMarketGroup({
  group,
  received,
  pageTrackingDetails,
}: {
  group: MarketGroupProps;
  received: MarketDisplayGroup | undefined;
  pageTrackingDetails: PageTrackingDetails;
}) {
  return (
    <ComponentErrorBoundary context="EventDetailMarketGroup" resetKey={group} fallback={null}>
      {isSlider(group) ? (
        received && (
          <MovingLineMarketGroup
            vuiMarketGroup={group}
            marketGroup={received}
            pageTrackingDetails={pageTrackingDetails}
          />
        )
      ) : (
        <MarketGroupList
          marketGroups={[group]}
          isLoading={false}
          enableInternalSkeleton={false}
          showBottomBorder={false}
          marketGroupClassName={MARKET_CARD_CLASS}
          pageTrackingDetails={pageTrackingDetails}
        />
      )}
    </ComponentErrorBoundary>
  );
});

interface EventDetailMarketGroupsProps {
  event: DetailedEvent;
  showEventQuickPicks: boolean;
  quickPicks: QuickPickCard[] | undefined;
  quickPicksLoading: boolean;
  quickPicksError: boolean;
  pageTrackingDetails: PageTrackingDetails;
}

/**
 * One shared array, because a default of `[]` written in the component would be a new reference on
 * each render for the hook that receives it.
 */
const NO_PICKS: QuickPickCard[] = [];

/** The groups of one tab. A live event's quick picks stand below the first group that is no slider. */
export const EventDetailMarketGroups = memo(function EventDetailMarketGroups(props: EventDetailMarketGroupsProps) {
  const { quickPicks: latestPicks = NO_PICKS, pageTrackingDetails } = props;
  const event = useStillGroups(props.event);
  // The groups and `originalMarketDisplayGroups` are paired by index below. Filtering or sorting
  // one without the other would hand a slider the data of another group.
  const groups = event.keyMarketGroups;
  // It is -1 when there are no groups or only sliders, and the picks then have no place. With
  // slider, slider, standard it is 2, and the picks follow the third group.
  const anchorIndex = groups.findIndex((group) => !isSlider(group));
  const havePicksAPlace = props.showEventQuickPicks && event.started === true && anchorIndex >= 0;
  const isWaiting = useAwaitsPicks(havePicksAPlace, props.quickPicksLoading);
  const quickPicks = useStillPicks(latestPicks, isWaiting);
  const drawnCount = useDrawnCount(groups.length);
  // Who has scrolled down before the kick-off would be thrown back to the top.
  const [wasLive] = useState(event.started);
  // With 8 groups due and the anchor at index 2, min(8, 3) draws three while waiting, so nothing
  // stands below the picks that their arrival could move. `wasLive` keeps its value from the first
  // render, so a kick-off during the visit does not shorten the list.
  const drawn = isWaiting && wasLive ? Math.min(drawnCount, anchorIndex + 1) : drawnCount;

  // The picks sit inside the anchor group's own view, so they appear only once that group is
  // drawn. While waiting the carousel shows its loading state; afterwards an empty list removes
  // it. The closing skeleton is left out during the wait, as no further group is about to be drawn
  // then, and takes its shape from the next group.
  return (
    <View testID="event-market-groups" className="gap-xs p-xs">
      {groups.slice(0, drawn).map((group, index) => (
        <View key={`EVDMarketGroup${getGroupViewKey(group)}`} className="gap-xs">
          <EventMarketGroup
            group={group}
            received={event.originalMarketDisplayGroups[index]}
            pageTrackingDetails={pageTrackingDetails}
          />
          {index === anchorIndex && havePicksAPlace && (isWaiting || quickPicks.length > 0) && (
            <ComponentErrorBoundary context="EventQuickPicksLive" fallback={null}>
              <View testID="event-quick-picks" className="-mx-xs">
                <QuickPickCarousel
                  quickPicks={quickPicks}
                  isLoading={isWaiting}
                  isError={props.quickPicksError}
                  leftPadding={6}
                  rightPadding={6}
                  showLiveGameState={false}
                  pageTrackingDetails={pageTrackingDetails}
                />
              </View>
            </ComponentErrorBoundary>
          )}
        </View>
      ))}
      {!isWaiting && drawn < groups.length && <MarketTemplateSkeleton type={groups[drawn]?.marketTemplateProps.type} />}
    </View>
  );
});
