/*
 * Decides when the congratulations open, and carries out what the drawer asks for. While the
 * machine runs, an observer follows the mission: once the track is complete and no reward on offer
 * is still due, it picks a variant and opens the drawer through the store. A flag keeps it from
 * opening twice in a visit; closing the page or opening the feature from the entry tile clears
 * that flag.
 */
import { listen } from '@varantis/casino-bridge/runner';
import { messageBus } from '@varantis/core-data-stream';
import { observable, observe } from '@varantis/state';
import { createMachine } from 'xstate';

import { emitVrdbNavigation } from '../data/emitVrdbNavigation';
import {
  findRCBoost,
  hasBoostedRCRemaining,
  isAwardDue,
  isDominaraBuilderCompleted,
  isStageGeoUnavailable,
} from '../data/missionRules';
import { dominaraBuilder$, type Stage } from '../data/store';
import {
  congratsCloseRequestedTopic,
  congratsCtaTappedTopic,
  entryTileOpenFeatureTopic,
  navigateRequestedTopic,
  pageCloseTopic,
} from '../data/topics';

/**
 * Lives outside the machine and so outlasts a stopped one, which is why a new start closes the
 * drawer first.
 */
export const congrats$ = observable({
  drawerState: 'closed' as 'closed' | 'open',
  variant: 'completedBoosted' as 'completedBoosted' | 'completedCapped',
  boostedRCCapEnabled: false,
});

/**
 * Taken once when the machine is created: another jurisdiction or cap needs a new machine.
 */
interface Options {
  jurisdiction: string;
  isCasinoJurisdiction: boolean;
  capEnabled: boolean;
}

/** Congratulates on a full track, once in each visit of the page. */
export const createCongratsMachine = ({ jurisdiction, isCasinoJurisdiction, capEnabled }: Options) =>
  createMachine({
    id: 'dominaraBuilderCongrats',
    invoke: {
      src: listen(() => {
        let shownThisVisit = false;
        const close = () => congrats$.drawerState.set('closed');
        const beginVisit = () => {
          shownThisVisit = false;
          close();
        };
        close();
        return [
          observe(() => {
            // Read before the flag is checked, so the observer keeps following the mission after
            // an early return.
            const stages = dominaraBuilder$.mission.get()?.stages;
            if (shownThisVisit || !stages) return;
            if (!isDominaraBuilderCompleted(stages, jurisdiction, isCasinoJurisdiction)) return;
            // The last reward is claimed first.
            const isOffered = (stage: Stage) => !isStageGeoUnavailable(stage, jurisdiction, isCasinoJurisdiction);
            // A due award in a stage that is not offered here does not hold the drawer back, as
            // waiting for it could keep the drawer shut.
            if (stages.some((stage) => isAwardDue(stage) && isOffered(stage))) return;
            shownThisVisit = true;
            // Decided once at the opening, so credits that arrive later do not change the variant.
            // With none known yet, 0 points count.
            const isBoosted = hasBoostedRCRemaining({
              points: dominaraBuilder$.accumulation.peek()?.points ?? 0,
              boostMultiplier: findRCBoost(stages).numeric,
              capEnabled,
            });
            congrats$.assign({
              boostedRCCapEnabled: capEnabled,
              variant: isBoosted ? 'completedBoosted' : 'completedCapped',
              drawerState: 'open',
            });
          }),
          messageBus.on(entryTileOpenFeatureTopic, () => (shownThisVisit = false)),
          messageBus.on(pageCloseTopic, beginVisit),
          messageBus.on(congratsCloseRequestedTopic, close),
          messageBus.on(congratsCtaTappedTopic, () => {
            emitVrdbNavigation({ menuLocation: 'VRDB', component: 'bonus_success', subType: 'to_for_you' });
            close();
            messageBus.emit(navigateRequestedTopic, {
              destination: isCasinoJurisdiction ? 'navigateToCasino' : 'navigateToSbk',
            });
          }),
        ];
      }),
    },
  });
