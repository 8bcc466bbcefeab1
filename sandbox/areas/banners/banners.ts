/*
 * Puts together the banners of a sportsbook page from promotions and from matches that start soon.
 * `pageBanners` fills a fixed order of places, one for the homepage and one for a sport, asking
 * its caller for each promotion by slug and `eventBanner` for each match. A place that can't be
 * filled stays undefined until the end, where it is dropped. `promotionBanner` gives promotions
 * the same shape, with campaign details added by whoever calls it.
 */
import type { PageBanner } from '@varantis/reward-center-data/banners';
import { HOUR_MS } from '../../world/clock';
import { EVENTS } from '../../world/sports/fixtures';
import type { SportEvent } from '../../world/sports/SportEvent';
import type { Copy } from '../promotions/copy';
import type { Art } from '../promotions/drawPromotion';
import { isMatch, ofSport, type Source } from '../sportsbook/pages';
import { eventSummary, marketRecord } from '../sportsbook/records';

type Picture = Pick<Art, 'motif' | 'colors'>;

/**
 * Stands where a sport's name would, and makes `pageBanners` choose the homepage's arrangement.
 */
export const HOMEPAGE = 'homepage';

const SPORT_PICTURES: Partial<Record<string, Picture>> = {
  basketball: { motif: 'hoop', colors: 'sunset' },
  americanfootball: { motif: 'football', colors: 'night' },
};
/**
 * For sports without an entry in `SPORT_PICTURES`.
 */
const ANY_SPORT: Picture = { motif: 'trophy', colors: 'night' };

/**
 * Names inside the event's selections are wrapped in bars, while the banner's own display names
 * stay plain.
 */
const piped = (name: string) => `|${name}|`;

/** A banner about the winner of a match: both prices, or the one that pays more. */
function eventBanner(event: SportEvent, pictures: string, showsBoth: boolean): PageBanner | undefined {
  // Without a moneyline the first market of the first group is tried; it still has to offer a home
  // and an away side to pass the check below.
  const winner = event.market('moneyline') ?? event.groups()[0]?.markets[0];
  const market = winner && marketRecord(event, winner);
  const sides = market?.selections.filter(({ type }) => type === 'home' || type === 'away') ?? [];
  // Both sides must be open and have a price to show, even when the banner names only one of them.
  if (!market?.active || sides.length < 2 || sides.some(({ active, display }) => !active || !display)) return undefined;
  // Sorts a copy, because `sides` must keep its order for the two-sided banner. Of prices 1.6 and
  // 2.4 the second is the outsider; equal prices leave the first side in front.
  const [outsider] = [...sides].sort((one, other) => other.price.d - one.price.d);
  const shown = showsBoth ? sides : [outsider!];
  // Bars within a name would clash with those that `piped` adds: "A|B" becomes "AB", then "|AB|".
  const nameOf = ({ name }: { name: string }) => name.replaceAll('|', '');
  const picture = SPORT_PICTURES[event.league.sportId] ?? ANY_SPORT;
  const own = shown.map((selection) => ({
    ...selection,
    competitionId: event.league.id,
    name: piped(nameOf(selection)),
  }));
  return {
    bannerTypeId: 'event',
    bannerLayoutId: showsBoth ? 'selection_2' : 'selection_1',
    collectionId: `event-${event.id}`,
    collectionDisplayName: event.name,
    bannerTitle: showsBoth ? 'Who Takes It?' : `${nameOf(outsider!)} to Win`,
    promoImageUrl: `${pictures}/${picture.motif}/${picture.colors}`,
    ctaDisplayName: 'Add to Betslip',
    eventId: event.id,
    marketId: market.id,
    ...(showsBoth
      ? {
          selectionId1: sides[0]!.id,
          selectionDisplayName1: nameOf(sides[0]!),
          selectionId2: sides[1]!.id,
          selectionDisplayName2: nameOf(sides[1]!),
        }
      : { selectionId: outsider!.id, selectionDisplayName: nameOf(outsider!) }),
    event: { ...eventSummary(event), markets: [{ ...market, selections: own }] },
  };
}

/** `campaign` says how far the player has come, in the words of the promotion's own entry. */
export function promotionBanner(copy: Copy, pictures: string, campaign: Partial<PageBanner>): PageBanner {
  // `campaign` is spread last, so its fields win over the ones set here; that is how a caller
  // replaces the button's text and link. The layout is not affected by that order, as it is read
  // from the opt-in status directly.
  return {
    bannerTypeId: 'promotion',
    bannerLayoutId: campaign.opt_in_status?.opt_in_available ? 'optin' : 'static_promotion',
    collectionId: copy.uid,
    collectionDisplayName: copy.name,
    bannerTitle: copy.title,
    productDescription: copy.about,
    promoImageUrl: `${pictures}/${copy.art.motif}/${copy.art.colors}`,
    // Shown to those who have joined.
    ctaDisplayName: 'Bet Now',
    ctaUrl: copy.cta?.link ?? '/sport/basketball',
    landingPageUrl: `/promos/${copy.slug}`,
    vertical: copy.vertical,
    ...campaign,
  };
}

const races = (pictures: string): PageBanner => ({
  bannerTypeId: 'generic',
  bannerLayoutId: 'static',
  collectionId: 'day-at-the-races',
  collectionDisplayName: 'A Day at the Races',
  bannerTitle: 'A Day at the Races',
  productDescription: 'Live tracks, every day, with one account for both.',
  promoImageUrl: `${pictures}/trophy/forest`,
  landingPageUrl: '/racebook',
});

/** The promotions that a page tells of, by their slugs, and the matches. */
export function pageBanners(
  { catalogue, nowMs }: Pick<Source, 'catalogue' | 'nowMs'>,
  { sport, competitionId }: { sport: string; competitionId?: string },
  pictures: string,
  promotion: (slug: string) => PageBanner | undefined,
): PageBanner[] {
  // Prices are pushed for a day ahead.
  const soon = catalogue
    .listed()
    .filter((event) => isMatch(event) && event.phase === 'upcoming' && event.startsAtMs < nowMs + 23 * HOUR_MS);
  // Takes the first match that yields a banner, passing over those whose prices are missing or
  // closed.
  const first = (events: SportEvent[], showsBoth: boolean) => {
    for (const event of events) {
      const banner = eventBanner(event, pictures, showsBoth);
      if (banner) return banner;
    }
    return undefined;
  };
  let banners: (PageBanner | undefined)[];
  if (sport === HOMEPAGE) {
    // The showcase match is put ahead of the rest. If it is not among the upcoming ones, or has no
    // usable prices, the next match takes its place.
    const [big, others] = [EVENTS.showcase as string, soon.filter(ofSport('basketball'))];
    banners = [
      promotion('weekly-boost'),
      first([...soon.filter(({ id }) => id === big), ...soon], true),
      promotion('spread-the-word'),
      first(others, false),
      promotion('bet-10-get-5'),
      races(pictures),
    ];
  } else {
    // Without a competition the league is compared with itself, so every league of the sport
    // passes.
    const own = soon.filter((event) => ofSport(sport)(event) && (competitionId ?? event.league.id) === event.league.id);
    banners = [
      first(own, true),
      promotion('bet-10-get-5'),
      sport === 'basketball' ? promotion('hoops-club') : undefined,
      first(own.slice(1), false),
    ];
  }
  // Empty places close up and the order of the others stays.
  return banners.filter((banner) => banner !== undefined);
}
