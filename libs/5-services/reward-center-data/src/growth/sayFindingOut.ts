import type { Outcomes } from '@varantis/core-networking';
import { showToast } from '@varantis/ui/Toast';

/** Says once, for whoever waits for an outcome, that nobody knows it yet. The button that was pressed stays locked. */
export function sayFindingOut<Request, Result>({ open$ }: Outcomes<Request, Result>, what: string): void {
  let isSaid = false;
  open$.onChange(({ value }) => {
    const states = Object.values(value ?? {}).map(({ state }) => state);
    const isFindingOut = states.some((state) => state !== 'sending');
    if (isFindingOut && !isSaid) showToast(`We’re still finding out whether ${what}. This can take a minute.`);
    isSaid = isFindingOut;
  });
}
