/*
 * Fetches a short list of deposit methods once per mount. A missing context, a failed request and
 * a list with nothing available all become 'unknown', so callers can tell that apart from
 * undefined, which means still loading.
 */
import { brandCode } from '@varantis/core-buildtime-config';
import { useEffect, useState } from 'react';
import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { buildCashierMethods } from '../methods/buildCashierMethods';
import { resolveAPIBrand } from '../methods/resolveAPIBrand';
import type { CashierMethod } from '../methods/types';
import { markPlayer } from '../store/cashierState';

const FEW = 3;

async function fetchMethods(): Promise<readonly CashierMethod[] | 'unknown'> {
  const context = getApiContext();
  if (!context) return 'unknown';
  const answer = await cashierApi.getFirstTimeDepositMethods(context, resolveAPIBrand(brandCode));
  const { available } = buildCashierMethods({
    methods: answer.paymentMethods,
    savedMethods: [],
    regionCode: context.jurisdictionCode,
  });
  // With eight available and nbQuickMethods at 5, the first five are kept; where the answer gives
  // no number, the first three.
  return available.length > 0 ? available.slice(0, answer.nbQuickMethods ?? FEW) : 'unknown';
}

/** The methods that a new player most likely wants; undefined until they are there. The cashier may know more. */
export function useFirstDepositMethods(): readonly CashierMethod[] | 'unknown' | undefined {
  const [methods, setMethods] = useState<readonly CashierMethod[] | 'unknown'>();
  useEffect(() => {
    // Taken before the request starts, so that an answer arriving after a change of player is
    // dropped.
    const isSamePlayer = markPlayer();
    void fetchMethods()
      .catch(() => 'unknown' as const)
      .then((found) => isSamePlayer() && setMethods(found));
  }, []);
  return methods;
}
