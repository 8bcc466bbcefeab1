import { getRegionPamBaseUrl } from '@varantis/core-buildtime-config';
import { createErrorContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import {
  ApiGatewayClient,
  expectOwnAnswer,
  fetchChecked,
  pathSegment,
  isNotFound,
  type Checked,
  type RequestOptions,
} from '@varantis/core-networking';
import { listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';
import type { CashierApiContext } from './context';
import {
  parseRefundResponse,
  toRefundRequestPayload,
  v1ToV2RequestPayloadNormalizer,
  v2ToV1ResponsePayloadNormalizer,
  type RefundRequest,
  type WithdrawalRequest,
} from './converters';
import * as schemas from './schemas';

/** The player sees a loader over the whole app while these are asked. */
const OPENING_TIMEOUT_MS = 10_000;

type Query = Record<string, string | number | undefined>;
type Method = 'get' | 'post' | 'put' | 'delete';

interface Call extends RequestOptions {
  query?: Query;
  body?: object;
  headers?: Record<string, string>;
}

const playerPath = ({ universe, playerId }: CashierApiContext) => `${pathSegment(universe)}/${pathSegment(playerId)}`;

/** The payments service's base for one player's account. */
const paymentsBaseUrl = (context: CashierApiContext, version: 'v1' | 'v2' = 'v2'): string =>
  `${getRegionPamBaseUrl(context.jurisdictionCode)}/payments/${version}/${playerPath(context)}`;

function urlOf(base: string, query: Query = {}): string {
  const given = Object.entries(query).flatMap(([key, value]) => (value === undefined ? [] : [[key, String(value)]]));
  return given.length > 0 ? `${base}?${new URLSearchParams(given)}` : base;
}

/** One bad answer to a question costs a moment, not the visit. Whoever has waited for it doesn't wait again. */
function isWorthAnotherTry(answer: Checked<unknown>): boolean {
  if (answer.kind === 'noAnswer') {
    const { delivery, cause } = answer.error;
    return delivery === 'unknown' && (cause as Error | undefined)?.name !== 'TimeoutError';
  }
  return answer.kind !== 'ok' && (answer.kind !== 'status' || answer.status >= 500);
}

/** Gives the checked answer, or throws what `toApiError` can tell the player. */
async function send<T>(method: Method, url: string, schema: z.ZodType<T>, call: Call = {}): Promise<T> {
  const { query, body, headers, ...options } = call;
  const address = urlOf(url, query);
  const ask = () =>
    fetchChecked(() => {
      if (method === 'get') return ApiGatewayClient.get(address, headers, options);
      return ApiGatewayClient[method](address, body && JSON.stringify(body), headers, options);
    }, schema);
  const first = await ask();
  const answer = method === 'get' && isWorthAnotherTry(first) ? await ask() : first;
  if (answer.kind === 'ok') return answer.data;
  if (answer.kind === 'status' || answer.kind === 'noAnswer') throw answer.error;
  monitoring.captureError(answer.error, {
    domain: DOMAIN.DEPOSIT,
    metric: 'cashier.unreadable_answer',
    context: createErrorContext(answer.error),
  });
  throw new Error('An unexpected error occurred', { cause: answer.error });
}

/** One record, or undefined when there is none of that name. */
async function find<T>(url: string, schema: z.ZodType<T>): Promise<T | undefined> {
  try {
    return await send('get', url, schema, { timeoutMs: OPENING_TIMEOUT_MS });
  } catch (thrown) {
    if (isNotFound(thrown)) return undefined;
    throw thrown;
  }
}

/** For calls whose answer says nothing more than its status. */
async function sendOnly(method: Method, url: string): Promise<void> {
  await expectOwnAnswer(await ApiGatewayClient[method](url));
}

/** Every call names the account it is about. Each fails by throwing; `toApiError` sorts what was thrown. */
export const cashierApi = {
  getDepositMethods: (context: CashierApiContext, brand: string, minAmount?: number) =>
    send('get', `${paymentsBaseUrl(context)}/deposit-methods`, schemas.DepositMethodsSchema, {
      query: { brand, minAmount },
      timeoutMs: OPENING_TIMEOUT_MS,
    }),

  getFirstTimeDepositMethods: (context: CashierApiContext, brand: string) =>
    send('get', `${paymentsBaseUrl(context)}/first-deposit-methods`, schemas.FirstDepositMethodsSchema, {
      query: { brand },
      timeoutMs: OPENING_TIMEOUT_MS,
    }),

  getWithdrawalMethods: (context: CashierApiContext, brand: string) =>
    send('get', `${paymentsBaseUrl(context)}/withdrawal-methods`, schemas.WithdrawalMethodsSchema, {
      query: { brand },
      timeoutMs: OPENING_TIMEOUT_MS,
    }),

  getPermissions: (context: CashierApiContext) =>
    send('get', `${paymentsBaseUrl(context)}/permissions`, schemas.PermissionsSchema, {
      timeoutMs: OPENING_TIMEOUT_MS,
    }),

  deletePaymentMethod: (context: CashierApiContext, { upoId }: { upoId: string }) =>
    sendOnly('delete', `${paymentsBaseUrl(context)}/payment-options/${pathSegment(upoId)}`),

  /** The same `reference` on every try: the service takes it as the same deposit. */
  submitDeposit: (context: CashierApiContext, request: schemas.DepositRequest) =>
    send('post', `${paymentsBaseUrl(context)}/deposits`, schemas.DepositResponseSchema, { body: request }),

  /** What became of a deposit, under the reference that it was sent with. Undefined while the service knows none. */
  findDeposit: (context: CashierApiContext, reference: string) =>
    find(`${paymentsBaseUrl(context)}/deposits/${pathSegment(reference)}`, schemas.DepositRecordSchema),

  /** For a player who has left the provider's page. Refused once they have decided there. */
  cancelDeposit: (context: CashierApiContext, reference: string) =>
    sendOnly('delete', `${paymentsBaseUrl(context)}/deposits/${pathSegment(reference)}`),

  /** A verified code's id completes the withdrawal that waits for it; the reference stays the same. */
  submitWithdrawal: async (context: CashierApiContext, request: WithdrawalRequest, mfaId?: string) =>
    v2ToV1ResponsePayloadNormalizer(
      await send('post', `${paymentsBaseUrl(context)}/withdrawals`, schemas.WithdrawalResponseSchema, {
        body: v1ToV2RequestPayloadNormalizer(request),
        ...(mfaId && { headers: { 'mfa-id': mfaId } }),
      }),
    ),

  findWithdrawal: (context: CashierApiContext, reference: string) =>
    find(`${paymentsBaseUrl(context)}/withdrawals/${pathSegment(reference)}`, schemas.WithdrawalResponseSchema),

  getPendingWithdrawals: (context: CashierApiContext) =>
    send('get', `${paymentsBaseUrl(context)}/pending-withdrawals`, listOf(schemas.PendingWithdrawalSchema), {
      timeoutMs: OPENING_TIMEOUT_MS,
    }),

  cancelWithdrawal: (context: CashierApiContext, paymentReference: string) =>
    sendOnly('delete', `${paymentsBaseUrl(context)}/pending-withdrawals/${pathSegment(paymentReference)}`),

  getRefundableDeposits: (context: CashierApiContext) =>
    send('get', `${paymentsBaseUrl(context)}/refundable-deposits`, listOf(schemas.RefundableDepositSchema)),

  /** The deposit's record names the `key` of a refund that was declined: it may be asked for again, under another. */
  submitRefund: async (context: CashierApiContext, request: RefundRequest, key: string) =>
    parseRefundResponse(
      await send('post', `${paymentsBaseUrl(context)}/refunds`, schemas.RefundResponseSchema, {
        body: toRefundRequestPayload(request),
        headers: { 'Idempotency-Key': key },
      }),
      request.amountToRefund,
    ),

  getWalletBalance: (context: CashierApiContext) =>
    send(
      'get',
      `${getRegionPamBaseUrl(context.jurisdictionCode)}/wallets/v2/${playerPath(context)}/balance`,
      schemas.WalletBalanceSchema,
      { timeoutMs: OPENING_TIMEOUT_MS },
    ),

  getAeropayCredentials: (context: CashierApiContext) =>
    send('get', `${paymentsBaseUrl(context)}/bank-link/credentials`, schemas.BankCredentialsSchema),

  connectPaymentMethod: (context: CashierApiContext, request: schemas.BankLinkRequest) =>
    send('post', `${paymentsBaseUrl(context)}/bank-link`, schemas.BankLinkResponseSchema, { body: request }),

  /** The code that the provider sent to the player; gives the accounts that they have linked there. */
  confirmBankCode: (context: CashierApiContext, code: string) =>
    send('post', `${paymentsBaseUrl(context)}/bank-link/code`, schemas.LinkedAccountsSchema, { body: { code } }),

  saveLinkedAccounts: (context: CashierApiContext, payload: unknown) =>
    send('post', `${paymentsBaseUrl(context)}/bank-link/accounts`, schemas.LinkedAccountsSchema, { body: { payload } }),

  getPaymentsPreferences: (context: CashierApiContext) =>
    send('get', `${paymentsBaseUrl(context)}/preferences`, schemas.PaymentsPreferencesSchema),

  lockCancelWithdrawals: (context: CashierApiContext, value: boolean) =>
    send('put', `${paymentsBaseUrl(context)}/preferences`, schemas.LockCancelWithdrawalsSchema, {
      body: { lockCancelWithdrawals: value },
    }),
};
