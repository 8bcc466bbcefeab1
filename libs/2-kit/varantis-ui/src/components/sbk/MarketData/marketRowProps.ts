/*
 * Derives what one market's row, its competitor block and its price buttons need from the market
 * and its prepared group. The competitor entries worked out for the group are matched to the
 * market by index, and their live score and opponent are attached to the competitors. The results
 * are then spread into the row's own props and the two nested bundles, so that all three agree on
 * type, sport and look. It must run after `prepareMarketGroup`, whose resolved type, header and
 * entries it reads.
 */
import { pairOf } from './competitors';
import type { PreparedMarketGroup } from './marketGroup';
import type {
  CompetitorRecord,
  MarketHeaderRecord,
  MarketRecord,
  MarketTemplateType,
  ScrollType,
  SelectionRecord,
  UpdateMarket,
} from './types';

type MarketRowType = 'row' | 'rowgrouped' | 'col' | 'list-view-col' | 'slider' | 'squares' | 'scrollable';

/** Any other template has plain rows. */
const MARKET_ROW_TYPE_BY_TEMPLATE: Partial<Record<MarketTemplateType, MarketRowType>> = {
  sixpack: 'row',
  standard: 'row',
  markettabs: 'row',
  selectiontabs: 'row',
  combined: 'row',
  stacked: 'row',
  rowgrouped: 'rowgrouped',
  slider: 'col',
  squares: 'squares',
  scrollable: 'scrollable',
};

/**
 * What the buttons of a row have in common. `dataFilterGroup` is a team name or 'all', not the
 * numeric filter id of a competitor entry.
 */
export interface StaticMarketButtonData {
  type: MarketRowType;
  scrollType: ScrollType;
  isScrollable: boolean;
  buttonOnly: boolean;
  sport?: string;
  name?: string;
  canSelectMarkets: boolean;
  selectedSelectionIds?: string[];
  updateMarket?: UpdateMarket;
  dataFilterGroup: string;
  marketHeader?: MarketHeaderRecord | null;
  marketTemplateTitle?: string;
  competitor?: CompetitorRecord;
  competitors?: CompetitorRecord[];
  isOddsBoost: boolean;
}

export interface MarketCompetitorData {
  hasMultipleCompetitors?: boolean;
  buttonOnly?: boolean;
  type?: MarketRowType;
  league?: string;
  sport?: string;
  competitionType?: string;
  mode?: 'light' | 'dark';
  showVersusDivider?: boolean;
  canShowVersusDivider?: boolean;
  hasScore?: boolean;
  name?: string;
  competitor?: CompetitorRecord;
  competitors?: CompetitorRecord[];
  isOddsBoost?: boolean;
}

/**
 * The flat fields steer the row itself, while the two nested objects are meant for its buttons and
 * its competitor block and repeat some of the same values.
 */
export interface StaticMarketRowProps {
  useSingleSelection: boolean;
  dataFilterGroup: string;
  marketId?: string;
  marketTemplateType: MarketTemplateType;
  hasCompetitor: boolean;
  hasMultipleCompetitors: boolean;
  hasName: boolean;
  hideCompetitor: boolean;
  selections: SelectionRecord[];
  marketButtonData: StaticMarketButtonData;
  marketCompetitorProps: MarketCompetitorData;
  canShowVersusDivider: boolean;
  showVersusDivider: boolean;
  hasScore: boolean;
  sport?: string;
  isOddsBoost: boolean;
  type: MarketRowType;
}

