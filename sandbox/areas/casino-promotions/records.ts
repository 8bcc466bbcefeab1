/*
 * Builds the raw records that the promotions schemas take as input, from casino offers, a player's
 * bonuses and banner copy. An offer goes through promoOf, which merges the world's figures with
 * the texts of OFFER_COPY; detailOf adds terms, steps and funds to that same record. promosFor
 * decides which offers a player sees, and historyOf lists the bonuses that ended. Banners take a
 * path of their own, from bannerOf to bannerDetailOf. The world counts in cents and the records in
 * dollars, so amounts pass through one conversion on their way out.
 */
import type {
  RawPromoDetailSchema,
  RawPromoHistoryListSchema,
  RawPromoSchema,
  RawStaticPromoSchema,
} from '@varantis/casino-promos/records';
import type { z } from 'zod';
import { CASINO_OFFERS, type CasinoOffer } from '../../world/casino/casinoOffers';
import type { HeldBonus } from '../../world/casino/CasinoBonuses';
import { findGame } from '../../world/casino/games';
import { isoTime } from '../../world/clock';
import type { World } from '../../world/world';
import { type BannerCopy, OFFER_COPY } from './copy';

type RawPromo = z.input<typeof RawPromoSchema>;

/** Who writes a record: the world, and the address of its pictures. */
export interface Writer {
  world: World;
  pictures: string;
}

const dollars = (cents: number) => cents / 100;
/**
 * Lines that start with a table stay bare, because a table can't stand inside a paragraph. Nothing
 * is escaped, so the copy may carry markup of its own.
 */
const html = (lines: readonly string[]) =>
  lines.map((line) => (line.startsWith('<table') ? line : `<p>${line}</p>`)).join('');

export const picturesOf = (pictures: string, id: string) => ({
  bannerImage: `${pictures}/${id}/banner`,
  bannerBackground: `${pictures}/${id}/ground`,
  bannerTopImage: `${pictures}/${id}/top`,
});

export function wordsOf(offer: CasinoOffer, { pictures }: Writer) {
  const { art } = OFFER_COPY[offer.id]!;
  return { bannerHeader: art.kicker, bannerTitle: art.words.join(' '), ...picturesOf(pictures, offer.id) };
}

/**
 * Without a held bonus the record describes an offer that can still be claimed: its instance and
 * status are null. The offer needs an entry in OFFER_COPY, or the destructuring throws.
 */
export function promoOf(offer: CasinoOffer, writer: Writer, held?: HeldBonus): RawPromo {
  const { casinoBonuses, clock } = writer.world;
  const { slug, title, shortTitle, about } = OFFER_COPY[offer.id]!;
  // An offer with lossback must have a stage too, since the stage's cents become the threshold of
  // its only tier.
  const { stage, lossback } = offer;
  // An unclaimed offer has no end yet, so its days count from now in milliseconds: with 7
  // daysToUse it always appears to end a week from the moment of asking.
  const endsAt = isoTime(held?.endsAt ?? clock.now() + offer.daysToUse * 86_400_000);
  return {
    bonusConfigurationId: offer.id,
    bonusInstanceId: held?.id ?? null,
    uid: `casino-${offer.id}`,
    slug,
    title,
    shortTitle,
    description: about,
    priority: offer.priority,
    bonusType: offer.bonusType,
    status: held?.status ?? null,
    playCTA: { gameId: offer.gameIds[0]! },
    postWageringType: stage?.type ?? null,
    postWageringRequirement: stage ? dollars(stage.cents) : null,
    postWageringProgress: held && stage ? dollars(held.stagedCents) : null,
    // Until there is bonus money nothing has to be wagered.
    ...(held && held.bonusCents > 0
      ? {
          wageringRequirement: dollars(casinoBonuses.requirementCents(held)),
          wageringProgress: dollars(held.wageredCents),
        }
      : {}),
    wageringMultiplier: offer.timesToWager ?? 1,
    lossback: lossback
      ? {
          tiers: [{ threshold: dollars(stage!.cents) }],
          trackingStartDate: isoTime(held?.claimedAt ?? clock.now()),
          trackingEndDate: endsAt,
          grantDate: null,
          grantOnNextDay: false,
          rewardAmount: null,
        }
      : null,
    recommendedGames: offer.gameIds.map((id) => ({
      gameId: id,
      name: findGame(id)!.name,
      supplierGameId: `studio-${id}`,
      tile: new URL(`/casino/pictures/games/${id}.png`, writer.pictures).href,
    })),
    recommendedGamesTitle: lossback ? 'Games That Count' : null,
    expirationDate: endsAt,
    ...wordsOf(offer, writer),
  };
}

