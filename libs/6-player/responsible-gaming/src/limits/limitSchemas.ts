import { listOf, TimeSchema, WholeNumberSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';

// Money is in cents and login time in whole hours. A limit that can't be read fails the whole answer: without it the
// page would say that the player has none.

const Value = WholeNumberSchema.nullish();

const Setting = z.object({ value: Value, createdAt: TimeSchema, effectiveAt: TimeSchema }).nullish();
const Interval = z.object({ end: TimeSchema }).nullish();

const SetLimit = z.object({
  /** The period. */
  name: z.string(),
  /** "player" for what players set themselves. */
  type: z.string(),
  activeLimit: Setting,
  pendingLimit: Setting,
  currentInterval: Interval,
});

/** Null is an empty list, as for `listOf`. */
const everyOne = <Schema extends z.ZodType>(entry: Schema) =>
  z
    .array(entry)
    .nullable()
    .transform((entries) => entries ?? []);

export const DepositLimitsSchema = everyOne(z.object({ limit: SetLimit }));
export const LoginLimitsSchema = z.object({ limits: everyOne(SetLimit) });

const WalletLimit = z
  .object({
    value: Value,
    createdAt: TimeSchema,
    effectiveAt: TimeSchema,
    currentInterval: Interval,
    pendingLimit: Setting,
  })
  .nullish();
const Periods = z.object({ daily: WalletLimit, weekly: WalletLimit, monthly: WalletLimit });

export const WagerLimitsSchema = Periods.extend({ perwager: WalletLimit });
/** The version with loss limits. */
export const WalletLimitsSchema = z.object({ wagering: WagerLimitsSchema.nullish(), loss: Periods.nullish() });

const Amounts = listOf(z.union([z.number(), z.string()])).default([]);

export const DepositLimitOptionsSchema = z.object({ daily: Amounts, weekly: Amounts, monthly: Amounts });
export const WagerLimitOptionsSchema = DepositLimitOptionsSchema.extend({
  perwager: z.object({ min: WholeNumberSchema, max: WholeNumberSchema }),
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
