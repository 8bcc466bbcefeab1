/*
 * Zod schemas that check the service's answers at run time, with times that must carry an offset
 * or "Z".
 */
import { IdSchema, TimeSchema, WholeNumberSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';

/** A clearance ends with it, so it must be known. */
export const dateTimeSchema = TimeSchema.pipe(z.iso.datetime({ offset: true }));

export const licenseSchema = z.object({ license: z.string().min(1), expiration: dateTimeSchema });
export type License = z.infer<typeof licenseSchema>;

/**
 * Only `transaction` keeps fields beyond the named ones, while the outer object drops them.
 * `coordinates` may be null or absent.
 */
export const acceptedLocationSchema = z.object({
  expiration: dateTimeSchema,
  detectedStateCode: z.string(),
  transaction: z.looseObject({ gc_transaction: IdSchema, geolocate_in: WholeNumberSchema, user_id: IdSchema }),
  coordinates: z.object({ lat: z.number(), lon: z.number() }).nullish(),
});

export const rejectedLocationSchema = z.object({ detectedStateCode: z.string(), transaction: z.looseObject({}) });

export const errorBodySchema = z.object({ code: z.union([z.string(), z.number()]), message: z.string() });
