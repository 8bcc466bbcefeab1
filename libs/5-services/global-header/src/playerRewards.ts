import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';

/** Colour token of the player's loyalty tier, drawn on the avatar. Whoever reads the tier sets it. */
export const tierColor$ = observable<string | undefined>(undefined);

/** What else the header shows of the player's rewards, once it is known. */
export const headerRewards$ = observable({
  credits: undefined as number | undefined,
  /** Counts with the cash, where there is a casino. */
  casinoBonusCents: 0,
});

playerScope.register({
  name: 'header tier colour and rewards',
  reset: () => {
    tierColor$.set(undefined);
    headerRewards$.set({ credits: undefined, casinoBonusCents: 0 });
  },
});
