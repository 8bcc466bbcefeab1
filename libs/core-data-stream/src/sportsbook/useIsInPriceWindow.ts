import { useMemo } from 'react';

import { isInPriceWindow, type PricedEvent } from './priceWindow';

/** Looked at when the event changes, not on a timer. */
export function useIsInPriceWindow(event: PricedEvent | null | undefined): boolean {
  const { id, started, startTime } = event ?? {};
  return useMemo(() => id !== undefined && isInPriceWindow({ id, started, startTime }), [id, started, startTime]);
}
