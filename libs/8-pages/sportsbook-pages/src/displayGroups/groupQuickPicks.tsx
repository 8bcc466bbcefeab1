/*
 * Decides which quick picks belong to a group and draws them in a carousel. Picks come from one of
 * two queries, by home tab or for the home page as a whole, and a feature flag governs both the
 * queries and whether picks show. The same list serves the carousel and the event cards, which
 * take only picks beyond the leading ones.
 */
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { useFlag } from '@varantis/feature-flags';
import {
  HOMEPAGE_SPORT,
  quickPickMatchesEventIds,
  useQuickPicksForTabQuery,
  useQuickPicksQuery,
  type QuickPickCard,
} from '@varantis/sportsbook-shared/quickPicks';
import type { PageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { useMemo } from 'react';
import { View } from 'react-native';

import { QuickPickCarouselErrorBoundary } from '../quickPicks/errorBoundaries';
import { QuickPickCarousel } from '../quickPicks/QuickPickCarousel';
import { useStillPicks } from '../quickPicks/useStillPicks';

interface GroupRecord {
  collectionId?: string;
  eventIds?: string[];
  events?: { id: string }[];
}

interface GroupTabs {
  navItems?: readonly { id: string }[];
  secondaryNavItems?: readonly { id: string }[];
  activeTabId?: string;
  activeSecondaryTabId?: string;
}

/**
 * One shared array, so that having no picks gives the same reference on each render and doesn't
 * look like a change to the hooks that receive it.
 */
const NO_PICKS: QuickPickCard[] = [];

/** The picks that lead a carousel are not repeated in an event's card. */
const LEADING_PICKS = 3;

/**
 * An unknown or missing id gives -1 and counts as the first tab. With tabs a and b, a gives 0 and
 * false, b gives 1 and true.
 */
const isPastFirst = (items: GroupTabs['navItems'] = [], activeId?: string) =>
  items.findIndex(({ id }) => id === activeId) > 0;

/** Picks show on a group's first tabs only. */
export function useShouldShowQuickPicks({ navItems, secondaryNavItems, activeTabId, activeSecondaryTabId }: GroupTabs) {
  const isOn = useFlag('ff_cannedParlays').value;
  return isOn && !isPastFirst(navItems, activeTabId) && !isPastFirst(secondaryNavItems, activeSecondaryTabId);
}

/** All picks of the home tab or, on the home page without tabs, those with a leg on one of the group's events. */
export function useQuickPicksForEDG(edg: GroupRecord, activeTabId?: string, inlineQuickPicks?: QuickPickCard[]) {
  const isOn = useFlag('ff_cannedParlays').value;
  const { jurisdictionCode } = useEffectiveJurisdiction();
  // Hooks can't be called conditionally, so both queries are set up on each render. This one is
  // disabled when there is a home tab.
  const home = useQuickPicksQuery(HOMEPAGE_SPORT, jurisdictionCode, undefined, { enabled: isOn && !activeTabId });
  const tab = useQuickPicksForTabQuery(activeTabId, jurisdictionCode, {
    initialData: activeTabId ? inlineQuickPicks : undefined,
    enabled: isOn,
  });
  const { eventIds, events } = edg;
  // The listed eventIds take precedence over events, even when empty: an empty list then gives an
  // empty set, and events is not consulted.
  const ofGroup = useMemo(() => {
    const ids = new Set(eventIds ?? events?.map(({ id }) => id));
    return home.data?.filter((pick) => quickPickMatchesEventIds(pick, ids));
  }, [home.data, eventIds, events]);
  // A tab that already has picks doesn't count as loading during a refetch, and its errors are not
  // reported to the caller.
  return activeTabId
    ? {
        filteredQuickPicks: tab.data ?? NO_PICKS,
        quickPicksLoading: tab.isFetching && !tab.data?.length,
        quickPicksError: false,
      }
    : { filteredQuickPicks: ofGroup ?? NO_PICKS, quickPicksLoading: home.isLoading, quickPicksError: home.isError };
}

/**
 * Of 5 picks only the last two are candidates; with 3 or fewer there is none. The length check is
 * needed because every() is true for an empty list, so a pick without legs would match any event.
 */
export const getQuickPickInEventCard = (quickPicks: readonly QuickPickCard[], eventId: string) =>
  quickPicks.slice(LEADING_PICKS).find(({ legs }) => legs.length > 0 && legs.every((leg) => leg.eventId === eventId));

export function EventDisplayGroupQuickPickCarousel({
  edg,
  pageTrackingDetails,
  activeTabId,
  inlineQuickPicks,
  awaitsQuickPicks,
}: {
  edg: GroupRecord;
  pageTrackingDetails: PageTrackingDetails;
  activeTabId?: string;
  inlineQuickPicks?: QuickPickCard[];
  awaitsQuickPicks?: boolean;
}) {
  const { filteredQuickPicks, quickPicksError } = useQuickPicksForEDG(edg, activeTabId, inlineQuickPicks);
  const quickPicks = useStillPicks(filteredQuickPicks, awaitsQuickPicks);
  // With neither picks nor a promise of them, no space is taken. An empty list gets this far only
  // while picks are awaited, which is why emptiness alone can stand for loading.
  return (
    <QuickPickCarouselErrorBoundary groupId={edg.collectionId}>
      {(quickPicks.length > 0 || awaitsQuickPicks) && (
        <View className="mt-2xs mb-[2px]">
          <QuickPickCarousel
            quickPicks={quickPicks}
            isLoading={quickPicks.length === 0}
            isError={quickPicksError}
            pageTrackingDetails={pageTrackingDetails}
            leftPadding={6}
            rightPadding={6}
          />
        </View>
      )}
    </QuickPickCarouselErrorBoundary>
  );
}
