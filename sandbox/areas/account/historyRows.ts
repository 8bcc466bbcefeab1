/*
 * Builds an account's history afresh on each call, as rows with a signed cash amount, newest
 * first. historyOf joins approved deposits, ledger entries and bets, all in cents, and replaces
 * the ledger's opening entry with rows that fit the past before it. casinoHistoryOf reads only the
 * ledger's round entries and gives amounts divided by 100. The signs matter: callers add the rows
 * up to get balances and totals.
 */
import type { CasinoTransactionsSchema, TransactionListSchema } from '@varantis/my-account/history';
import type { z } from 'zod';
import type { Bet } from '../../world/betting/Bet';
import { findGame } from '../../world/casino/games';
import { isoTime } from '../../world/clock';
import type { LedgerEntry } from '../../world/ledger';
import type { Account } from '../../world/player';
import type { World } from '../../world/world';
import { titleOf } from '../betting/betCards';

interface Dated {
  /**
   * Rows are sorted and filtered by comparing this as text, so it must have one format throughout.
   */
  transactionDateTime: string;
  /** What the player's cash gained or lost. */
  amount: number;
}

/** As the service tells it. */
export type HistoryRow = z.input<typeof TransactionListSchema>[number] & Dated;
/**
 * Unlike in HistoryRow, the amount here is in hundreds of cents: 450 cents are 4.5.
 */
export type CasinoRow = NonNullable<z.input<typeof CasinoTransactionsSchema>['dataset']>[number] & Dated;

const row = (
  at: number,
  transactionId: string,
  transactionType: string,
  amount: number,
  description?: string,
): HistoryRow => ({ transactionId, transactionType, transactionDateTime: isoTime(at), amount, description });

/**
 * Turns a ledger entry into one row or none, as a list so that flatMap drops the empty ones.
 * Deposits get none here because historyOf takes them from the payment service, and a second row
 * would count them twice.
 */
function paymentRow(world: World, account: Account, { id, at, kind, reference, cents }: LedgerEntry): HistoryRow[] {
  const { cash = 0 } = cents;
  const own = (type: string, text?: string) => [row(at, `ledger-${id}`, type, cash, text)];
  // "payment:A7:cancelled" gives payment "A7" and ending "cancelled"; "payment:A7" leaves ending
  // undefined. The lazy group keeps the ending out of the payment's reference.
  const [, payment = '', ending] = /^payment:(.*?)(?::(cancelled|refunded))?$/.exec(reference) ?? [];
  const { withdrawals, endedWithdrawals, deposits } = world.payments.of(account);
  if (kind === 'withdrawal') {
    const isIt = (one: { reference: string }) => one.reference === payment;
    const pending = withdrawals.find(isIt);
    const method = (pending ?? endedWithdrawals.find(isIt))?.option?.label;
    // An ending is tested first, so a cancelling entry is never shown as pending. Without one, a
    // withdrawal still in the pending list is pending, and any other is complete.
    return own(ending ? 'WithdrawalCancelled' : pending ? 'WithdrawalPending' : 'Withdrawal', method);
  }
  if (kind === 'refund' && ending) {
    return own('Refund', deposits.find((one) => one.reference === payment)?.description);
  }
  const isOther = kind === 'adjustment' || kind === 'transfer' || kind === 'reward';
  // An entry that moved no cash, only some other balance, would add an empty line and change no
  // sum.
  if (!isOther || cash === 0) return [];
  const isGain = cash > 0;
  const type = isGain ? 'Credit' : 'Debit';
  if (reference.startsWith('casino-bonus:'))
    return own(type, isGain ? 'From a casino bonus' : 'Held with a casino bonus');
  return own(type, kind === 'transfer' ? 'Moved between states' : undefined);
}

const WITHOUT_CASH = { cash: '', freeBet: 'Bonus Bet: ', credits: 'Reward Credits: ' };

/** The line has room for "Over 9.5 · MOB at CHA". */
function titleWithMatch(bet: Bet): string {
  const event = bet.legs[0]!.event;
  // Only a straight bet names its match. The sides keep the event's own order, joined by "at" when
  // the away side comes first and by "vs" otherwise.
  if (bet.kind !== 'straight') return titleOf(bet);
  if (event.listing.title) return `${titleOf(bet)} · ${event.name}`;
  const sides = event.sides.map((side) => event[side].team?.abbreviation ?? event[side].shortName);
  return `${titleOf(bet)} · ${sides.join(event.sides[0] === 'away' ? ' at ' : ' vs ')}`;
}

/**
 * A cash bet of 1000 with 10 tax that pays 2500 gives -1000, -10 and 2500, together 1490. If it is
 * void, the stake and tax come back and its rows add up to 0.
 */
