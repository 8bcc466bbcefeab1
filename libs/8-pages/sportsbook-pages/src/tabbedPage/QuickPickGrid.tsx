/*
 * Lays quick pick cards out in one column, or in two from a window width of 680. An empty list
 * gives a notice, a filled one a card per pick, and an absent one four skeletons. Real cards and
 * skeletons go through the same wrapper, so the columns stay put when loading ends.
 */
import type { QuickPickCard } from '@varantis/sportsbook-shared/quickPicks';
import type { PageTrackingDetails, QuickPickSection } from '@varantis/sportsbook-shared/tracking';
import { QuickPick } from '@varantis/ui/sbk/QuickPick';
import type { ReactElement } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { MarketsNotAvailable } from '../competitionList';
import { QuickPickItem } from '../quickPicks';

/** From this width of the window on, its content column holds two cards side by side. */
const TWO_COLUMNS_FROM = 680;

interface QuickPickGridProps {
  /** Absent while they load. */
  quickPicks: readonly QuickPickCard[] | undefined;
  context: QuickPickSection;
  pageTrackingDetails: PageTrackingDetails;
}

export function QuickPickGrid({ quickPicks, ...place }: QuickPickGridProps) {
  const hasColumns = useWindowDimensions().width >= TWO_COLUMNS_FROM;
  if (quickPicks?.length === 0) {
    return <MarketsNotAvailable title="No Quick Picks" description="New picks are added all day. Check back soon." />;
  }
  // Only an absent list reaches the skeletons. An empty one has returned above; mapped here, it
  // would leave a blank grid.
  const cards: ReactElement[] =
    quickPicks?.map((pick, position) => (
      <QuickPickItem
        key={pick.id}
        quickPick={pick}
        position={position}
        fluid
        fullHeight={hasColumns}
        maxHeight={0}
        {...place}
      />
    )) ?? [0, 1, 2, 3].map((key) => <QuickPick key={key} skeleton fluid />);
  return (
    <View className="flex-row flex-wrap p-2xs">
      {cards.map((card) => (
        <View key={card.key} className={hasColumns ? 'w-1/2 p-2xs' : 'w-full p-2xs'}>
          {card}
        </View>
      ))}
    </View>
  );
}
