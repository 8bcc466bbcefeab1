/*
 * Describes the bodies that the pixel service gets for a registration and a deposit. Both are put
 * together from shared field groups, and pixelService parses each body before dispatching it, so a
 * mismatch throws before any request.
 */
import { z } from 'zod';

/**
 * May be empty, for values the device or player may lack; filled refuses ''.
 */
const text = z.string();
const filled = z.string().min(1);

/**
 * The first three keys must be present but may be null, while the others may be missing but not
 * null.
 */
const AppsFlyerAdPartnerDataSchema = z.object({
  appsFlyer: z.object({
    appsFlyerId: text.nullable(),
    appId: text.nullable(),
    bundleId: text.nullable(),
    gaClientId: text.optional(),
    ftdScore: text.optional(),
    bonusCode: text.optional(),
    arCode: text.optional(),
  }),
});

/**
 * A field changed here or in adSections changes both bodies.
 */
const common = {
  appSource: filled,
  appVersion: filled,
  brand: filled,
  correlationId: z.guid(),
  optOut: z.boolean(),
  pamSource: filled,
  sourceUrl: text,
  appData: z.object({ device: text, osVersion: text, attStatus: z.boolean(), gaid: text }).optional(),
};

const adSections = {
  meta: z.object({ eventId: filled, clickId: text }),
  snap: z.object({ eventId: filled, clickId: text, scIdCookie: text }),
  userData: z.object({ email: text, clientIpAddress: text, clientUserAgent: filled }),
};

export const RegistrationSuccessBodySchema = z.object({
  ...common,
  playerId: filled,
  registrationSuccessDateTime: z.int().positive(),
  state: filled,
  ...adSections,
  considerationId: filled.optional(),
  globalId: filled.optional(),
  adPartnerData: AppsFlyerAdPartnerDataSchema,
});

export const DepositSuccessBodySchema = z.object({
  ...common,
  depositDateTime: z.int().positive(),
  amount: filled,
  eventId: filled,
  jurisdiction: filled,
  firstTimeDeposit: z.boolean(),
  currencyCode: filled,
  ...adSections,
  globalId: filled.optional(),
  adPartnerData: AppsFlyerAdPartnerDataSchema,
  depositLtvScore: text.optional(),
});
