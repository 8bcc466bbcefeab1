import { useCallback, useSyncExternalStore } from 'react';

import { isInPriceWindow, whenInPriceWindow, type PricedEvent } from './priceWindow';

/** Also tells an event that enters the window while it is on the screen. */
export function useIsInPriceWindow(event: PricedEvent | null | undefined): boolean {
  const { id, started, startTime } = event ?? {};
  const read = () => id !== undefined && isInPriceWindow({ id, started, startTime });
  const subscribe = useCallback(
    (changed: () => void) =>
      id === undefined
        ? () => {}
        : whenInPriceWindow({ id, started, startTime }, () => {
            changed();
            return () => {};
          }),
    [id, started, startTime],
  );
  return useSyncExternalStore(subscribe, read, read);
}
