import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';

/** Colour token of the player's loyalty tier, drawn on the avatar. Whoever reads the tier sets it. */
export const tierColor$ = observable<string | undefined>(undefined);

playerScope.register({ name: 'header tier colour', reset: () => tierColor$.set(undefined) });
