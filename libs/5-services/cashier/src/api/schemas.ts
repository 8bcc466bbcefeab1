import { IdSchema, listOf, TimeSchema, WholeNumberSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';

// The wire format of the payments service, for the app and the sandbox alike. Money is in whole cents.

/** How many methods of a kind the player has used in the jurisdiction's window. */
export const MethodQuotaSchema = z.object({
  used: z.int(),
  max: z.int(),
  /** False when no further one may be used now. */
  allowed: z.boolean(),
  availableAt: TimeSchema,
});

/** A kind of method on offer. */
export const PaymentMethodSchema = z.object({
  method: z.string().min(1),
  maxDeposit: z.int().nullish(),
  methodQuota: MethodQuotaSchema.nullish(),
  tag: z.string().nullish(),
  description: z.string().nullish(),
  /** Card kinds that may not be used: "gift", "prepaid", "credit". */
  restricted: z.array(z.string()).nullish(),
  url: z.string().nullish(),
  provider: z.string().nullish(),
});

/** Of a card only what may be shown: the number comes masked. */
export const PaymentDetailsSchema = z.object({
  brand: z.string().nullish(),
  number: z.string().nullish(),
  isPrepaid: z.boolean().nullish(),
  isGiftCard: z.boolean().nullish(),
  kind: z.string().nullish(),
});

/** A method that the player has used and saved. */
export const PaymentOptionSchema = z.object({
  id: z.string().min(1),
  identifier: z.string().nullish(),
  paymentMethod: z.string().min(1),
  upoName: z.string().nullish(),
  remainingAmount: z.int().nullish(),
  methodQuota: MethodQuotaSchema.nullish(),
  pmDetails: PaymentDetailsSchema.nullish(),
  playerZip: z.string().nullish(),
  /** None for a method that may be shown. */
  hiddenReasons: z
    .array(z.string())
    .nullish()
    .transform((reasons) => reasons ?? []),
  restricted: z.array(z.string()).nullish(),
});

export const AchSchema = z.object({
  /** "AeroPay" where it serves bank transfers. */
  provider: z.string().nullish().catch(null),
  aeropayStatus: z.string().nullish().catch(null),
});

/** One payment at the card provider, for its own fields. */
export const CheckoutSessionSchema = z.object({ id: z.string(), secret: z.string(), token: z.string() });

export const FirstDepositMethodsSchema = z.object({
  paymentMethods: listOf(PaymentMethodSchema),
  suggestedAmounts: listOf(z.int().positive()).nullish(),
  openedOrder: z.object({ expiresAt: TimeSchema }).nullish(),
  checkout: CheckoutSessionSchema.nullish(),
  /** The reference under which the next deposit is sent, however often it is tried. */
  deviceTransactionId: IdSchema,
  fee: z.int().nullish(),
  nbQuickMethods: z.int().nullish().catch(null),
  ach: AchSchema.nullish(),
  message: z.string().nullish(),
});

export const DepositMethodsSchema = FirstDepositMethodsSchema.extend({
  paymentOptions: listOf(PaymentOptionSchema),
  cvvRequired: z.boolean(),
  deposits: z.object({ limit: z.int().nullish(), today: z.int().nullish() }).nullish(),
});

/** Money on its way out. It stays in its list whatever is odd about it, but for its reference and amount. */
export const PendingWithdrawalSchema = z.object({
  paymentReference: IdSchema,
  paymentMethod: z.string().catch(''),
  pmDetails: PaymentDetailsSchema.nullish().catch(null),
  upoName: z.string().nullish().catch(null),
  amount: z.int(),
  creationDate: TimeSchema,
  stage: z.string().catch(''),
  canCancel: z.boolean().catch(false),
});

export const WithdrawalMethodsSchema = z.object({
  paymentMethods: listOf(PaymentMethodSchema),
  paymentOptions: listOf(PaymentOptionSchema),
  pendingWithdrawals: listOf(PendingWithdrawalSchema),
  withdrawableBalance: WholeNumberSchema.pipe(z.int()),
  /** One that can't be read holds, and keeps nobody from a withdrawal. */
  cancelWithdrawalsLocked: z.boolean().catch(true),
  ach: AchSchema.nullish(),
  deviceTransactionId: IdSchema,
});

/** An unknown right to deposit keeps nobody from their money. */
export const PermissionsSchema = z.object({ canDeposit: z.boolean().nullable().catch(null), canWithdraw: z.boolean() });

export const RefundableDepositSchema = z.object({
  paymentReference: z.string().min(1),
  paymentMethod: z.string(),
  paymentDate: TimeSchema,
  refundableAmount: z.int().positive(),
  currency: z.string(),
  universe: z.string(),
  description: z.string().nullish(),
});

export const RefundRequestSchema = z.object({
  amount: z.object({ value: z.int().positive(), currency: z.string() }),
  payment: z.object({ reference: z.string().min(1), universe: z.string() }),
});

export const RefundResponseSchema = z.object({
  method: z.string(),
  description: z.string().nullish(),
  /** "approved"; anything else is a refusal. */
  status: z.string(),
  refundId: z.string().nullish(),
});

export const WalletBalanceSchema = z.object({
  cashBalance: z.int(),
  playableBalance: z.int(),
  availableBalance: z.object({ net: z.int(), unavailable: z.int() }).nullish(),
});

export const RedirectUrlsSchema = z.object({ success: z.string(), failure: z.string(), pending: z.string() });

const NewInstrumentSchema = z.object({ save: z.boolean(), provider: z.string().nullish() });

/**
 * What pays. A new card is the token that its provider's own fields gave for it: a card number never
 * comes here. "stored" names a saved option by its `identifier`, or by its `id` where it has none.
 */
export const DepositInstrumentSchema = z.discriminatedUnion('method', [
  NewInstrumentSchema.extend({ method: z.literal('Cards'), ccTempToken: z.string(), billingZip: z.string() }),
  NewInstrumentSchema.extend({ method: z.literal('PayPal'), signed: z.boolean() }),
  NewInstrumentSchema.extend({ method: z.literal('Venmo'), nonce: z.string(), deviceData: z.string() }),
  NewInstrumentSchema.extend({ method: z.literal('Online Banking'), country: z.enum(['CAN', 'USA']) }),
  NewInstrumentSchema.extend({ method: z.literal('PayNearMe') }),
  z.object({
    method: z.literal('stored'),
    id: z.string(),
    values: z
      .object({ cvv: z.string().nullish(), billingZip: z.string().nullish(), signed: z.boolean().nullish() })
      .nullish(),
  }),
]);

export const DepositRequestSchema = z.object({
  amount: z.object({ value: z.int().positive(), currency: z.string() }),
  brand: z.string(),
  /** The same on every try of one deposit, which the service then takes once. */
  reference: z.string().min(1),
  instrument: DepositInstrumentSchema,
  redirectUrls: RedirectUrlsSchema.nullish(),
});

/** The status decides. Nothing beside it may turn an answer into none, which would lock further deposits. */
export const DepositResponseSchema = z.object({
  status: z.enum(['approved', 'pending', 'declined']),
  transactionId: IdSchema.nullish().catch(null),
  newBalance: z.int().nullish().catch(null),
  /** The provider wants the player on a page of its own first. */
  redirectUrl: z.string().nullish(),
  code: IdSchema.nullish().catch(null),
  message: z.string().nullish().catch(null),
});

/** What became of a deposit. While the player has not decided on the provider's page, it is "pending" too. */
export const DepositRecordSchema = DepositResponseSchema.omit({ redirectUrl: true }).extend({
  isAwaitingPlayer: z.boolean(),
  isRefunded: z.boolean().nullish().catch(null),
  /** The key of the last refund that was declined. */
  declinedRefund: z.string().nullish().catch(null),
});

export const WithdrawalRequestSchema = z.object({
  amount: z.object({ value: z.int().positive(), currency: z.string() }),
  brand: z.string(),
  paymentInstrumentId: z.string().min(1),
  reference: z.string().min(1),
});

export const WithdrawalResponseSchema = z.object({
  /** "rejected", "requiresMfa"; anything else was accepted. Asked for later, it may be "cancelled" as well. */
  status: z.string(),
  // Only the status decides what became of the money.
  mfaId: z.string().nullish().catch(null),
});

export const BankCredentialsSchema = z.object({ token: z.string().min(1) });

export const BankLinkRequestSchema = z.object({
  accountConnectionRequest: z.object({}),
  redirectUrls: RedirectUrlsSchema.nullish(),
});

export const BankLinkResponseSchema = z.object({
  createdAccount: z.object({ token: z.string().min(1) }).nullish(),
  redirectUrl: z.string().nullish(),
  error: z.unknown().optional(),
});

/** The accounts that a code or the provider's widget has linked. */
export const LinkedAccountsSchema = z.object({ accounts: listOf(PaymentOptionSchema) });

export const PaymentsPreferencesSchema = z.object({
  lockCancelWithdrawals: z.boolean(),
  lockCancelWithdrawalsSetAt: TimeSchema,
});

export const LockCancelWithdrawalsSchema = z.object({ value: z.boolean(), setAt: z.string() });

/** How the service says no. Without this body only the status tells. */
export const PaymentRefusalSchema = z.object({
  code: z.union([z.string(), z.number()]),
  message: z.string(),
  title: z.string().nullish(),
});

export type MethodQuota = z.infer<typeof MethodQuotaSchema>;
export type PaymentMethod = z.infer<typeof PaymentMethodSchema>;
export type PaymentDetails = z.infer<typeof PaymentDetailsSchema>;
export type PaymentOption = z.infer<typeof PaymentOptionSchema>;
export type Ach = z.infer<typeof AchSchema>;
export type CheckoutSession = z.infer<typeof CheckoutSessionSchema>;
export type FirstDepositMethods = z.infer<typeof FirstDepositMethodsSchema>;
export type DepositMethods = z.infer<typeof DepositMethodsSchema>;
export type PendingWithdrawal = z.infer<typeof PendingWithdrawalSchema>;
export type WithdrawalMethods = z.infer<typeof WithdrawalMethodsSchema>;
export type Permissions = z.infer<typeof PermissionsSchema>;
export type RefundableDeposit = z.infer<typeof RefundableDepositSchema>;
export type RefundRequestPayload = z.infer<typeof RefundRequestSchema>;
export type RefundResponsePayload = z.infer<typeof RefundResponseSchema>;
export type WalletBalance = z.infer<typeof WalletBalanceSchema>;
export type RedirectUrls = z.infer<typeof RedirectUrlsSchema>;
export type DepositInstrument = z.infer<typeof DepositInstrumentSchema>;
export type DepositRequest = z.infer<typeof DepositRequestSchema>;
export type DepositResponse = z.infer<typeof DepositResponseSchema>;
export type DepositRecord = z.infer<typeof DepositRecordSchema>;
export type WithdrawalRequestPayload = z.infer<typeof WithdrawalRequestSchema>;
export type WithdrawalResponsePayload = z.infer<typeof WithdrawalResponseSchema>;
export type BankCredentials = z.infer<typeof BankCredentialsSchema>;
export type BankLinkRequest = z.infer<typeof BankLinkRequestSchema>;
export type BankLinkResponse = z.infer<typeof BankLinkResponseSchema>;
export type LinkedAccounts = z.infer<typeof LinkedAccountsSchema>;
export type PaymentsPreferences = z.infer<typeof PaymentsPreferencesSchema>;
