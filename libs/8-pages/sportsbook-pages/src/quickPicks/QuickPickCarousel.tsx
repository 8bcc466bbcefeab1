/*
 * Draws quick picks as cards in a carousel and joins each card to the betslip. The carousel gives
 * a card its pick, its index and the shared tracking props; the card turns these into a press
 * handler and an edit handler, and reads the shared set of selected ids to decide whether it is
 * marked. Each card stands in its own error boundary, so one that throws while rendering vanishes
 * alone.
 */
import type { QuickPickCard } from '@varantis/sportsbook-shared/quickPicks';
import { QuickPickSection, type PageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { useValue } from '@varantis/state';
import { EagerCarousel } from '@varantis/ui/Carousel/eager';
import { QuickPick, type QuickPickProps } from '@varantis/ui/sbk/QuickPick';
import { memo } from 'react';

import { useOnEditQuickPick } from '../editQuickPick/EditQuickPickHost';
import { selectedSelectionIds$ } from '../presses/selectedState';
import { useOnQuickPickClicked } from '../presses/usePresses';
import { QuickPickCardErrorBoundary } from './errorBoundaries';

interface QuickPickItemProps extends Pick<QuickPickProps, 'variant' | 'fluid' | 'fullHeight' | 'maxHeight'> {
  quickPick: QuickPickCard;
  /** Counted from 0. */
  position?: number;
  context: QuickPickSection;
  pageTrackingDetails: PageTrackingDetails;
  /** Marks a pick on a match in play; true unless given. */
  showLiveGameState?: boolean;
}

function PickCard({
  quickPick,
  position,
  context,
  pageTrackingDetails,
  showLiveGameState = true,
  ...card
}: QuickPickItemProps) {
  const { legs } = quickPick;
  const onPress = useOnQuickPickClicked(quickPick, position, context, pageTrackingDetails);
  const onEdit = useOnEditQuickPick(quickPick, position, context, pageTrackingDetails);
  // A pick without legs stays unmarked: `every` alone would be true for an empty list. With two
  // legs and only one of them selected the result is false.
  const isSelected = useValue(() => {
    const selected = selectedSelectionIds$.get();
    return legs.length > 0 && legs.every(({ selectionId }) => selected.has(selectionId));
  });
  // Later props win: the layout props override fields of the pick with the same name, and
  // `selected`, `isLive` and the handlers override both.
  return (
    <QuickPick
      {...quickPick}
      {...card}
      testID={`quick-pick-${quickPick.id}`}
      selected={isSelected}
      isLive={showLiveGameState && quickPick.isLive}
      onEditClick={onEdit}
      onClick={() => onPress(legs)}
    />
  );
}

/** One card, joined to the betslip. It is marked while all its legs are there. */
export const QuickPickItem = memo(function QuickPickItem(props: QuickPickItemProps) {
  // The boundary has to stand above `PickCard`, whose hooks run while it renders: a boundary
  // catches only what is thrown below it.
  return (
    <QuickPickCardErrorBoundary quickPickId={props.quickPick.id}>
      <PickCard {...props} />
    </QuickPickCardErrorBoundary>
  );
});

interface QuickPickCarouselProps extends Pick<QuickPickItemProps, 'pageTrackingDetails' | 'showLiveGameState'> {
  quickPicks: readonly QuickPickCard[] | undefined;
  isLoading?: boolean;
  isError?: boolean;
  leftPadding?: number;
  rightPadding?: number;
}

export function QuickPickCarousel({
  quickPicks = [],
  isLoading,
  isError,
  leftPadding,
  rightPadding,
  ...shared
}: QuickPickCarouselProps) {
  // A refresh that failed takes nothing away: the page would close up under the player's finger.
  if (quickPicks.length === 0 && (isError || !isLoading)) return null;
  // Reached with picks in hand or while loading. From here `isLoading` decides alone: three
  // skeletons replace even picks that were passed in, so it must be false for cards to stay
  // through a refresh. Cards are keyed by pick id, so their state follows the pick when its
  // position changes.
  return (
    <EagerCarousel
      testID="quick-pick-carousel"
      itemsDescription="Quick picks"
      itemSpacing={8}
      leftPadding={leftPadding}
      rightPadding={rightPadding}
      showControls="hover"
      controlSize="sm"
      showPagination={false}
      showFade={false}
      hideAtEdge
      draggable
    >
      {isLoading
        ? [0, 1, 2].map((key) => <QuickPick key={key} skeleton />)
        : quickPicks.map((quickPick, position) => (
            <QuickPickItem
              key={quickPick.id}
              quickPick={quickPick}
              position={position}
              context={QuickPickSection.CAROUSEL}
              fullHeight
              {...shared}
            />
          ))}
    </EagerCarousel>
  );
}
