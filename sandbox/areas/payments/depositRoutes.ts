/*
 * Offers deposit methods, takes deposits and reports what became of them. Listing the methods also
 * opens an order, whose age later decides whether a deposit with that reference still counts. A
 * deposit passes its checks in a fixed order before payments.deposit runs, and most refusals are
 * stored under its reference, so that a repeat gets the same answer and the status route can find
 * it. Money and saved methods live in payments and ledger; the functions here choose the wording
 * and shape the replies.
 */
import type * as Wire from '@varantis/cashier/api';
import type { Context, Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import { isoTime } from '../../world/clock';
import { mayPlay, type Refusal } from '../../world/mayPlay';
import { ORDER_MS, OverLimit, ReferenceTaken, type Deposit, type PaymentRefusal } from '../../world/payments/Payments';
import type { Account } from '../../world/player';
import { achOf, depositOffers, quotaOf, toPaymentOption } from './methods';
import { ownAccount, ownSession, PAYMENTS, refusal, refuseCurrency } from './ownAccount';
import { providerPageUrl } from './providerPages';

const SUGGESTED_CENTS = [2500, 5000, 10_000, 25_000];

/** On their provider's own page the player approves these. */
const METHODS_WITH_PAGE = ['PayPal', 'Online Banking', 'PayNearMe'];

const UNKNOWN_LOCATION = 'We have to verify your location before you can make a deposit.';

/**
 * Partial, because a reason without a text here falls back to UNKNOWN_LOCATION in the deposit
 * route.
 */
const REFUSALS: Partial<Record<Refusal, string>> = {
  'identity-not-verified': 'We have to confirm your identity before you can make a deposit.',
  'self-excluded': "You can't make deposits while you are self-excluded.",
  'account-closed': 'Your account is closed.',
  'cooling-off': "You can't make deposits while you take a break.",
  'time-limit-reached': 'You have reached your time limit for today.',
};

/**
 * The amount is in whole cents, so the least deposit is 500, or 5.00. The instrument is a loose
 * object because savedFrom reads a label that isn't listed here; a strict one would refuse it and
 * a plain one would drop it.
 */
const DepositSchema = z.object({
  amount: z.object({ value: z.int().min(500), currency: z.string() }),
  reference: z.string().min(1),
  instrument: z.looseObject({
    method: z.string(),
    id: z.string().optional(),
    save: z.boolean().optional(),
    ccTempToken: z.string().optional(),
    billingZip: z.string().optional(),
  }),
  redirectUrls: z.object({ success: z.string(), failure: z.string(), pending: z.string() }).nullish(),
});

type Instrument = z.output<typeof DepositSchema>['instrument'];

/**
 * An empty string counts as missing, so it gets the fallback too.
 */
const text = (value: unknown, otherwise: string) => (typeof value === 'string' && value ? value : otherwise);

/** The test card that the bank always declines. */
const isDeclinedCard = ({ ccTempToken }: Instrument) => ccTempToken?.endsWith('-0002') ?? false;

/** What a new method is saved as. The card provider's token says which card it stands for: "tmp-visa-4242". */
function savedFrom(instrument: Instrument, account: Account) {
  const { method, ccTempToken, billingZip } = instrument;
  if (method !== 'Cards') return { method, label: text(instrument.label, account.player.profile.email) };
  // Splitting "tmp-visa-4242" skips the first part and gives "visa" and "4242", which end as "Visa
  // ending in 4242". Without a token the defaults visa and 1111 apply.
  const [, brand = 'visa', lastFour = '1111'] = text(ccTempToken, '').split('-');
  const card = {
    brand: brand.charAt(0).toUpperCase() + brand.slice(1),
    lastFour,
    kind: 'DEBIT' as const,
    isPrepaid: false,
    isGiftCard: false,
  };
  return { method, label: `${card.brand} ending in ${lastFour}`, zip: billingZip, card };
}

export function depositRoutes(app: Hono, operator: Operator): void {
  const { world } = operator;
  const { payments, ledger } = world;

  // Shared by both listing routes. It isn't a pure read: each call goes to openOrder, and the id
  // it returns is sent as deviceTransactionId and, for the checkout provider, inside the three
  // checkout values.
  function offers(account: Account, c: Context) {
    const { options, cardProvider } = payments.of(account);
    const orderId = payments.openOrder(account, 'deposit');
    const quota = (method: string) => {
      // Counts the saved options of this one method, so deleting an option changes the quota in
      // the next listing.
      const used = options.filter((option) => option.method === method).length;
      return quotaOf(account.universe, method, used, world.clock.now());
    };
    return {
      paymentMethods: depositOffers(account.universe, siteUrl(c.req.url, 'help')).map((offer) => ({
        ...offer,
        ...(offer.method === 'Cards' && { provider: cardProvider }),
        methodQuota: quota(offer.method),
      })),
      suggestedAmounts: SUGGESTED_CENTS,
      openedOrder: { expiresAt: isoTime(world.clock.now() + ORDER_MS) },
      checkout:
        cardProvider === 'checkout' ? { id: `ps-${orderId}`, secret: `pss-${orderId}`, token: `pst-${orderId}` } : null,
      deviceTransactionId: orderId,
      fee: null,
      nbQuickMethods: 3,
      ach: achOf(payments.of(account)),
      message: null,
    } satisfies Wire.FirstDepositMethods;
  }

  app.get(`${PAYMENTS}/permissions`, (c) => {
    const { canDeposit, canWithdraw } = payments.of(ownAccount(world, c));
    return c.json({ canDeposit, canWithdraw } satisfies Wire.Permissions);
  });

  app.get(`${PAYMENTS}/deposit-methods`, (c) => {
    const account = ownAccount(world, c);
    return c.json({
      ...offers(account, c),
      paymentOptions: payments.of(account).options.map((option) => toPaymentOption(option)),
      cvvRequired: true,
      deposits: null,
    } satisfies Wire.DepositMethods);
  });

  app.get(`${PAYMENTS}/first-deposit-methods`, (c) => c.json(offers(ownAccount(world, c), c)));

  app.delete(`${PAYMENTS}/payment-options/:id`, (c) => {
    const wallet = payments.of(ownAccount(world, c));
    const left = wallet.options.filter(({ id }) => id !== c.req.param('id'));
    // An unchanged length means no option had this id, so deleting the same one twice gives 404
    // the second time.
    if (left.length === wallet.options.length) return refusal(404, 'unknown-option', 'This method is not saved.');
    wallet.options = left;
    return c.body(null, 204);
  });

  // Shared by the deposit and status routes. The balance is read when the answer is built, so a
  // later status request shows the cash balance of that moment.
  const outcomeOf = (account: Account, { status, reference }: Deposit) =>
    ({
      status,
      transactionId: reference,
      newBalance: ledger.balanceCents(account).cash,
      code: status === 'declined' ? 'declined' : null,
      message: status === 'declined' ? 'Your bank declined this payment.' : null,
    }) satisfies Wire.DepositResponse;

  app.post(`${PAYMENTS}/deposits`, async (c) => {
    const session = ownSession(world, c);
    const { account } = session;
    const { amount, reference, instrument, redirectUrls } = await checkedBody(c, DepositSchema);
    // This refusal is returned without being stored, so the same reference can be sent again with
    // the right currency.
    const wrongCurrency = refuseCurrency(account, amount);
    if (wrongCurrency) return wrongCurrency;
    const { canDeposit, options, deposits, refusals, orders } = payments.of(account);
    /** Sent again, it gets the first answer, whatever has changed since. */
    const refuse = (status: number, code: string, message: string, title?: string) => {
      // The first refusal stored for a reference wins over whatever the later call passes in.
      const first: PaymentRefusal = refusals.get(reference) ?? { status, code, message, title };
      refusals.set(reference, first);
      return refusal(first.status, first.code, first.message, first.title);
    };
    // The empty texts never reach the player, because a stored refusal exists and takes their
    // place.
    if (refusals.has(reference)) return refuse(403, '', '');
    const isNew = !deposits.some((each) => each.reference === reference);
    // Only a new deposit can be too old; a repeat of one already made skips this. A reference with
    // no known order gives minus infinity, which is never above ORDER_MS, so it isn't treated as
    // lapsed.
    if (isNew && world.clock.now() - (orders.get(reference) ?? Infinity) > ORDER_MS) {
      return refuse(409, 'session-lapsed', 'This payment took too long. Please begin again.');
    }
    if (!canDeposit) return refuse(403, 'deposits-disabled', 'Deposits are disabled for your account.');
    const verdict = mayPlay(world, session);
    if (!verdict.isAllowed) return refuse(403, verdict.reason, REFUSALS[verdict.reason] ?? UNKNOWN_LOCATION);
    // A saved method is matched by its identifier here, while the delete route goes by id.
    const saved =
      instrument.method === 'stored' ? options.find((each) => each.identifier === instrument.id) : undefined;
    if (instrument.method === 'stored' && !saved) {
      return refuse(404, 'unknown-option', 'This payment method is not saved any more.');
    }
    // From here on the real method counts, not "stored", so a saved PayPal option still gets its
    // provider page.
    const method = saved?.method ?? instrument.method;
    try {
      // A method is saved only if it is new and the player asked for it; paying with a stored one
      // doesn't save it again.
      const deposit = payments.deposit(account, {
        reference,
        cents: amount.value,
        method,
        description: saved?.label ?? method,
        isDeclined: isDeclinedCard(instrument),
        hasPage: METHODS_WITH_PAGE.includes(method),
        save: !saved && instrument.save ? savedFrom(instrument, account) : undefined,
      });
      // The player is sent to the provider only when the deposit waits for it and the app gave
      // addresses to return to. Otherwise redirectUrl is null.
      return c.json({
        ...outcomeOf(account, deposit),
        redirectUrl:
          deposit.isAwaitingProvider && redirectUrls
            ? providerPageUrl(c.req.url, account, deposit, redirectUrls.success)
            : null,
      } satisfies Wire.DepositResponse);
    } catch (error) {
      if (error instanceof OverLimit) return refuse(403, 'deposit-limit', error.message, 'Your deposit limit');
      // A taken reference is answered without storing a refusal. The status route looks at
      // refusals first, so a stored one would hide the deposit that already has this reference.
      if (!(error instanceof ReferenceTaken)) throw error;
      return refusal(409, 'reference-taken', 'This payment was made already.');
    }
  });

  /** What became of a deposit. */
  app.get(`${PAYMENTS}/deposits/:reference`, (c) => {
    const account = ownAccount(world, c);
    const reference = c.req.param('reference') ?? '';
    const { deposits, refusals } = payments.of(account);
    const refused = refusals.get(reference);
    // A refused request is reported as a declined deposit with the code and message it was first
    // given, so the app can learn the outcome even if that answer got lost.
    if (refused) {
      const { code, message } = refused;
      return c.json({
        status: 'declined',
        code,
        message,
        isAwaitingPlayer: false,
        isRefunded: false,
      } satisfies Wire.DepositRecord);
    }
    const deposit = deposits.find((each) => each.reference === reference);
    if (!deposit) return refusal(404, 'unknown-deposit', 'There is no such deposit.');
    return c.json({
      ...outcomeOf(account, deposit),
      isAwaitingPlayer: deposit.isAwaitingProvider,
      isRefunded: deposit.isRefunded,
      declinedRefund: deposit.declinedRefund,
    } satisfies Wire.DepositRecord);
  });

  app.delete(`${PAYMENTS}/deposits/:reference`, (c) => {
    const isCancelled = payments.cancelDeposit(ownAccount(world, c), c.req.param('reference') ?? '');
    if (isCancelled) return c.body(null, 204);
    return refusal(409, 'too-late', 'This deposit can no longer be cancelled.');
  });
}
