/*
 * Serves the player's side of withdrawals and refunds, along with the lock on cancelling. Each
 * route first resolves the account through ownAccount, which throws a 401 unless the session
 * matches the player and universe in the path. The money itself moves in world.payments, and these
 * handlers translate its results into the cashier's wire shapes. A withdrawal that needs a code is
 * parked by reference in heldFor, and the client sends it again once the code has been entered.
 */
import type * as Wire from '@varantis/cashier/api';
import type { Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { isoTime } from '../../world/clock';
import type { Withdrawal } from '../../world/payments/Payments';
import { deskOf } from '../identity/IdentityDesk';
import { achOf, toPaymentOption, withdrawalOffers } from './methods';
import { isVerified, ownAccount, PAYMENTS, refusal, refuseCurrency } from './ownAccount';

/**
 * In cents and whole: 100, or $1.00, is the least that passes, and a fraction such as 100.5 fails.
 */
const WithdrawalSchema = z.object({
  amount: z.object({ value: z.int().min(100), currency: z.string() }),
  paymentInstrumentId: z.string().min(1),
  reference: z.string().min(1),
});

const RefundSchema = z.object({ payment: z.object({ reference: z.string() }) });

const toPending = ({ reference, option, cents, at, stage, canCancel }: Withdrawal, isLocked: boolean) => {
  // A withdrawal without a saved option falls back to these defaults, so the list can still show
  // it.
  const { paymentMethod = 'Online Banking', pmDetails = null, upoName = null } = option ? toPaymentOption(option) : {};
  return {
    paymentReference: reference,
    paymentMethod,
    pmDetails,
    upoName,
    amount: cents,
    creationDate: isoTime(at),
    stage,
    canCancel: canCancel && !isLocked,
  } satisfies Wire.PendingWithdrawal;
};

export function withdrawalRoutes(app: Hono, operator: Operator): void {
  const { world } = operator;
  const { payments, ledger } = world;
  const desk = deskOf(world);

  // Shared by the two routes that list pending withdrawals, so both apply the lock in the same
  // way: while it is on, no entry shows canCancel.
  const pending = (account: Parameters<typeof payments.of>[0]) => {
    const { withdrawals, lock } = payments.of(account);
    return withdrawals.map((each) => toPending(each, lock.isOn));
  };

  app.get(`${PAYMENTS}/withdrawal-methods`, (c) => {
    const account = ownAccount(world, c);
    const { options, lock } = payments.of(account);
    // The withdrawable balance is the cash part of the ledger's balance alone. The
    // deviceTransactionId comes from opening an order of the withdrawal kind on every call.
    return c.json({
      paymentMethods: withdrawalOffers(payments.of(account)),
      paymentOptions: options.map((option) => toPaymentOption(option)),
      pendingWithdrawals: pending(account),
      withdrawableBalance: ledger.balanceCents(account).cash,
      cancelWithdrawalsLocked: lock.isOn,
      ach: achOf(payments.of(account)),
      deviceTransactionId: payments.openOrder(account, 'withdrawal'),
    } satisfies Wire.WithdrawalMethods);
  });

  app.post(`${PAYMENTS}/withdrawals`, async (c) => {
    const account = ownAccount(world, c);
    const { amount, paymentInstrumentId, reference } = await checkedBody(c, WithdrawalSchema);
    // Checked before the switch below, so a wrong currency does not ask for a code or leave a hold
    // behind.
    const wrongCurrency = refuseCurrency(account, amount);
    if (wrongCurrency) return wrongCurrency;
    const { next, heldFor } = payments.of(account);
    // The switch stays on until a request brings the id of a passed challenge in its mfa-id
    // header. Until then each attempt asks the desk for a challenge and moves no money.
    if (next.withdrawal === 'requiresMfa') {
      if (!isVerified(world, account, c.req.header('mfa-id'))) {
        // The desk may give no challenge. The request then ends with 429 and records no new hold.
        const mfaId = desk.challenge(account.player.username)?.id;
        if (!mfaId) return refusal(429, 'too-many-codes', 'You asked for too many codes. Please try again later.');
        // Remembered by reference so that the status route can answer requiresMfa with this id,
        // although no withdrawal exists yet.
        heldFor.set(reference, mfaId);
        return c.json({ status: 'requiresMfa', mfaId } satisfies Wire.WithdrawalResponsePayload);
      }
      // Removed once the code has passed, so later withdrawals go through without one.
      delete next.withdrawal;
    }
    // Cleared before paying, or the status route would go on returning the mfaId of a finished
    // check.
    heldFor.delete(reference);
    const withdrawal = payments.withdraw(account, reference, amount.value, paymentInstrumentId);
    // Whatever is not a rejection is reported as accepted, including a repeat of a cancelled
    // withdrawal. What became of it is for the status route to tell.
    const status = withdrawal === 'rejected' ? 'rejected' : 'accepted';
    return c.json({ status } satisfies Wire.WithdrawalResponsePayload);
  });

  /** What became of a withdrawal. */
  app.get(`${PAYMENTS}/withdrawals/:reference`, (c) => {
    const { withdrawals, endedWithdrawals, heldFor } = payments.of(ownAccount(world, c));
    const reference = c.req.param('reference') ?? '';
    const isThis = (each: Withdrawal) => each.reference === reference;
    const mfaId = heldFor.get(reference);
    // Current withdrawals are searched first, then the ended ones, whose end is the status. A hold
    // counts only when neither list has the reference, and without a hold as well the answer is
    // 404.
    const status = withdrawals.some(isThis) ? 'accepted' : endedWithdrawals.find(isThis)?.end;
    if (!status && !mfaId) return refusal(404, 'unknown-withdrawal', 'There is no such withdrawal.');
    return c.json({ status: status ?? 'requiresMfa', mfaId } satisfies Wire.WithdrawalResponsePayload);
  });

  app.get(`${PAYMENTS}/pending-withdrawals`, (c) => c.json(pending(ownAccount(world, c))));

  // Success has no body. A reference that cannot be cancelled gets 409, as does one that was
  // cancelled before.
  app.delete(`${PAYMENTS}/pending-withdrawals/:reference`, (c) => {
    const isCancelled = payments.cancelWithdrawal(ownAccount(world, c), c.req.param('reference') ?? '');
    if (isCancelled) return c.body(null, 204);
    return refusal(409, 'too-late', 'This withdrawal can no longer be cancelled.');
  });

  // The refundable amount is the whole deposit in cents, and the currency comes from the player's
  // profile.
  app.get(`${PAYMENTS}/refundable-deposits`, (c) => {
    const account = ownAccount(world, c);
    return c.json(
      payments.refundable(account).map(
        ({ reference, method, at, cents, description }) =>
          ({
            paymentReference: reference,
            paymentMethod: method,
            paymentDate: isoTime(at),
            refundableAmount: cents,
            currency: account.player.profile.currency,
            universe: account.universe,
            description,
          }) satisfies Wire.RefundableDeposit,
      ),
    );
  });

  app.post(`${PAYMENTS}/refunds`, async (c) => {
    const account = ownAccount(world, c);
    const { reference } = (await checkedBody(c, RefundSchema)).payment;
    // The key goes to payments.refund with the reference and may be absent. No result means 404,
    // while a declined refund is a normal answer with a null refundId.
    const refund = payments.refund(account, reference, c.req.header('Idempotency-Key'));
    if (!refund) return refusal(404, 'unknown-deposit', 'This deposit can no longer be refunded.');
    return c.json({
      method: refund.deposit.method,
      description: refund.deposit.description,
      status: refund.isApproved ? 'approved' : 'declined',
      refundId: refund.isApproved ? `refund-${reference}` : null,
    } satisfies Wire.RefundResponsePayload);
  });

  app.get(`${PAYMENTS}/preferences`, (c) => {
    const { isOn, setAt } = payments.of(ownAccount(world, c)).lock;
    // The time is null until the preference has been set once.
    return c.json({
      lockCancelWithdrawals: isOn,
      lockCancelWithdrawalsSetAt: setAt === undefined ? null : isoTime(setAt),
    } satisfies Wire.PaymentsPreferences);
  });

  app.put(`${PAYMENTS}/preferences`, async (c) => {
    const wallet = payments.of(ownAccount(world, c));
    const { lockCancelWithdrawals } = await checkedBody(c, z.object({ lockCancelWithdrawals: z.boolean() }));
    const setAt = world.clock.now();
    // The lock is replaced as a whole, so the flag and its time change together. The same setAt
    // goes into the answer, which therefore agrees with a later read.
    wallet.lock = { isOn: lockCancelWithdrawals, setAt };
    return c.json({ value: lockCancelWithdrawals, setAt: isoTime(setAt) });
  });
}
