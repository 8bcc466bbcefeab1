/*
 * Draws the card pieces that list items are made of: the frame, a competition's header, its
 * view-all button and a loading placeholder. A card is no element of its own; each item draws its
 * slice of the border through `CardSlice`, so the card looks whole only while its slices stand in
 * order and touch. The header takes its toggle action from the list context and throws when
 * rendered outside the provider.
 */
import { removePipes } from '@varantis/sportsbook-shared/api';
import { buildVuiCompetitionSportIconName } from '@varantis/sportsbook-shared/liveScores';
import { useViewAllHandler } from '@varantis/sportsbook-shared/pageNavigation';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { MarketTemplateSkeleton } from '@varantis/ui/sbk/MarketTemplateSkeleton';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Heading } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { BareView } from '@varantis/ui/Bare';

import { EventDisplayGroupViewAllButton } from '../viewAll';
import { useFlashCompetitionListContext } from './listState';
import type { CompetitionRef, ListItem } from './rows/items';

// The cards that all three forms of the list are made of.

const FRAME = 'mx-1.5 border-solid border-fg-minimal bg-bg-default';
/**
 * Only `first` and `only` have a top margin, since a gap between the slices of one card would
 * break its side borders.
 */
const SLICES = {
  first: `${FRAME} mt-xs overflow-hidden rounded-t-[8px] border-x border-t`,
  middle: `${FRAME} border-x`,
  last: `${FRAME} overflow-hidden rounded-b-[8px] border-x border-b`,
  only: `${FRAME} mt-xs overflow-hidden rounded-[8px] border`,
};

interface CardSliceProps extends Pick<ListItem, 'cardStyle' | 'startsEvent' | 'endsEvent'> {
  /** False for content that brings its own spacing below. */
  insetBottom?: boolean;
  children?: ReactNode;
}

/** One item's part of a card's frame. */
export function CardSlice({ cardStyle, startsEvent, endsEvent, insetBottom, children }: CardSliceProps) {
  // An event can end in the middle of a competition's card, where `cardStyle` says nothing of it,
  // so `endsEvent` counts as well.
  const isEnd = endsEvent || cardStyle === 'last' || cardStyle === 'only';
  const padding = !insetBottom ? '' : isEnd ? 'pb-sm' : 'pb-1';
  return (
    <BareView className={`${SLICES[cardStyle ?? 'middle']} ${padding} ${startsEvent ? 'border-t' : ''}`}>
      {children}
    </BareView>
  );
}

/** The top of an open competition's card, or the whole card of a closed one. */
export function CompetitionHeader({ cardId, competitionName, sportId, isOpen }: CompetitionRef & { isOpen: boolean }) {
  // The action flips the stored state of this one `cardId`, and `isOpen` then comes back as a
  // prop; the header holds no state itself.
  const { toggleCompetition } = useFlashCompetitionListContext();
  // The cleaned name also goes into the icon lookup, not just into the texts.
  const name = removePipes(competitionName);
  return (
    <CardSlice cardStyle={isOpen ? 'first' : 'only'}>
      <Pressable
        role="button"
        accessibilityLabel={`${isOpen ? 'Collapse' : 'Expand'} ${name}`}
        aria-expanded={isOpen}
        className="vui-focus-inset min-h-11 flex-row items-center gap-xs px-sm"
        onPress={() => toggleCompetition(cardId)}
      >
        <Icon name={buildVuiCompetitionSportIconName(sportId, name)} size={18} decorative />
        <Heading size="md-bold" numberOfLines={1} className="min-w-0 flex-1 text-left">
          {name.toUpperCase()}
        </Heading>
        <Icon name={isOpen ? 'ui_chevron-up' : 'ui_chevron-down'} size="sm" decorative />
      </Pressable>
    </CardSlice>
  );
}

export function CompetitionViewAll({ competitionId, competitionName, sportId }: CompetitionRef) {
  // Goes by `competitionId` rather than `cardId`, because a competition can be listed on a second
  // card whose id is not its own.
  const openCompetition = useViewAllHandler({ competitionId, sport: sportId });
  return (
    <BareView className="border-t border-fg-minimal p-sm">
      <EventDisplayGroupViewAllButton competitionName={competitionName} sportId={sportId} onClick={openCompetition} />
    </BareView>
  );
}

/**
 * Drawn as one complete card. With a header every block has a line above it; without one the first
 * block has none, as the card's own border is there. A count of 3 thus gives three lines or two.
 */
export function CompetitionListSkeleton({ count = 3, hasHeader }: { count?: number; hasHeader?: boolean }) {
  return (
    <BareView testID="competition-list-skeleton" className={SLICES.only}>
      {hasHeader && (
        <BareView className="min-h-11 flex-row items-center gap-xs px-sm">
          <Skeleton width={18} height={18} rounded="full" />
          <Skeleton width={160} height={16} rounded="sm" />
        </BareView>
      )}
      {Array.from({ length: count }, (_, index) => (
        <BareView key={index} className={`pt-sm pb-md ${hasHeader || index > 0 ? 'border-t border-fg-minimal' : ''}`}>
          <MarketTemplateSkeleton type="sixpack" />
        </BareView>
      ))}
    </BareView>
  );
}