function betRows(bet: Bet): HistoryRow[] {
  // Paid at a counter, it never touched the account.
  if (bet.retailVenue) return [];
  const { id, placedAt, stakeCents, taxCents, paidBy, status, settlement } = bet;
  const title = `${WITHOUT_CASH[paidBy]}${titleWithMatch(bet)}`;
  // A stake paid with a bonus bet or credits takes no cash, so its row carries no amount and only
  // the title tells what paid.
  const cashStake = paidBy === 'cash' ? stakeCents : 0;
  const rows = [row(placedAt, `bet-${id}`, 'BetPlaced', -cashStake, title)];
  // The tax is charged in cash whatever paid the stake.
  if (taxCents > 0) rows.push(row(placedAt, `bet-${id}-tax`, 'BetTax', -taxCents, title));
  if (!settlement) return rows;
  if (status === 'void') {
    rows.push(row(settlement.at, `bet-${id}-void`, 'BetCancelled', cashStake, title));
    if (taxCents > 0) rows.push(row(settlement.at, `bet-${id}-tax-back`, 'BetTaxCancelled', taxCents, title));
    return rows;
  }
  const text = status === 'cashedOut' ? `Cashed out: ${title}` : title;
  return [...rows, row(settlement.at, `bet-${id}-settled`, 'BetSettled', settlement.payoutCents, text)];
}

/**
 * The sort is stable, so reversing first puts the later-listed of two rows with equal times on
 * top. Reversing the result therefore restores the listed order, stake before tax.
 */
const newestFirst = <Row extends Dated>(rows: Row[]): Row[] =>
  rows.toReversed().sort((a, b) => b.transactionDateTime.localeCompare(a.transactionDateTime));

/**
 * The ledger begins with one sum. What the player did before it is told from an earlier balance on, high enough
 * for every stake, and what was left over was paid out: so the rows add up to the player's cash.
 */
function openingRows({ id, at, kind, cents: { cash = 0 } }: LedgerEntry, rows: HistoryRow[]): HistoryRow[] {
  // Oldest first, and strictly before the opening entry; later rows build on its balance and need
  // no cover.
  const past = newestFirst(rows.filter(({ transactionDateTime }) => transactionDateTime < isoTime(at))).toReversed();
  let change = 0;
  let lowest = 0;
  for (const { amount } of past) {
    change += amount;
    lowest = Math.min(lowest, change);
  }
  // Say cash is 1000 and the past is -3000, then 8000: change is 5000 and lowest -3000. The
  // opening is max(3000, -4000) = 3000 and paidOut is 3000 + 5000 - 1000 = 7000. The rows 3000,
  // -3000, 8000 and -7000 add up to 1000.
  const opening = Math.max(-lowest, cash - change);
  const paidOut = opening + change - cash;
  // The opening row is dated to the earliest past row, so that the balance is there before the
  // first stake.
  const transactionDateTime = past[0]?.transactionDateTime ?? isoTime(at);
  const [type, text] = kind === 'deposit' ? ['Deposit', undefined] : ['Credit', 'Opening balance'];
  return [
    ...(opening > 0 ? [{ ...row(at, `ledger-${id}`, type, opening, text), transactionDateTime }] : []),
    ...(paidOut > 0 ? [row(at, `ledger-${id}-paid-out`, 'Withdrawal', -paidOut)] : []),
  ];
}

/** Payments and corrections from ledger and payment service, bets from the book. */
export function historyOf(world: World, account: Account): HistoryRow[] {
  // Comes before the lists are read, so that whatever it adds is in them.
  world.bets.recallPast(account);
  const { deposits } = world.payments.of(account);
  const entries = world.ledger.entries(account);
  // This entry is kept from paymentRow because openingRows tells it instead; told by both, its sum
  // could count twice.
  const opening = entries.find(({ reference }) => reference === 'opening');
  const rows = [
    ...deposits
      .filter(({ status }) => status === 'approved')
      .map(({ at, reference, cents, description }) => row(at, `payment-${reference}`, 'Deposit', cents, description)),
    ...entries.filter((entry) => entry !== opening).flatMap((entry) => paymentRow(world, account, entry)),
    ...world.bets.betsOf(account).flatMap(betRows),
  ];
  // The opening rows are listed first, so at equal times they sort as the oldest.
  return newestFirst(opening ? [...openingRows(opening, rows), ...rows] : rows);
}

/** Rounds stand in the ledger as "round:<studio>:<id>:bet" and "…:win". */
export const casinoHistoryOf = (world: World, account: Account): CasinoRow[] =>
  newestFirst(
    world.ledger.entries(account).flatMap(({ reference, at, cents }) => {
      // "round:abc:101-7:bet" gives supplier "abc", round "101-7" and part "bet", hence game 101,
      // number 7 and the id "101-7-bet". Other references don't match and are dropped.
      const [, supplier, round, part] = /^round:([^:]+):([^:]+):(bet|win)$/.exec(reference) ?? [];
      if (!supplier || !round) return [];
      const [gameId = '', number] = round.split('-');
      const game = findGame(gameId);
      return {
        transactionId: `${round}-${part}`,
        transactionType: part === 'win' ? 'WIN' : 'BET',
        transactionDateTime: isoTime(at),
        // A deposit that a bonus has bound is the player's money too.
        amount: ((cents.cash ?? 0) + (cents.casinoCommitted ?? 0)) / 100,
        description: game ? `${game.name}, round ${number}` : `Round ${round}`,
        supplier,
      };
    }),
  );
