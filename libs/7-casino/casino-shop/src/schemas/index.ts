/** What the credit shop's service sends and takes. Prices are in reward credits. */
import { listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

/**
 * The type is a plain string, so a bonus of an unfamiliar type still parses here.
 */
const ShopFeaturedBonusSchema = z.object({
  id: z.string(),
  /** The shop knows "BONUS_SPINS" and "PICK_AND_WIN". */
  type: z.string(),
  imageUrl: z.string(),
  creditAmount: z.number(),
});

/**
 * Fields marked nullish may be null or left out and the page still parses. The two availability
 * flags are required: an answer without them is rejected as a whole.
 */
export const ShopLandingPageSchema = z.object({
  id: z.string().nullish(),
  backgroundImageUrl: z.string().nullish(),
  logoImageUrl: z.string().nullish(),
  introductoryImageUrl: z.string().nullish(),
  firstVisit: z.boolean().nullish(),
  spinsAvailable: z.boolean(),
  picksAvailable: z.boolean(),
  picksListingId: z.string().nullish(),
  featuredBonuses: listOf(ShopFeaturedBonusSchema),
});

export const ShopSpinsListItemSchema = z.object({
  /** Of the listing that it leads to. */
  id: z.string(),
  type: z.string(),
  gameName: z.string(),
  iconImageUrl: z.string(),
  /** Of the smallest package. */
  creditAmount: z.number(),
});

/**
 * denominationValue and spinsValue together identify the offer in chosenOffer$, which takes the
 * first match: of two offers with the same pair, the second could not be chosen.
 */
const ShopSpinsOfferSchema = z.object({
  /** "10 Spins" */
  spinsText: z.string(),
  spinsValue: z.number(),
  /** "$0.10" */
  denominationText: z.string(),
  /** Cents a spin. */
  denominationValue: z.number(),
  creditAmount: z.number(),
});

const Listing = z.object({
  id: z.string(),
  /** HTML. */
  aboutThisGame: z.string(),
  featuredImageUrl: z.string(),
  screenshotImageUrls: listOf(z.string()),
});

/**
 * playable$ opens the game with this gameId when the answer to a purchase has no playNow.
 */
export const ShopSpinsListingSchema = Listing.extend({
  offers: listOf(ShopSpinsOfferSchema),
  gameName: z.string(),
  supplierName: z.string(),
  gameId: z.string(),
});

/**
 * The presence of picksValue is how valuesOf tells a picks offer from a spins offer. Zod drops
 * keys that a schema doesn't list, so a parsed spins offer doesn't carry it.
 */
const ShopPicksOfferSchema = z.object({
  /** "Three Bonus Picks" */
  picksText: z.string(),
  picksValue: z.number(),
  creditAmount: z.number(),
});

export const ShopPicksListingSchema = Listing.extend({
  /** Those that the player still holds. */
  remainingPicks: z.number(),
  offers: listOf(ShopPicksOfferSchema),
});

/**
 * The new balance is the one field that must be right. A playNow of the wrong shape becomes
 * undefined through catch; failing the parse instead would make a completed purchase look failed.
 */
export const ShopSpinsRedemptionSchema = z.object({
  newRewardsBalance: z.number(),
  /** Only "Play Now" needs it: without it the purchase has been made all the same. */
  playNow: z
    .object({ gameId: z.string(), gameName: z.string(), supplierGameId: z.string() })
    .optional()
    .catch(undefined),
});

/**
 * remainingPicks follows the same rule as playNow: missing or malformed, it becomes undefined.
 */
export const ShopPicksRedemptionSchema = z.object({
  newRewardsBalance: z.number(),
  remainingPicks: z.number().optional().catch(undefined),
  playNow: z.object({ bannerId: z.string(), slug: z.string(), title: z.string() }).optional().catch(undefined),
});

export const ShopTermsResponseSchema = z.object({ termsAndConditions: z.string() });

/**
 * Gives the request body its type; callShop sends a body without checking it against a schema.
 */
const ShopSpinsRedemptionBodySchema = z.object({
  spinsValue: z.number(),
  denominationValue: z.number(),
  /** The same one again is the same purchase. */
  timestamp: z.string(),
});

const ShopPicksRedemptionBodySchema = z.object({ picksValue: z.number(), timestamp: z.string() });

/**
 * These types describe the parsed output, after optional and catch have been applied, and change
 * with the schemas above.
 */
export type ShopFeaturedBonus = z.output<typeof ShopFeaturedBonusSchema>;
export type ShopLandingPage = z.output<typeof ShopLandingPageSchema>;
export type ShopSpinsListItem = z.output<typeof ShopSpinsListItemSchema>;
export type ShopSpinsOffer = z.output<typeof ShopSpinsOfferSchema>;
export type ShopSpinsListing = z.output<typeof ShopSpinsListingSchema>;
export type ShopPicksOffer = z.output<typeof ShopPicksOfferSchema>;
export type ShopPicksListing = z.output<typeof ShopPicksListingSchema>;
export type ShopSpinsRedemption = z.output<typeof ShopSpinsRedemptionSchema>;
export type ShopPicksRedemption = z.output<typeof ShopPicksRedemptionSchema>;
export type ShopSpinsRedemptionBody = z.output<typeof ShopSpinsRedemptionBodySchema>;
export type ShopPicksRedemptionBody = z.output<typeof ShopPicksRedemptionBodySchema>;
export type ShopSpinsList = ShopSpinsListItem[];
export type ShopTerms = z.output<typeof ShopTermsResponseSchema>;
