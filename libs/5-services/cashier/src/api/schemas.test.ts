/*
 * Pins down how much of an answer each schema can do without. The two method lists come from a
 * session on the test platform, the other records are written by hand. neededFields gets an answer
 * and a check that tells whether a version of it still parses, and the names it gives back must be
 * exactly those without which nothing can be read.
 */
import type { z } from 'zod';
import { createTestPlatform, neededFields } from '../../../../../sandbox/testPlatform';
import * as schemas from './schemas';

const platform = createTestPlatform();
const { token, account } = platform.openSession('vera@sandbox.test');
const base = `http://localhost/regions/us/locations/ms/brands/vrn/pam/payments/v2/${account.universe}/${account.playerId}`;

// toEqual compares order as well, so the names must stand in the order in which neededFields gives
// them.
it.each<[path: string, schema: z.ZodType, needed: string[]]>([
  [
    'deposit-methods',
    schemas.DepositMethodsSchema,
    ['paymentMethods', 'deviceTransactionId', 'paymentOptions', 'cvvRequired'],
  ],
  [
    'withdrawal-methods',
    schemas.WithdrawalMethodsSchema,
    ['paymentMethods', 'paymentOptions', 'pendingWithdrawals', 'withdrawableBalance', 'deviceTransactionId'],
  ],
])('the cashier opens with odd %s, but for what a payment needs', async (path, schema, needed) => {
  const response = await platform.fetch(`${base}/${path}`, { headers: { Authorization: token } });
  const answer: unknown = await response.json();
  // The untouched answer has to parse first, or the list of needed fields would mean nothing.
  // Comparing the error shows zod's issues when it fails.
  expect(schema.safeParse(answer).error).toBeUndefined();
  expect(neededFields(answer, (version) => schema.safeParse(version).success)).toEqual(needed);
});

it('a withdrawal on its way stays in its list, but for what tells which and how much it is', () => {
  const withdrawal = {
    paymentReference: 'withdrawal-1',
    paymentMethod: 'Cards',
    pmDetails: { brand: 'Visa', number: '4242' },
    upoName: 'Visa **4242',
    amount: 2500,
    creationDate: '2026-12-29T12:00:00.000Z',
    stage: 'REQUESTED',
    canCancel: true,
  };
  const isRead = (version: unknown) => schemas.PendingWithdrawalSchema.safeParse(version).success;
  // The rest has a fallback: an unreadable stage becomes '' and an unreadable canCancel becomes
  // false.
  expect(neededFields(withdrawal, isRead)).toEqual(['paymentReference', 'amount']);
});

it('a deposit is known by its status, and a withdrawal opens without a word on deposits', () => {
  const deposit = {
    status: 'declined',
    transactionId: 't1',
    newBalance: 2500,
    code: '1023',
    message: 'No',
    isAwaitingPlayer: false,
    isRefunded: false,
    declinedRefund: 'r1',
  };
  const isRead = (schema: z.ZodType) => (version: unknown) => schema.safeParse(version).success;
  // isAwaitingPlayer has no fallback, unlike isRefunded beside it, which turns into null.
  expect(neededFields(deposit, isRead(schemas.DepositRecordSchema))).toEqual(['status', 'isAwaitingPlayer']);
  const permissions = { canDeposit: true, canWithdraw: true };
  expect(neededFields(permissions, isRead(schemas.PermissionsSchema))).toEqual(['canWithdraw']);
});
