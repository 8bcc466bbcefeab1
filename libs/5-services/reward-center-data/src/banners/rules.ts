/*
 * Decides which banners a page shows, and indexes the events, markets and selections behind them
 * by id. A banner stays if it passes three checks in turn: its display dates, the state of its
 * event, and the competition asked for. Each check returns true to keep the banner, also when it
 * has nothing to judge, such as a missing date or a banner of another kind.
 */
import { platformNow } from '@varantis/platform';
import type { Market, SportEvent, SportsbookMaps } from '@varantis/sportsbook-shared/api';
import { isMarketInPhase } from '@varantis/sportsbook-shared/odds';
import { BANNER_TYPE, type PageBanner } from './banner';

/**
 * Both ends are inclusive. A date that can't be parsed becomes NaN, which makes its comparison
 * false, so the banner stays.
 */
function filterExpiredBanners({ displayFrom, displayTo }: PageBanner, now = platformNow()): boolean {
  if (displayFrom && now < Date.parse(displayFrom)) return false;
  return !(displayTo && now > Date.parse(displayTo));
}

const isOpen = (record: { active?: boolean; display?: boolean }) => Boolean(record.active && record.display);

const isMarketOpen = (market: Market, { started }: SportEvent) =>
  isOpen(market) &&
  isMarketInPhase(market, Boolean(started)) &&
  Boolean(market.selections?.every((selection) => isOpen(selection) && selection.price !== null));

/** A banner about an event goes as soon as one of its prices can't be taken. */
function filterInvalidEventBanners({ bannerTypeId, event }: PageBanner): boolean {
  if (bannerTypeId !== BANNER_TYPE.EVENT) return true;
  // A missing list of markets hides the banner, while an empty one passes, since `every` holds for
  // no items.
  return Boolean(event && isOpen(event) && event.markets?.every((market) => isMarketOpen(market, event)));
}

function filterByCompetitionId({ event }: PageBanner, competitionId?: string): boolean {
  if (!competitionId || !event) return true;
  return Boolean(
    event.markets?.some(({ selections }) => selections?.some((selection) => selection.competitionId === competitionId)),
  );
}

/** A body that is no list has no banners. */
export const shownBanners = (banners: PageBanner[] | undefined, competitionId?: string): PageBanner[] =>
  Array.isArray(banners)
    ? banners.filter(
        (banner) =>
          filterExpiredBanners(banner) &&
          filterInvalidEventBanners(banner) &&
          filterByCompetitionId(banner, competitionId),
      )
    : [];

/** What the prices on banners are made from, by id. */
export function getMapsFromBanners(banners: readonly PageBanner[]): SportsbookMaps {
  const events = banners.flatMap(({ event }) => event ?? []);
  const markets = events.flatMap((event) => {
    // Markets in key groups take precedence; the event's own list serves only when the groups hold
    // none.
    const key = event.keyMarketGroups?.flatMap((group) => group.markets ?? []) ?? [];
    return key.length > 0 ? key : (event.markets ?? []);
  });
  const selections = markets.flatMap((market) => market.selections ?? []);
  // Of items that share an id, the last one wins.
  const byId = <Item extends { id: string }>(items: Item[]) => Object.fromEntries(items.map((item) => [item.id, item]));
  return { eventMap: byId(events), marketMap: byId(markets), selectionMap: byId(selections) };
}
