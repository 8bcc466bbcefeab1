import type { TaxPassthrough } from '../../api';
import type { AppliedTax } from '../models';

type Maybe<T> = T | null | undefined;

/** What the bet is taxed. Pass-throughs replace the plain list, also when they are empty. */
export function mapTaxInfo(
  taxes: Maybe<readonly TaxPassthrough[]>,
  betTax: Maybe<number>,
  passthroughs: Maybe<readonly TaxPassthrough[]>,
): AppliedTax[] | null {
  const source = passthroughs ?? taxes ?? [];
  if (source.length === 0) return betTax && betTax > 0 ? [{ taxCode: 'UNKNOWN', amount: betTax }] : null;
  return source.flatMap(({ taxCode, taxAmount, ...rest }) =>
    taxCode == null || taxAmount == null ? [] : { taxCode, amount: taxAmount, ...rest },
  );
}
