import { playerScope } from '@varantis/platform';
import { placeWagerStore$ } from '../store/placeWagerStore';
import './placementOutcomes';

it('a receipt that was found after a restart, before any bet was placed, goes with its player', () => {
  placeWagerStore$.placementState.set('placedSuccess');
  playerScope.change();
  expect(placeWagerStore$.placementState.peek()).not.toBe('placedSuccess');
});
