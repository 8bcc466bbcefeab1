/*
 * Checks when the drawer opens and with which variant, by running the real machine against the
 * shared store. Each test clears the mission before it starts the actor, as a full track left over
 * could open the drawer too early.
 */
import { createActor } from 'xstate';

import { sampleMission } from '../data/testing/sampleMission';
import { dominaraBuilder$, setMission } from '../data/store';
import { congrats$, createCongratsMachine } from './congratsMachine';

// A quarter of 300,000 is 75,000, the maximum the drawer names; one credit fewer is still below
// it.
it.each([
  [299_999, 'completedBoosted'],
  [300_000, 'completedCapped'],
])('with %i credits and a boost of 25%% a full track shows as %s', (points, variant) => {
  setMission(null);
  const place = { jurisdiction: 'ms', isCasinoJurisdiction: false };
  const actor = createActor(createCongratsMachine({ ...place, capEnabled: true })).start();
  dominaraBuilder$.accumulation.set({ entityId: 'credits', points, pointsValue: 75_000, awardDate: null });
  expect(congrats$.drawerState.peek()).toBe('closed');
  // The mission comes first: nothing else is known of the boost at that moment.
  setMission(sampleMission([{ target: 0 }, { target: 100, points: 100, type: 'rcb_25' }]));
  expect(congrats$.peek()).toMatchObject({ drawerState: 'open', variant });
  actor.stop();
});

it('waits for the last reward, whose award comes after its points', () => {
  setMission(null);
  const place = { jurisdiction: 'ms', isCasinoJurisdiction: false };
  const actor = createActor(createCongratsMachine({ ...place, capEnabled: true })).start();
  const trackWith = (award?: number) => sampleMission([{ target: 0 }, { target: 100, points: 100, award }]);
  // No award, then 15, which is still due, then 55, which is not. Nothing closes the drawer in
  // between, so a premature opening at either step would show.
  setMission(trackWith());
  setMission(trackWith(15));
  expect(congrats$.drawerState.peek()).toBe('closed');
  setMission(trackWith(55));
  expect(congrats$.drawerState.peek()).toBe('open');
  actor.stop();
});