export function detailOf(offer: CasinoOffer, writer: Writer, held?: HeldBonus): z.input<typeof RawPromoDetailSchema> {
  const { steps, terms } = OFFER_COPY[offer.id]!;
  // How many steps count as completed: none before claiming, the first once held, and all but the
  // last when activated. With four steps that is 0, 1 or 3.
  const done = held ? (held.status === 'ACTIVATED' ? steps.length - 1 : 1) : 0;
  return {
    ...promoOf(offer, writer, held),
    termsAndConditions: html(terms),
    stepsToComplete: steps.map((text, index) => ({ id: String(index + 1), completed: index < done, text })),
    ...(held && {
      committedFunds: dollars(writer.world.casinoBonuses.committedCents(held)),
      bonusFunds: dollars(held.bonusCents),
      bonusWins: 0,
    }),
  };
}

/** Each offer that still stands, once for every time that the player holds it. */
export function promosFor(writer: Writer, held: readonly HeldBonus[], done: readonly HeldBonus[]): RawPromo[] {
  return CASINO_OFFERS.flatMap((offer) => {
    // Offers are matched by identity, so a held bonus must point at the very object in
    // CASINO_OFFERS; an equal copy would look unclaimed.
    const own = held.filter((each) => each.offer === offer);
    if (own.length > 0) return own.map((each) => promoOf(offer, writer, each));
    // A bonus is given once. Who cancelled it may take it after all.
    const isUsed = done.some((each) => each.offer === offer && each.ending?.as !== 'CANCELLED');
    // One ending other than a cancellation is enough to hide the offer, even if the player
    // cancelled it another time.
    return isUsed ? [] : [promoOf(offer, writer)];
  });
}

/**
 * Needs bonuses that have ended, since it reads ending without a check. A lossback of 0 cents is
 * still reported as 0; only an undefined one is left out.
 */
export const historyOf = (writer: Writer, done: readonly HeldBonus[]): z.input<typeof RawPromoHistoryListSchema> =>
  done.map(({ id, offer, ending }) => ({
    bonusInstanceId: id,
    status: ending!.as,
    ...(ending!.as === 'CANCELLED' && { cancelledBy: 'PLAYER' }),
    ...(ending!.lossbackCents !== undefined && { lossbackRewardAmount: dollars(ending!.lossbackCents) }),
    displayTitle: OFFER_COPY[offer.id]!.title,
    ...wordsOf(offer, writer),
  }));

/**
 * The short title is the text of the first paragraph in the copy: '<p>Play</p><p>More</p>' gives
 * 'Play', and copy without a paragraph gives an empty title. The fields of kind are spread after
 * cta and those before it, so they win over fields of the same name.
 */
export const bannerOf = (copy: BannerCopy, pictures: string): z.input<typeof RawStaticPromoSchema> => ({
  uid: copy.uid,
  title: copy.title,
  shortTitle: /<p>(.*?)<\/p>/.exec(copy.about)?.[1] ?? '',
  description: copy.about,
  slug: copy.slug,
  priority: copy.priority,
  cta: copy.cta ?? null,
  ...copy.kind,
  ...(copy.art && {
    bannerHeader: copy.art.kicker,
    bannerTitle: copy.art.words.join(' '),
    ...picturesOf(pictures, copy.uid),
  }),
});

export const bannerDetailOf = (copy: BannerCopy, pictures: string): z.input<typeof RawPromoDetailSchema> => ({
  ...bannerOf(copy, pictures),
  bonusConfigurationId: copy.uid,
  termsAndConditions: html(copy.terms ?? []),
});
