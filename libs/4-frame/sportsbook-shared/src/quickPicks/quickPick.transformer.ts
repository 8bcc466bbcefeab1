/*
 * Turns quick-pick records into the props of the card. A single pick gets cleaned legs, a price
 * text, a badge and a disabled state, the last found by looking up its legs in the pick's own
 * events. The two list functions at the end do this for whole responses in American odds, and one
 * of them also drops picks that are not active now.
 */
import { calculateOdds } from '@varantis/ui/sbk/Odds';

import { ODDS_TYPE, removePipes, type OddsType, type QuickPickDto, type QuickPickLegDto } from '../api';
import { convertEach } from '../queries/convertEach';
import { isOpen, isQuickPickActive } from './quickPickFilters';

export interface QuickPickCardLeg {
  eventId: string;
  marketId: string;
  selectionId: string;
  selectionDisplayName: string;
  bulletType: 'hollow';
  dataPath?: string | null;
  legIcon?: NonNullable<QuickPickLegDto['legIcon']>;
}

/** The props of the kit's card, with the records behind them for the betslip and the edit sheet. */
export interface QuickPickCard extends Omit<QuickPickDto, 'legs' | 'price'> {
  legs: QuickPickCardLeg[];
  price: string;
  /**
   * The price as received, kept because `price` on the card is only display text.
   */
  priceDto: QuickPickDto['price'];
  badge: 'flex' | 'qp' | 'sgp';
  showBadge: boolean;
  promo: { image: string } | null;
  isLive: boolean;
  disabled: boolean;
  /** Always false here: the view derives it from the betslip. */
  selected: boolean;
  variant: 'default';
  height: 'expandable';
  maxHeight: number;
  fullHeight: boolean;
  fluid: boolean;
  editable: boolean;
}

/**
 * Missing ids become empty texts and a null icon becomes undefined, so readers of a card need not
 * handle null there.
 */
export const transformLegs = (legs: readonly QuickPickLegDto[]): QuickPickCardLeg[] =>
  legs.map((leg) => ({
    eventId: leg.eventId ?? '',
    marketId: leg.marketId ?? '',
    selectionId: leg.selectionId ?? '',
    selectionDisplayName: removePipes(leg.selectionDisplayName),
    bulletType: 'hollow',
    dataPath: leg.dataPath,
    legIcon: leg.legIcon ?? undefined,
  }));

/**
 * Flex wins over everything else. Otherwise legs on events a, a give "sgp", while a, a, b or a
 * single leg give "qp". Legs without an event id all count as the same event.
 */
function determineBadgeType(legs: readonly QuickPickLegDto[], betType?: string): QuickPickCard['badge'] {
  if (betType === 'flex') return 'flex';
  const eventIds = new Set(legs.map((leg) => leg.eventId ?? null));
  return legs.length > 1 && eventIds.size === 1 ? 'sgp' : 'qp';
}

export const formatPrice = (price: QuickPickDto['price'], oddsType: OddsType): string =>
  price ? String(calculateOdds.displayOddsConversion(price, oddsType) ?? '') : '';

const byId = <T extends { id: string }>(records: readonly T[]) => new Map(records.map((each) => [each.id, each]));

/**
 * A leg whose event, market or selection is not among the records counts as closed. The event only
 * has to be active, whereas market and selection must also be displayed, so a hidden but active
 * event does not disable the card. Without legs the result is false.
 */
function hasClosedLeg(legs: readonly QuickPickCardLeg[], events: NonNullable<QuickPickDto['events']>): boolean {
  const markets = events.flatMap((event) => event.markets ?? []);
  const eventsById = byId(events);
  const marketsById = byId(markets);
  const selectionsById = byId(markets.flatMap((market) => market.selections ?? []));
  return legs.some(
    (leg) =>
      !eventsById.get(leg.eventId)?.active ||
      !isOpen(marketsById.get(leg.marketId)) ||
      !isOpen(selectionsById.get(leg.selectionId)),
  );
}

/**
 * The record is spread first, so that the computed fields replace those of the same name, such as
 * `legs` and `price`.
 */
export function transformQuickPickDto(pick: QuickPickDto, oddsType: OddsType): QuickPickCard {
  const legs = transformLegs(pick.legs);
  const events = pick.events ?? [];
  // The player's picture goes before the icon, and an empty text counts as no picture.
  const image = pick.playerImageUrl || pick.iconId;
  return {
    ...pick,
    legs,
    price: formatPrice(pick.price, oddsType),
    priceDto: pick.price,
    badge: determineBadgeType(pick.legs, pick.betType),
    showBadge: legs.length > 1,
    promo: image ? { image } : null,
    isLive: events.some((event) => event.started),
    disabled: hasClosedLeg(legs, events),
    selected: false,
    variant: 'default',
    height: 'expandable',
    maxHeight: legs.length === 1 ? 170 : 90,
    fullHeight: false,
    fluid: false,
    editable: pick.editable ?? false,
  };
}

type Picks = readonly QuickPickDto[] | null | undefined;

/** Quick picks are priced in American odds, whatever the player's format. */
const toCard = (pick: QuickPickDto) => transformQuickPickDto(pick, ODDS_TYPE.AMERICAN);

export const toQuickPickCards = (picks: Picks): QuickPickCard[] => convertEach(picks, 'quick pick', toCard);

/**
 * An inactive pick yields an empty list that `flat` removes, so it disappears without counting as
 * an error. The check runs inside the converter so that a record it throws on costs only itself.
 */
export const toActiveQuickPickCards = (picks: Picks): QuickPickCard[] =>
  convertEach(picks, 'quick pick', (pick) => (isQuickPickActive(pick) ? [toCard(pick)] : [])).flat();
