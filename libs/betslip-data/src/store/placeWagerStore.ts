import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';

/** "referring": the bet went to a trader for review. */
export type PlacementState = 'notPlacing' | 'placing' | 'referring' | 'placedSuccess' | 'error' | 'timeout';

/** Where the placement of a bet stands. */
export const placeWagerStore$ = observable<{ placementState: PlacementState }>({ placementState: 'notPlacing' });

export const resetPlaceWager = (): void => placeWagerStore$.set({ placementState: 'notPlacing' });

playerScope.register({ name: 'bet placement', reset: resetPlaceWager });
