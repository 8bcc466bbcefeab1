/*
 * Reads the listing of one bonus from the credit shop, fetches the terms of an offer and buys it.
 * The factory fixes the address and the kind of bonus once; each method then adds its path, schema
 * and player and goes through callShop, which validates the answer or throws.
 */
import { pathSegment } from '@varantis/core-networking';
import type { z } from 'zod';

import {
  ShopPicksListingSchema,
  ShopPicksRedemptionSchema,
  type ShopPicksRedemptionBody,
  ShopSpinsListingSchema,
  ShopSpinsRedemptionSchema,
  type ShopSpinsRedemptionBody,
  ShopTermsResponseSchema,
} from '../schemas';
import { callShop } from '../shared/callShop';
import type { ShopConfig } from '../shared/shopConfig';
import type { BonusType } from '../topics';
import type { ShopListing, ShopOffer } from './redemptionStore';

/** By these the service knows the package. */
const valuesOf = (offer: ShopOffer) =>
  'picksValue' in offer
    ? { picksValue: offer.picksValue }
    : { spinsValue: offer.spinsValue, denominationValue: offer.denominationValue };

/**
 * The bonus type decides the path and schemas, while valuesOf goes by the offer's own fields, so
 * the offer must be of the same kind. A type other than BONUS_SPINS is handled as picks.
 */
export function createRedemptionService(config: ShopConfig, bonusType: BonusType, bonusId: string) {
  const isSpins = bonusType === 'BONUS_SPINS';
  const listing = `/shop/${isSpins ? 'spins' : 'picks'}/${pathSegment(bonusId)}`;
  const call = <Schema extends z.ZodType>(
    name: string,
    path: string,
    schema: Schema,
    playerId: string,
    body?: ShopSpinsRedemptionBody | ShopPicksRedemptionBody,
  ) =>
    callShop({
      config,
      playerId,
      path,
      schema,
      body,
      name: `ShopRedemptionService:${name}`,
      metric: `shop.redemption.${name}`,
      failure: 'The credit shop did not answer',
    });

  return {
    getListing: async (playerId: string): Promise<ShopListing> =>
      isSpins
        ? { type: 'BONUS_SPINS', listing: await call('getSpinsListing', listing, ShopSpinsListingSchema, playerId) }
        : { type: 'PICK_AND_WIN', listing: await call('getPicksListing', listing, ShopPicksListingSchema, playerId) },

    async getTerms(playerId: string, offer: ShopOffer): Promise<string> {
      // Twenty spins at 10 cents give spinsValue=20&denominationValue=10; the values are numbers
      // and need no escaping.
      const query = Object.entries(valuesOf(offer)).map(([name, value]) => `${name}=${value}`);
      const path = `${listing}/terms?${query.join('&')}`;
      return (await call('getTerms', path, ShopTermsResponseSchema, playerId)).termsAndConditions;
    },

    // The timestamp comes from the caller, since a retry counts as the same purchase only when it
    // sends the same one again.
    redeem(playerId: string, offer: ShopOffer, timestamp: string) {
      const body = { ...valuesOf(offer), timestamp } as ShopSpinsRedemptionBody | ShopPicksRedemptionBody;
      const path = `${listing}/redeem`;
      return isSpins
        ? call('redeemSpins', path, ShopSpinsRedemptionSchema, playerId, body)
        : call('redeemPicks', path, ShopPicksRedemptionSchema, playerId, body);
    },
  };
}

/**
 * Follows the factory, so a method added there must also appear in the mock that implements this
 * type.
 */
export type RedemptionService = ReturnType<typeof createRedemptionService>;
