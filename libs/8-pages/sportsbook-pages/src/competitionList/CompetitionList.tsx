import { sportsbookConfig } from '@varantis/core-buildtime-config';
import { useFlag } from '@varantis/feature-flags';
import { BottomSpacer } from '@varantis/sportsbook-shared';
import { TrackingSection } from '@varantis/sportsbook-shared/tracking';
import type { ViewCompetition } from '@varantis/sportsbook-shared/markets';
import type { PageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { type ReactNode, useMemo } from 'react';

import { fetchedOnUse } from '@varantis/platform';
import { CompetitionListSkeleton } from './cards';
import { FlashCompetitionList } from './FlashCompetitionList';
import type { ListFrame } from './ListFrame';
import { useKeptPlaces } from './keepPlaces';
import { getActiveCompetitions, shouldUseFlashList } from './listRules';
import { FlashCompetitionListProvider, useListState } from './listState';
import { MarketsNotAvailable } from './MarketsNotAvailable';
import { PlainCompetitionList } from './PlainCompetitionList';

export interface CompetitionListProps {
  competitions?: readonly ViewCompetition[];
  /** Where `competitions` are the player's choice: all that they are chosen from. */
  offered?: readonly ViewCompetition[];
  /** Shows the skeleton in place of the competitions. */
  isLoading?: boolean;
  section: TrackingSection;
  /** Keep its identity: every drawn row redraws with a new one. */
  pageTrackingDetails: PageTrackingDetails;
  /** Above the bars; it scrolls away. */
  listHeader?: ReactNode;
  /** The page's bars. The list keeps them at the top, and comes back up to them with a new tab. */
  stickyNavComponent?: ReactNode;
  /** Between the bars and the competitions. */
  contentHeader?: ReactNode;
  /** In place of "Markets Not Available" when there is nothing to list: the page's own words, or its error. */
  emptyState?: ReactNode;
  tabIndex?: number;
  secondaryTabIndex?: number;
  /** What the player opened, expanded and filtered lasts until one of these two changes. */
  tabId?: string;
  secondaryTab?: string;
  /** Each event is a card of its own and competitions have no header, as on a competition's page. */
  hasEventLevelCardStructure?: boolean;
  /** Nothing leads on to an event's page. */
  isTournament?: boolean;
  refreshing?: boolean;
  onRefresh?: () => void;
}

/** A sport's later competitions start closed, so that their names can be found. The plain list pays for each open one. */
function initiallyOpenCount(section: TrackingSection, isVirtualised: boolean): number {
  if (section === TrackingSection.LIVE || section === TrackingSection.BOOSTS) return Infinity;
  return isVirtualised ? 3 : 1;
}

const BrandedFooter = fetchedOnUse(
  async () => (await import('@varantis/responsible-gaming/footers/branded')).BrandedFooter,
);

const NOTHING_TO_LIST = (
  <MarketsNotAvailable
    title="Markets Not Available"
    description="There is nothing to bet on here right now. Please check back later."
  />
);

/** The whole scrolling body of a sport, competition, live or boosts page. */
export function CompetitionList(props: CompetitionListProps) {
  const { competitions: given, section, isLoading, pageTrackingDetails, isTournament = false } = props;
  const tabKey = `${props.tabId}-${props.secondaryTab}`;
  const active = useMemo(() => (isLoading ? [] : getActiveCompetitions(given)), [given, isLoading]);
  const isReplaced = !given || Boolean(isLoading || props.refreshing);
  const competitions = useKeptPlaces(active, { tabKey, isReplaced, offered: props.offered });
  const isFlashListEnabled = useFlag('ff_flashListCompetition').value && sportsbookConfig.enableFlashListCompetition;
  const isFlashListV2Enabled = useFlag('ff_flashListCompetitionV2').value;
  const isVirtualised = shouldUseFlashList({ section, competitions, isFlashListEnabled, isFlashListV2Enabled });

  const { openIds, groups, actions } = useListState(competitions, tabKey, initiallyOpenCount(section, isVirtualised));
  const context = useMemo(
    () => ({ ...actions, pageTrackingDetails, isTournament }),
    [actions, pageTrackingDetails, isTournament],
  );

  const emptyState = competitions.length === 0 ? (props.emptyState ?? NOTHING_TO_LIST) : undefined;
  const frame: ListFrame = {
    listHeader: props.listHeader,
    stickyNav: props.stickyNavComponent,
    contentHeader: props.contentHeader,
    placeholder: isLoading ? <CompetitionListSkeleton hasHeader={!props.hasEventLevelCardStructure} /> : emptyState,
    footer: <BottomSpacer additionalHeight={16} />,
    BrandedFooter: isLoading ? undefined : BrandedFooter,
    tabKey,
    contentTestID: `${section}-content-tab-${props.tabIndex ?? 0}-secondary-${props.secondaryTabIndex ?? 0}`,
    refreshing: props.refreshing,
    onRefresh: props.onRefresh,
  };
  const content = { competitions, openIds, groups, frame, hasCardStructure: Boolean(props.hasEventLevelCardStructure) };
  return (
    <FlashCompetitionListProvider value={context}>
      {isVirtualised ? (
        <FlashCompetitionList {...content} variant={isFlashListV2Enabled ? 'rows' : 'batched'} />
      ) : (
        <PlainCompetitionList {...content} />
      )}
    </FlashCompetitionListProvider>
  );
}
