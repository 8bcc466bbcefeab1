/*
 * Draws market groups and joins each to the betslip, to click tracking and to the pausing of its
 * subscriptions. The list hands every group to a memoized wrapper, which picks the streaming or
 * the plain variant and sets the pause context around it. Both variants end in the same component,
 * which lays the page's props over the group's own template props. The pause context has to stand
 * above the variant, because the streaming hook looks up whether it is paused.
 */
import { SyncPauseContext } from '@varantis/core-data-stream/sportsbook';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { getGroupViewKey, type MarketGroupProps } from '@varantis/sportsbook-shared/markets';
import {
  trackMarketEventHeaderClick,
  trackMarketExpanderClick,
  trackMarketTemplateClick,
  type PageTrackingDetails,
} from '@varantis/sportsbook-shared/tracking';
import { observable } from '@varantis/state';
import { MarketTemplate } from '@varantis/ui/sbk/MarketTemplate';
import { memo, useContext } from 'react';
import { View } from 'react-native';

import { isSelectedBuilder } from '../presses/selectedState';
import { useOnSelectionClicked } from '../presses/usePresses';
import { getEventTrackingProps } from './getEventTrackingProps';
import { MarketGroupComponentSkeleton } from './MarketGroupSkeleton';
import { useStreamingMarketGroup } from './streamingGroups';
import { usePriceDisplayFormatter } from './usePriceDisplayFormatter';

interface PerGroupProps {
  pageTrackingDetails: PageTrackingDetails;
  /** Left out, the group decides. */
  showBottomBorder?: boolean;
  /** A press beside the price buttons. */
  onTemplateClick?: () => void;
  /** Called at a press on a price, before the betslip gets it. */
  onBeforeSelection?: () => void;
  hasLivestream?: boolean;
  /** False rests the group's subscriptions. */
  isVisibleInViewport?: boolean;
  /** The template shows its own skeleton for the first frame; true unless given. */
  enableInternalSkeleton?: boolean;
}

interface MarketGroupComponentProps extends PerGroupProps {
  marketGroupProps: MarketGroupProps;
  className?: string;
}

function MarketGroup({
  marketGroupProps: group,
  pageTrackingDetails,
  showBottomBorder,
  onTemplateClick,
  onBeforeSelection,
  hasLivestream,
  enableInternalSkeleton = true,
  className,
}: MarketGroupComponentProps) {
  const template = group.marketTemplateProps;
  const { formatter } = usePriceDisplayFormatter();
  const toggleSelection = useOnSelectionClicked(group, pageTrackingDetails);
  const onSelectionClick: typeof toggleSelection = (press) => {
    onBeforeSelection?.();
    toggleSelection(press);
  };

  // A function, so that the event's details are gathered at the press and not on every render.
  const clicked = () => ({
    ...getEventTrackingProps(group.sportsbook, pageTrackingDetails),
    template: template.type ?? 'standard',
  });
  // Gives undefined when the page passes no handler, so the template receives no press handler at
  // all. Otherwise the click is reported first and the page's callback runs after it.
  const openEvent = (track: typeof trackMarketTemplateClick) =>
    onTemplateClick &&
    (() => {
      track(clicked());
      onTemplateClick();
    });
  // Takes the place of the template's own handler, so it must call that one too. For a streamed
  // group that is where the player's fold is remembered; without the call the next push could open
  // the group again. The toggle carries the new state: isOpen true is reported as 'expand'.
  const onHeaderClick = (toggle: { isOpen: boolean }) => {
    trackMarketExpanderClick({
      ...clicked(),
      action: toggle.isOpen ? 'expand' : 'collapse',
      market_display_group_name: group.marketDisplayGroupDisplayName,
    });
    template.onHeaderClick?.(toggle);
  };

  // The spread comes first, so what follows wins. The border and class name use ??, so a page's
  // false removes the border, while leaving the prop out keeps the template's choice.
  return (
    <MarketTemplate
      {...template}
      className={className ?? template.className}
      showBottomBorder={showBottomBorder ?? template.showBottomBorder}
      hasLivestream={hasLivestream}
      enableInternalSkeleton={enableInternalSkeleton}
      priceDisplayFormatter={formatter}
      isSelectedBuilder={isSelectedBuilder}
      onSelectionClick={onSelectionClick}
      onTemplateClick={openEvent(trackMarketTemplateClick)}
      onEventHeaderClick={openEvent(trackMarketEventHeaderClick)}
      onHeaderClick={onHeaderClick}
    />
  );
}

/**
 * A component of its own, since a hook can't be called for some groups and skipped for others. It
 * swaps in the streamed group and leaves the other props alone.
 */
function StreamingMarketGroup(props: MarketGroupComponentProps) {
  return <MarketGroup {...props} marketGroupProps={useStreamingMarketGroup(props.marketGroupProps)} />;
}

/**
 * One observable for all groups out of view. Made during render it would be a new context value
 * each time, and everything reading the context would render again.
 */
const alwaysPaused$ = observable(true);

/** One market group, joined to the betslip. A group that fails to draw is left out alone. */
export const MarketGroupComponent = memo(function MarketGroupComponent(props: MarketGroupComponentProps) {
  const isPagePaused$ = useContext(SyncPauseContext);
  // A group that gains or loses its topic changes component type, so React mounts it anew and its
  // local state, such as a fold, is lost.
  const Group = props.marketGroupProps.streamingTemplateProps?.streamingTopic ? StreamingMarketGroup : MarketGroup;
  // Only an explicit false pauses the group. Left out or true, it follows the page's own pause, so
  // a covered page still rests its visible groups.
  return (
    <ComponentErrorBoundary context="MarketGroup" resetKey={props.marketGroupProps} fallback={null}>
      <SyncPauseContext value={props.isVisibleInViewport === false ? alwaysPaused$ : isPagePaused$}>
        <Group {...props} />
      </SyncPauseContext>
    </ComponentErrorBoundary>
  );
});

interface MarketGroupListProps extends PerGroupProps {
  marketGroups: readonly MarketGroupProps[] | undefined;
  isLoading?: boolean;
  marketGroupClassName?: string;
}

/**
 * Loading wins over groups that are already there: three skeletons take their place. Otherwise
 * undefined groups draw an empty View. The shared props are the same for every group.
 */
export function MarketGroupList({ marketGroups, isLoading, marketGroupClassName, ...shared }: MarketGroupListProps) {
  return (
    <View>
      {isLoading
        ? [0, 1, 2].map((key) => <MarketGroupComponentSkeleton key={key} />)
        : marketGroups?.map((group) => (
            <MarketGroupComponent
              key={getGroupViewKey(group)}
              marketGroupProps={group}
              className={marketGroupClassName}
              {...shared}
            />
          ))}
    </View>
  );
}
