/*
 * Drives the tile's machine with missions and bus messages, and reads entryTile$ to see whether an
 * error stays with the reward it belongs to.
 */
import { messageBus } from '@varantis/core-data-stream';
import { createActor } from 'xstate';

import { sampleMission } from '../data/testing/sampleMission';
import { setMission } from '../data/store';
import { awardClaimFailedTopic, entryTileClaimRequestedTopic } from '../data/topics';
import { entryTile$ } from './entryTile';
import { createEntryTileMachine } from './entryTileMachine';

it('blames a failed claim on its own reward only', () => {
  const missionWith = (award: number) =>
    sampleMission([{ target: 0 }, { target: 100, points: 100, award }, { target: 100, points: 100, award: 15 }]);
  setMission(missionWith(15));
  const actor = createActor(createEntryTileMachine({ jurisdiction: 'ms', isCasinoJurisdiction: false })).start();
  messageBus.emit(entryTileClaimRequestedTopic, { awardId: 'a1' });
  messageBus.emit(awardClaimFailedTopic, { awardId: 'a1', reason: 'claim_timeout' });
  // The failure has ended the claim, so this mission is written to the tile; a1 is still the
  // current award and keeps its error.
  setMission(missionWith(15));
  expect(entryTile$.peek()).toMatchObject({ claimError: true, currentStage: { awardId: 'a1' } });
  // It went through after all.
  setMission(missionWith(55));
  // The tile has moved on to the next stage, whose award a2 never failed.
  expect(entryTile$.peek()).toMatchObject({ claimError: false, currentStage: { awardId: 'a2' } });
  actor.stop();
});
