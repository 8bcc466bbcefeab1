/*
 * Lays out two papers as one-page PDFs: the W-2G form for a single prize and the year-end summary.
 * Each has form place its labelled values in a grid, adds headings at fixed heights and hands
 * texts and boxes to pdfPage. Positions are points from the top left, so a longer grid or heading
 * needs the others moved by hand. Sums come in as cents and are written by writeCents.
 */
import { stateIn } from '../../world/homes';
import { writeCents } from '../../world/money';
import type { Account } from '../../world/player';
import { pdfPage, type PdfBox, type PdfText } from './pdf';
import type { Prize } from './winnings';

const OPERATOR = ['Varantis Interactive Gaming, LLC', '1 Magnolia Way, Biloxi, MS 39530'];

const LEFT = 54;
/**
 * Two cells side by side reach from 54 to 558, which leaves the same margin of 54 on a page 612
 * wide.
 */
const CELL = { width: 252, height: 44 };

function addressOf({ player: { profile } }: Account): string[] {
  const { firstName, lastName, houseNumber, street, city, state, postCode } = profile;
  // Dropping empty parts avoids a stray space when the street or house number is blank.
  const line = [street, houseNumber].filter(Boolean).join(' ');
  return [`${firstName} ${lastName}`, `${line}, ${city}, ${state} ${postCode}`];
}

/** Labelled boxes, two in a row. */
function form(top: number, cells: readonly (readonly [label: string, value: string])[]) {
  const boxes: PdfBox[] = [];
  const texts: PdfText[] = [];
  cells.forEach(([label, value], index) => {
    // Even indexes go left and odd ones right: index 3 lands at x 306, one row of 44 below top.
    // The label's baseline is 14 and the value's 32 below the cell's upper edge, so both stay
    // inside.
    const x = LEFT + (index % 2) * CELL.width;
    const y = top + Math.floor(index / 2) * CELL.height;
    boxes.push({ x, y, ...CELL });
    texts.push({ text: label, x: x + 6, y: y + 14, size: 8 }, { text: value, x: x + 6, y: y + 32, size: 11 });
  });
  return { boxes, texts };
}

/**
 * Twelve cells make six rows, from 150 down to 414. The order of the list is the order on the
 * paper, left to right. A record without a wager amount shows a wager of zero.
 */
export function w2gForm(account: Account, { date, record }: Prize): ArrayBuffer {
  const { winnings, withholdings, wagerAmount, gameName, walletTransactionId } = record;
  const { boxes, texts } = form(150, [
    ["PAYER'S name", OPERATOR[0]!],
    ["PAYER'S address", OPERATOR[1]!],
    ["WINNER'S name", addressOf(account)[0]!],
    ["WINNER'S address", addressOf(account)[1]!],
    ['1  Reportable winnings', writeCents(winnings.gross, account)],
    ['2  Date won', date],
    ['3  Type of wager', gameName],
    ['4  Federal income tax withheld', writeCents(withholdings.federal, account)],
    ['5  Transaction', String(walletTransactionId)],
    ['6  Amount of the wager', writeCents(wagerAmount ?? 0, account)],
    ['13  State', stateIn(account.universe).slice(0, 2).toUpperCase()],
    ['15  State income tax withheld', writeCents(withholdings.state, account)],
  ]);
  return pdfPage(
    `W-2G ${record.id}`,
    [
      { text: 'Form W-2G', x: LEFT, y: 84, size: 22, bold: true },
      { text: 'Certain Gambling Winnings', x: LEFT, y: 106, size: 13 },
      { text: `Copy B for the winner  ${record.id}`, x: LEFT, y: 126 },
      ...texts,
    ],
    boxes,
  );
}

export interface StatementTotals {
  depositedCents: number;
  withdrawnCents: number;
  wageredCents: number;
  wonCents: number;
}

export function yearEndStatement(account: Account, year: number, totals: StatementTotals): ArrayBuffer {
  // Four cells take two rows, from 190 to 278, between the address lines, the last at 162, and the
  // closing note at 300. Another row would run over that note.
  const { boxes, texts } = form(190, [
    ['Deposits', writeCents(totals.depositedCents, account)],
    ['Withdrawals', writeCents(totals.withdrawnCents, account)],
    ['Wagers', writeCents(totals.wageredCents, account)],
    ['Net win or loss', writeCents(totals.wonCents, account)],
  ]);
  return pdfPage(
    `Year-End Summary ${year}`,
    [
      { text: `${year} Year-End Summary`, x: LEFT, y: 84, size: 22, bold: true },
      ...[...OPERATOR, '', ...addressOf(account)].map((text, line) => ({ text, x: LEFT, y: 106 + 14 * line })),
      ...texts,
      { text: 'This summary is for your records. It is not a tax form.', x: LEFT, y: 300, size: 9 },
    ],
    boxes,
  );
}
