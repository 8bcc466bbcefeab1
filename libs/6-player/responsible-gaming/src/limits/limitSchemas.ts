import { z } from 'zod';

// Money is in cents and login time in whole hours. A limit may come as text.

const Value = z.union([z.number(), z.string().regex(/^\d+$/).transform(Number)]).nullish();
const Time = z.string().nullish();

const Setting = z.object({ value: Value, createdAt: Time, effectiveAt: Time }).nullish();
const Interval = z.object({ end: Time }).nullish();

const SetLimit = z.object({
  /** The period. */
  name: z.string(),
  /** "player" for what players set themselves. */
  type: z.string(),
  activeLimit: Setting,
  pendingLimit: Setting,
  currentInterval: Interval,
});

export const DepositLimitsSchema = z.array(z.object({ limit: SetLimit }));
export const LoginLimitsSchema = z.object({ limits: z.array(SetLimit) });

const WalletLimit = z
  .object({ value: Value, createdAt: Time, effectiveAt: Time, currentInterval: Interval, pendingLimit: Setting })
  .nullish();
const Periods = z.object({ daily: WalletLimit, weekly: WalletLimit, monthly: WalletLimit });

export const WagerLimitsSchema = Periods.extend({ perwager: WalletLimit });
/** The version with loss limits. */
export const WalletLimitsSchema = z.object({ wagering: WagerLimitsSchema.nullish(), loss: Periods.nullish() });

const Amounts = z.array(z.union([z.number(), z.string()])).default([]);

export const DepositLimitOptionsSchema = z.object({ daily: Amounts, weekly: Amounts, monthly: Amounts });
export const WagerLimitOptionsSchema = DepositLimitOptionsSchema.extend({
  perwager: z.object({ min: z.number(), max: z.number() }),
});
export const WalletLimitOptionsSchema = z.object({
  wagering: WagerLimitOptionsSchema,
  loss: DepositLimitOptionsSchema,
});

export type DepositLimits = z.output<typeof DepositLimitsSchema>;
export type SetLimits = z.output<typeof LoginLimitsSchema>['limits'];
export type WagerLimits = z.output<typeof WagerLimitsSchema>;
export type WalletLimits = z.output<typeof WalletLimitsSchema>;
export type DepositLimitOptions = z.output<typeof DepositLimitOptionsSchema>;
export type WagerLimitOptions = z.output<typeof WagerLimitOptionsSchema>;
export type WalletLimitOptions = z.output<typeof WalletLimitOptionsSchema>;
