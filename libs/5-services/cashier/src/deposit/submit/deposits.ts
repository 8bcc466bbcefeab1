import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { createOutcomes, RequestFailedError, type Outcome } from '@varantis/core-networking';
import { isRunningInTab, platformNow, runInTab } from '@varantis/platform';
import { when } from '@varantis/state';
import { Platform } from 'react-native';
import { z } from 'zod';
import { cashierApi } from '../../api/cashierApi';
import { getApiContextOrThrow, type CashierApiContext } from '../../api/context';
import { CashierError } from '../../api/errors';
import type { DepositRecord, DepositRequest, DepositResponse } from '../../api/schemas';
import { tellLateFailure, tellLateSuccess } from '../../outcomes/tellLate';
import { ONE, PAYMENT_RULES } from '../../outcomes/paymentRules';
import { getState, markPlayer, markVisit, noteCompletedDeposit, whenState } from '../../store/cashierState';
import { closeModal, openModal } from '../../store/navigation';
import { isCashierWanted$ } from '../../store/openingState';
import { visitProviderPage } from '../../store/providerPage';
import type { CashierModal } from '../../store/types';

const SentDepositSchema = z.object({
  reference: z.string().min(1),
  cents: z.int(),
  method: z.string(),
  /** The provider's page was opened, or the player had closed the cashier before it came. */
  hadPage: z.boolean().optional(),
  /** When that page led back as one does whose payment was approved. It proves no money, but is a reason to wait. */
  returnedAt: z.number().optional(),
});

type SentDeposit = z.infer<typeof SentDepositSchema>;
type DepositOutcome = Outcome<SentDeposit, DepositRecord>;

/** Why nothing was paid although nobody refused it. */
export const PAGE_CLOSED = 'PAGE_CLOSED';
export const PAGE_CANCELLED = 'PAGE_CANCELLED';
export const PAGE_BLOCKED = 'PAGE_BLOCKED';
/** Its address was lost with the answer. */
const NO_PAGE = 'NO_PAGE';
const NOT_CONFIRMED = 'NOT_CONFIRMED';

/** A provider needs a moment to pass on what the player has just decided on its page. */
const DECISION_TAKES_MS = 4500;
const LOOK_EVERY_MS = 1500;
const LOOK_RARELY_MS = 15_000;

const refusalOf = ({ code, message }: Pick<DepositResponse, 'code' | 'message'>) =>
  new CashierError(code ?? 'declined', message ?? '');

const foundIn = (record: DepositRecord) =>
  record.status === 'declined' ? { refused: refusalOf(record) } : { done: record };

/** The code of a shop's register is paid long after its page was closed. */
const isDecided = (record: DepositRecord, { method, hadPage }: SentDeposit) =>
  !record.isAwaitingPlayer || (method === 'PayNearMe' && Boolean(hadPage));

/** Held by the tab that sent it, until its outcome. */
const lockOf = ({ reference }: SentDeposit) => `deposit ${reference}`;
const sentHere = new WeakSet<SentDeposit>();

/** The provider may still be passing on what was approved. */
const isExpected = ({ returnedAt }: SentDeposit) =>
  returnedAt !== undefined && platformNow() < returnedAt + PAYMENT_RULES.mayTakeMs;

const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

function endOfCancelled({ hadPage, returnedAt }: SentDeposit): CashierError {
  if (!hadPage) {
    return new CashierError(NO_PAGE, "The payment's page didn't open, and nothing was charged. Please try again.");
  }
  return returnedAt === undefined
    ? new CashierError(PAGE_CLOSED, 'You did not approve this payment, and nothing was charged.')
    : new CashierError(NOT_CONFIRMED, "Your payment wasn't confirmed, and nothing was charged. Please try again.");
}

/** Only the record proves it: a success holds nothing, so anything on the way may have given it. */
async function cancelProvably(context: CashierApiContext, sent: SentDeposit) {
  await cashierApi.cancelDeposit(context, sent.reference);
  const record = await cashierApi.findDeposit(context, sent.reference);
  if (!record || record.isAwaitingPlayer) throw new RequestFailedError();
  return record.status === 'declined' ? { refused: endOfCancelled(sent) } : { done: record };
}

/**
 * The player has left the provider's page, and the provider says that they decided nothing. Once the payment is
 * cancelled nothing can come of it any more, so the next one may begin.
 */
async function cancelUndecided(context: CashierApiContext, sent: SentDeposit) {
  const isSamePlayer = markPlayer();
  // After a restart they may still be on that page, in another window. Whoever opens the cashier here has left it,
  // unless another tab waits for its end.
  await Promise.race([when(isCashierWanted$), sleep(LOOK_RARELY_MS)]);
  const isOtherTabs = !sentHere.has(sent) && (await isRunningInTab(lockOf(sent)));
  // Only that tab knows whether its page has led back since. If it is closed, the payment may have been approved.
  if (isOtherTabs) sent.returnedAt = platformNow();
  if (!isCashierWanted$.peek() || isOtherTabs) throw new CashierError('UNDECIDED', '');
  for (let waited = 0; waited < DECISION_TAKES_MS; waited += LOOK_EVERY_MS) {
    await sleep(LOOK_EVERY_MS);
    if (!isSamePlayer()) throw new CashierError('LEFT', '');
    const record = await cashierApi.findDeposit(context, sent.reference);
    if (record && isDecided(record, sent)) return foundIn(record);
  }
  return cancelProvably(context, sent);
}