/** Everything that a market's row needs and that no price, player or page changes. */
export function deriveStaticMarketRowProps(
  market: MarketRecord,
  marketIndex: number,
  group: Omit<PreparedMarketGroup, 'computedFilters'>,
): StaticMarketRowProps {
  const { sport, eventDetails } = group;
  const { name, buttonOnly = false } = market;
  // `marketIndex` must count from the start of the whole group, as the entries do after a slice
  // has been shifted. With a slice starting at 6, its first market is 6, and passing 0 would find
  // nothing.
  const entries = group.computedCompetitors.filter((entry) => entry.marketIndex === marketIndex);
  // Two entries may come from one head-to-head market or from two markets with one competitor
  // each, and both count as a match.
  const isMatch = group.type === 'sixpack' && group.computedCompetitors.length === 2;
  // A competitor with nothing to add is returned as the same object. Replacing `sync` loses
  // nothing, since the entry already prefers the competitor's own one. The score is not read here,
  // because reading it would open the live subscription before the row is drawn.
  const withEntry = (one: CompetitorRecord, index: number) => {
    const entry = entries[index];
    // Entries are compared by identity, so two sides with the same team name are still told apart.
    const opponent = isMatch ? group.computedCompetitors.find((other) => other !== entry)?.team : undefined;
    return entry?.sync || opponent ? { ...one, sync: entry?.sync, opponent } : one;
  };
  const competitor = market.competitor && withEntry(market.competitor, 0);
  const competitors = market.competitors?.map(withEntry);
  const hasMultipleCompetitors = pairOf(market) !== undefined;
  const type = MARKET_ROW_TYPE_BY_TEMPLATE[group.type] ?? 'row';
  const isScrollable = type === 'scrollable';
  // A six-pack's rows are not marked as boosted, even when the group is.
  const isOddsBoost = group.type !== 'sixpack' && Boolean(group.isOddsBoost);
  // A head-to-head market belongs to both teams and so gets 'all', unless it also has a single
  // `competitor`. A `competitors` list of another length goes by its first team.
  const dataFilterGroup = competitor?.team || (!hasMultipleCompetitors && competitors?.[0]?.team) || 'all';
  // The divider is on unless the group turns it off, and `canShowVersusDivider` further limits it
  // to the group's first market.
  const showVersusDivider = group.showVersusDivider ?? true;
  // Compared with null and undefined below rather than tested for truth, so that a home score of 0
  // still counts as a score.
  const homeScore = eventDetails?.home?.score;
  const look = {
    type,
    sport,
    isOddsBoost,
    showVersusDivider,
    canShowVersusDivider: showVersusDivider && marketIndex === 0,
    // A match that has ended keeps the look that it had.
    hasScore:
      Boolean(eventDetails?.isLive || eventDetails?.gameState) || (homeScore !== undefined && homeScore !== null),
    hasMultipleCompetitors,
  };
  const about = { name, buttonOnly, competitor, competitors };
  // `hasCompetitor` looks at the single `competitor` alone, so a market with just a pair has it
  // false and `hasMultipleCompetitors` true. Scroll direction comes from the group and defaults to
  // 'col' when the row is scrollable; otherwise it comes from the market and defaults to 'row'.
  return {
    ...look,
    useSingleSelection: market.useSingleSelection ?? false,
    dataFilterGroup,
    marketId: market.id,
    marketTemplateType: group.type,
    hasCompetitor: Boolean(competitor?.displayName || competitor?.team),
    hasName: Boolean(name),
    hideCompetitor: market.hideCompetitor ?? false,
    selections: market.selections ?? [],
    marketButtonData: {
      ...about,
      type,
      sport,
      isOddsBoost,
      isScrollable,
      scrollType: isScrollable ? (group.scrollType ?? 'col') : (market.scrollType ?? 'row'),
      canSelectMarkets: market.canSelectMarkets ?? true,
      selectedSelectionIds: market.selectedSelectionIds,
      updateMarket: market.updateMarket,
      dataFilterGroup,
      marketHeader: group.computedMarketHeader,
      marketTemplateTitle: group.header?.title,
    },
    marketCompetitorProps: {
      ...look,
      ...about,
      league: group.league,
      competitionType: group.competitionType ?? market.competitionType,
      mode: group.mode,
    },
  };
}
