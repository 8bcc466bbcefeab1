/*
 * Joins an event, one display group and its markets into the props that the kit's template draws.
 * `transformMarketGroup` first indexes markets and selections by id and settles the header and the
 * boost flag, because the column labels and the rows depend on them. It then hands all of this to
 * `buildMarkets` as one context. The same maps are returned under `sportsbook`, so a press finds
 * the records that its button was built from.
 */
import type { MarketHeaderRecord, MarketTemplateProps } from '@varantis/ui/sbk/MarketData';

import type { OddsType } from '../api/marketTypes';
import {
  removePipes,
  type EventSummary,
  type Market,
  type MarketDisplayGroup,
  type SportsbookMaps,
} from '../api/records';
import { isOddsBoostMarket } from '../odds/marketState';
import type { ViewEventDetails } from './eventHeader';
import { buildMarkets, shownText } from './rows';
import {
  configureHeader,
  configureScrollingMarketsInitialAnchor,
  configureScrollType,
  configureSquaresCorner,
  configureType,
  getShowLimit,
  isSixPack,
  isStandardSixPack,
} from './templateOptions';

export interface MarketGroupInput {
  /** As received or already transformed: its groups are not read. */
  event: EventSummary & { keyMarketGroups?: unknown; secondaryMarketGroups?: unknown };
  group: MarketDisplayGroup;
  /** The group's own unless given. */
  groupMarkets?: readonly Market[];
  oddsFormat?: OddsType;
  /**
   * Has no effect on the header of a standard six-pack, which never gets one here.
   */
  showExpanderHeader?: boolean;
  initiallyOpen?: boolean;
  /** Drawn greyed. */
  inactiveSelections?: readonly string[];
  eventDetails?: ViewEventDetails;
}

/**
 * Present only if the group's `streamingTopic` is a string. `useMarketHeader` and `expandMarkets`
 * repeat the caller's `showExpanderHeader` and `initiallyOpen`.
 */
interface StreamingTemplateProps {
  streamingTopic: string;
  useMarketHeader: boolean;
  expandMarkets: boolean;
  eventId: string;
}

/** Holds live observables: never copy, merge or compare it deeply. */
export interface MarketGroupProps {
  /** Made of the group's markets, so it changes with every push of a streaming group. */
  key: string;
  marketDisplayGroupDisplayName: string;
  marketTemplateProps: MarketTemplateProps & { eventDetails?: ViewEventDetails };
  sportsbook: SportsbookMaps;
  streamingTemplateProps?: StreamingTemplateProps;
}

/** A streaming group's markets come and go, and its view must outlast them with the player's fold. */
export const getGroupViewKey = ({ key, streamingTemplateProps }: MarketGroupProps): string =>
  streamingTemplateProps?.streamingTopic || key;

/**
 * The lookup is case-sensitive: "over" becomes "Over", while a text that isn't listed, such as
 * "OVER", is shown as it came.
 */
const COLUMN_NAMES = new Map([
  ['over', 'Over'],
  ['under', 'Under'],
  ['yes', 'Yes'],
  ['no', 'No'],
]);

function buildMarketHeader(
  group: MarketDisplayGroup,
  groupMarkets: readonly Market[],
  hasHeader: boolean,
): MarketHeaderRecord {
  const { marketDisplayTypeId: displayTypeId } = group;
  const labels = group.columnHeaders?.map((column, index) => {
    // Pairs columns and markets by position: in a standard six-pack, the second column without a
    // name takes the `templateName` of the group's second market. Only a null or undefined name is
    // replaced.
    const fallback = isStandardSixPack(displayTypeId) ? group.markets?.[index]?.templateName : '';
    const text = removePipes(column.name ?? fallback);
    // A six-pack and a group with a header carry the mark once, for the whole group.
    return { text: COLUMN_NAMES.get(text) ?? text, hasSGP: !isSixPack(displayTypeId) && !hasHeader && !!column.hasSGP };
  });
  const type = configureType(displayTypeId);
  // The first market that has conditions speaks for the whole group. Squares show them as the
  // title, other types as the description below an optional title.
  const conditions = shownText(groupMarkets.find((market) => market.specialConditions)?.specialConditions);
  if (type === 'squares') return { labels, type, title: conditions };
  const title = group.contextDisplay?.useMarketTitle ? shownText(group.marketDisplayGroupDisplayName) : undefined;
  return { labels, type, title, description: conditions };
}

