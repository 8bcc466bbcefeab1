import type { NumpadInputEvent } from '../math';
import { amountsForKey, amountsForStake, amountsForWin } from './amounts';
import { betslipStore$ } from './betslipStore';
import type { TeaserModel } from './models';

/** What `activeEditingTarget` calls the teaser. */
export const TEASER_ID = 'teaser';

/** Without a teaser nothing happens. */
export function patchTeaser(change: (teaser: TeaserModel) => Partial<TeaserModel>): void {
  const current = betslipStore$.teaser.peek();
  if (current) betslipStore$.teaser.set({ ...current, ...change(current) });
}

export const setTeaserWagerString = (text: string): void => patchTeaser((teaser) => amountsForStake(teaser, text));
export const setTeaserWinString = (text: string): void => patchTeaser((teaser) => amountsForWin(teaser, text));
export const updateTeaserWager = (input: NumpadInputEvent): void =>
  patchTeaser((teaser) => amountsForKey(teaser, input));

export const setTeaserLevel = (teaserLevel: number): void => patchTeaser(() => ({ teaserLevel }));

/** No longer on offer. The stake is kept for the next offer, and is no bet until then. */
export const withdrawTeaser = (): void => patchTeaser(() => ({ bettable: false }));

export const resetTeaser = (): void => betslipStore$.teaser.set(undefined);
