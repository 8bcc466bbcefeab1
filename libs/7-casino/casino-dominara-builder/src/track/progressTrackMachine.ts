/*
 * Keeps progressTrack$ in step with the mission and the message bus for as long as the machine
 * runs. An observer rebuilds the tiles from the mission, while bus handlers record a claim when it
 * is requested and settle it when a matching success or failure arrives. The machine has no states
 * of its own: what the components see is in the shared observable.
 */
import { listen } from '@varantis/casino-bridge/runner';
import { messageBus } from '@varantis/core-data-stream';
import { observe } from '@varantis/state';
import { createMachine } from 'xstate';

import { dominaraBuilder$ } from '../data/store';
import {
  awardClaimedTopic,
  awardClaimFailedTopic,
  progressClaimRequestedTopic,
  progressGeoModalClosedTopic,
  progressGeoModalOpenedTopic,
} from '../data/topics';
import { buildTiles, progressTrack$ } from './progressTrack';

interface Place {
  jurisdiction: string;
  isCasinoJurisdiction: boolean;
}

/**
 * Leaves out the stages, which the observer below fills in.
 */
const atRest = { claimingAwardId: null, claimErrorAwardId: null, successTileId: null, geoModalOpen: false };

/** Lays the mission out as tiles, and follows a claim until the vendor has answered. */
export const createProgressTrackMachine = ({ jurisdiction, isCasinoJurisdiction }: Place) =>
  createMachine({
    id: 'dominaraBuilderProgressTrack',
    invoke: {
      src: listen(() => {
        // Comes before the subscriptions, so that a claim left over from an earlier run can't
        // match a new answer.
        progressTrack$.assign(atRest);
        return [
          observe(() => {
            const mission = dominaraBuilder$.mission.get();
            const stages = mission ? buildTiles(mission, jurisdiction, isCasinoJurisdiction) : [];
            progressTrack$.stages.set(stages);
            // It may have gone through after all.
            const failed = progressTrack$.claimErrorAwardId.peek();
            // With no failed claim this is null, which equals no tile's award id, not even a
            // missing one.
            if (stages.some(({ awardId, state }) => awardId === failed && state === 'done')) {
              progressTrack$.claimErrorAwardId.set(null);
            }
          }),
          messageBus.on(progressClaimRequestedTopic, ({ awardId }) =>
            progressTrack$.assign({ claimingAwardId: awardId, claimErrorAwardId: null }),
          ),
          messageBus.on(awardClaimedTopic, ({ awardId }) => {
            // Answers to any award but the pending one are ignored, so a late or repeated one
            // changes nothing.
            if (awardId !== progressTrack$.claimingAwardId.peek()) return;
            // Looked up by award, since the success is shown by tile id.
            const tile = progressTrack$.stages.peek().find((stage) => stage.awardId === awardId);
            progressTrack$.assign({ claimingAwardId: null, successTileId: tile?.id ?? null });
          }),
          messageBus.on(awardClaimFailedTopic, ({ awardId }) => {
            if (awardId !== progressTrack$.claimingAwardId.peek()) return;
            progressTrack$.assign({ claimingAwardId: null, claimErrorAwardId: awardId });
          }),
          messageBus.on(progressGeoModalOpenedTopic, () => progressTrack$.geoModalOpen.set(true)),
          messageBus.on(progressGeoModalClosedTopic, () => progressTrack$.geoModalOpen.set(false)),
        ];
      }),
    },
  });