/** Whether a group carries the same-game-parlay mark. */
const getHeaderSgpStatus = (markets: readonly Market[], isSixPackGroup = false, eventByoEligible = false): boolean =>
  (!isSixPackGroup || eventByoEligible === true) && markets.some(({ byoEligible }) => byoEligible === true);

/**
 * The presence of the key decides, not its value: a group with `isOddsBoost: undefined` is no
 * boost, and its markets aren't looked at. Without the key the first market decides, and a group
 * without markets is no boost.
 */
function isOddsBoostGroup(group: MarketDisplayGroup, [first]: readonly Market[]): boolean {
  if ('isOddsBoost' in group) return !!group.isOddsBoost;
  return !!first && isOddsBoostMarket({ name: first.name, template: first.templateId });
}

/**
 * Where two items share an id, the later one wins.
 */
const byId = <Item extends { id: string }>(items: readonly Item[]) =>
  Object.fromEntries(items.map((item) => [item.id, item]));

/** One group as the kit's market template draws it, with the records that a press looks up. */
export function transformMarketGroup(input: MarketGroupInput): MarketGroupProps {
  const { group, oddsFormat, showExpanderHeader = false, initiallyOpen = true, inactiveSelections } = input;
  // Takes the two group lists off a copy, so the caller's event stays whole while the context and
  // `eventMap` don't carry every group along.
  const { keyMarketGroups: _key, secondaryMarketGroups: _secondary, ...event } = input.event;
  const { marketDisplayTypeId: displayTypeId, streamingTopic } = group;
  // An empty `groupMarkets` is respected and gives empty maps; only a missing one falls back to
  // the group's own markets.
  const markets = input.groupMarkets ?? group.markets ?? [];
  const name = group.marketDisplayGroupDisplayName ?? '';

  const type = configureType(displayTypeId);
  // Has to be known before the rows are built: with a header, columns drop their own parlay mark
  // and full-width rows their side label.
  const header = showExpanderHeader && !isStandardSixPack(displayTypeId) ? configureHeader(group) : undefined;
  const isOddsBoost = isOddsBoostGroup(group, markets);
  const marketMap = byId(markets);
  // Selections of all markets share one flat map, so their ids must be unique across the group.
  const selectionMap = byId(markets.flatMap((market) => market.selections ?? []));

  // With ids 1 and 2, a group named "Total" gets a key that ends in `Total1-2`.
  return {
    key: `${displayTypeId ?? ''}${name}${markets.map(({ id }) => id).join('-')}`,
    marketDisplayGroupDisplayName: name,
    marketTemplateProps: {
      type,
      scrollType: configureScrollType(displayTypeId),
      hasSGP: getHeaderSgpStatus(markets, isSixPack(displayTypeId), event.byoEligible),
      injuryProtectionEligible: group.injuryProtectionEligible ?? false,
      header,
      marketHeader: buildMarketHeader(group, markets, !!header),
      isOddsBoost,
      sport: event.sportId,
      markets: buildMarkets(group, {
        event,
        marketMap,
        selectionMap,
        oddsFormat,
        displayTypeId,
        isOddsBoost,
        inactiveSelections,
        isStreaming: !!streamingTopic,
        hasHeader: !!header,
      }),
      scrollingMarketsInitialAnchor: configureScrollingMarketsInitialAnchor(displayTypeId),
      showVersusDivider: isSixPack(displayTypeId),
      filters: type === 'squares' ? undefined : group.teams?.map(removePipes),
      showLimit: getShowLimit(group),
      initiallyOpen,
      corner: configureSquaresCorner(type ?? '', event.competitionName),
      showBottomBorder: header?.collapsible,
      eventDetails: input.eventDetails,
      supportsGridView: group.marketDisplayGroupTiles ?? false,
    },
    sportsbook: { eventMap: { [event.id]: event }, marketMap, selectionMap },
    ...(typeof streamingTopic === 'string' && {
      streamingTemplateProps: {
        streamingTopic,
        useMarketHeader: showExpanderHeader,
        expandMarkets: initiallyOpen,
        eventId: event.id,
      },
    }),
  };
}
