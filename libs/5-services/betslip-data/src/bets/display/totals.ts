import { amountText, parseAmount, roundToCents } from '../../math';
import type { AppliedTax, StraightModel } from '../../store/models';

/** A typed comma may be the decimal point. */
const readWin = (text = ''): number => (text.includes(',') ? parseAmount(text) : Number(text) || 0);

/** What all straights together would win, as the field for them shows it. Free bets are left out. */
export function computeTotalWinString(
  straights: readonly Pick<StraightModel, 'selectedToken' | 'userEnteredWinString'>[],
): string {
  const total = straights
    .filter(({ selectedToken }) => !selectedToken)
    .reduce((sum, { userEnteredWinString }) => sum + readWin(userEnteredWinString), 0);
  return amountText(roundToCents(total));
}

interface TaxedBet {
  bettable?: boolean;
  wager?: number;
  appliedTaxes?: readonly AppliedTax[] | null;
}

interface TaxSegment {
  taxCode: string;
  displayName: string;
  totalAmountCents: number;
  modalText?: string | null;
}

const isWaived = ({ taxApplied, waiverReason }: AppliedTax) => taxApplied === false && Boolean(waiverReason);

/** A bet that can't be placed, or has no stake, costs no tax. */
const taxesOf = (bets: readonly TaxedBet[]) =>
  bets.flatMap(({ bettable, wager, appliedTaxes }) =>
    bettable === false || (wager !== undefined && wager <= 0)
      ? []
      : (appliedTaxes ?? []).filter((tax) => !isWaived(tax)),
  );

/** One row for each tax that has a name of its own. */
export function segmentedTotalTax(bets: readonly TaxedBet[]): TaxSegment[] {
  const segments = new Map<string, TaxSegment>();
  for (const { taxCode, taxName, amount, taxDescription } of taxesOf(bets)) {
    if (taxCode === 'UNKNOWN') continue;
    const segment = segments.get(taxCode);
    if (segment) segment.totalAmountCents += amount;
    else {
      segments.set(taxCode, {
        taxCode,
        displayName: taxName ?? taxCode,
        totalAmountCents: amount,
        modalText: taxDescription,
      });
    }
  }
  return [...segments.values()];
}

export const totalTaxCents = (bets: readonly TaxedBet[]): number =>
  taxesOf(bets).reduce((sum, { amount }) => sum + amount, 0);
