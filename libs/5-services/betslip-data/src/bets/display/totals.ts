import type { AppliedTax, StraightModel } from '../../store/models';

/** What all straights together would win, as the field for them shows it. Free bets are left out. */
export function computeTotalWinString(
  straights: readonly Pick<StraightModel, 'selectedToken' | 'userEnteredWinString'>[],
): string {
  const total = straights
    .filter(({ selectedToken }) => !selectedToken)
    .reduce((sum, { userEnteredWinString }) => sum + (Number(userEnteredWinString?.replaceAll(',', '')) || 0), 0);
  // Half a cent more than the nearest float below it: 2.255 is stored as 2.25499….
  const cents = Math.round(Number((total * 100).toFixed(6)));
  return cents > 0 ? (cents / 100).toFixed(2) : '';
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

/** A bet that can't be placed, or has no stake, costs no tax. */
const taxesOf = (bets: readonly TaxedBet[]) =>
  bets.flatMap(({ bettable, wager, appliedTaxes }) =>
    bettable === false || (wager !== undefined && wager <= 0) ? [] : (appliedTaxes ?? []),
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
