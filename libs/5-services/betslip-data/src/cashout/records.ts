import { z } from 'zod';

const text = z.string().nullish();
/** In cents. */
const money = z.int().nullish();

/** What is pushed about a bet whenever its value changes. */
export const CashoutUpdateSchema = z.object({
  betId: z.string(),
  accountId: z.string(),
  universe: z.string(),
  /** Nothing while no value is offered. */
  cashoutValue: money,
  error: z.object({ errorClass: text }).nullish(),
});

export const CashoutRequestSchema = z.object({ betId: z.string(), cashOutValue: z.int() });

export const CashoutResponseSchema = z.looseObject({ id: z.string(), payout: z.number(), settled: z.boolean() });

export const CashoutQuoteSchema = z.object({
  betId: z.string(),
  cashoutAmount: money,
  minCashout: money,
  maxCashout: money,
  partialCashoutAvailable: z.boolean().nullish(),
});

/** `newValue` is offered in place of the value that was refused. */
const CashoutErrorDetailsSchema = z.object({ newValue: money });

const CashoutErrorSchema = z.object({
  message: text.catch(null),
  code: text.catch(null),
  field: text.catch(null),
  details: CashoutErrorDetailsSchema.nullish().catch(null),
});

export const CashoutAPIErrorResponseSchema = z.object({ errors: z.array(CashoutErrorSchema) });

export type CashoutUpdate = z.output<typeof CashoutUpdateSchema>;
export type CashoutError = z.output<typeof CashoutErrorSchema>;