/**
 * On a phone the system closes a provider's page when its player fetches a code from another app and comes back by the
 * app's icon. So whoever has decided nothing is asked first, until the record has the decision or the cashier closes.
 */
async function askToFinish(
  context: CashierApiContext,
  sent: SentDeposit,
  isSameVisit: () => boolean,
): Promise<'continue' | 'cancel' | undefined> {
  const read = async () =>
    isSameVisit() ? cashierApi.findDeposit(context, sent.reference).catch(() => undefined) : undefined;
  for (let waited = 0; waited <= DECISION_TAKES_MS; waited += LOOK_EVERY_MS) {
    if (waited > 0) await sleep(LOOK_EVERY_MS);
    const record = await read();
    // Back from another app they may have no network yet. Then the question comes all the same, and closes by itself.
    if (!isSameVisit() || (record && isDecided(record, sent))) return undefined;
  }

  let answer: 'continue' | 'cancel' | undefined = 'cancel';
  const retry = () => void (answer = 'continue');
  const question: CashierModal = { type: 'CASHIER_ERROR', data: { origin: 'payment_unfinished', retry } };
  openModal(question);
  const isOpen = () => getState().ui.modal === question;
  const closeOnceDecided = async () => {
    for (await sleep(LOOK_EVERY_MS); isOpen(); await sleep(LOOK_EVERY_MS)) {
      const record = await read();
      if (!record || !isDecided(record, sent) || !isOpen()) continue;
      answer = undefined;
      closeModal();
    }
  };
  void closeOnceDecided();
  await whenState(() => !isOpen());
  return isSameVisit() ? answer : undefined;
}

async function readRecord(sent: SentDeposit) {
  const context = getApiContextOrThrow();
  const record = await cashierApi.findDeposit(context, sent.reference);
  if (!record) return undefined;
  if (isDecided(record, sent)) return foundIn(record);
  if (isExpected(sent)) throw new CashierError('UNDECIDED', '');
  return cancelUndecided(context, sent);
}

/** For a player who has closed the cashier since. Whoever left a payment's page undecided knows that they did. */
export function tellLateDeposit(outcome: DepositOutcome): void {
  const amount = formatDollarDisplay(outcome.request.cents);
  if (outcome.state === 'done') {
    if (outcome.result.isAwaitingPlayer) return;
    const isPending = outcome.result.status === 'pending';
    if (!isPending) noteCompletedDeposit();
    tellLateSuccess(isPending ? `Your deposit of ${amount} is on its way` : `${amount} is in your account`);
  } else if (outcome.state === 'failed' && !isAbandoned(outcome.error)) {
    tellLateFailure(`Your deposit of ${amount} didn't go through`, 'Nothing was charged.');
  }
}

const isAbandoned = (error: unknown) =>
  error instanceof CashierError && [PAGE_CLOSED, PAGE_CANCELLED].includes(error.code);

export const deposits = createOutcomes<SentDeposit, DepositRecord>({
  ...PAYMENT_RULES,
  name: 'deposit',
  request: SentDepositSchema,
  readRecord,
  onLateOutcome: tellLateDeposit,
});

/** Pays, on the provider's page too where it has one, and tells what became of it. */
export function sendDeposit(context: CashierApiContext, request: DepositRequest, method: string) {
  const isSameVisit = markVisit();
  const sent: SentDeposit = { reference: request.reference, cents: request.amount.value, method };
  sentHere.add(sent);
  const pay = async (beginAnew: () => Promise<unknown>): Promise<DepositRecord> => {
    const { redirectUrl, ...answer } = await cashierApi.submitDeposit(context, request);
    if (answer.status === 'declined') throw refusalOf(answer);
    if (!redirectUrl || !request.redirectUrls) return { ...answer, isAwaitingPlayer: false, isRefunded: false };
    // Kept before the page opens: an app that is closed meanwhile must not take the code of a shop's register back.
    sent.hadPage = true;
    await beginAnew();
    let isBlocked = false;
    let choice: Awaited<ReturnType<typeof askToFinish>>;
    do {
      // For a player who has closed the cashier meanwhile, no page opens by itself.
      const end = isSameVisit() ? await visitProviderPage(redirectUrl, request.redirectUrls) : undefined;
      isBlocked = end === 'blocked';
      sent.hadPage = !isBlocked;
      sent.returnedAt = end === 'returned' ? platformNow() : undefined;
      await beginAnew();
      const mayBeUnfinished = Platform.OS !== 'web' && method !== 'PayNearMe' && end !== 'returned' && isSameVisit();
      choice = mayBeUnfinished ? await askToFinish(context, sent, isSameVisit) : undefined;
    } while (choice === 'continue');
    if (isBlocked || choice === 'cancel') {
      const end = await cancelProvably(context, sent).catch(() => undefined);
      if (end && 'refused' in end) {
        if (isBlocked) throw new CashierError(PAGE_BLOCKED, '');
        throw new CashierError(PAGE_CANCELLED, 'Your payment was cancelled, and nothing was charged.');
      }
    }
    // Neither the address that a page returns to nor its closing proves anything: the record decides.
    throw new RequestFailedError();
  };
  return runInTab(lockOf(sent), () => deposits.send(ONE, sent, pay));
}
