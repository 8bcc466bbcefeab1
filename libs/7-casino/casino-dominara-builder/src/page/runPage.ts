/*
 * Runs four state machines behind the open page: the progress track, the how-it-works part, the
 * congratulations and the analytics. They are not joined here; each gets what it needs from the
 * checked config and meets the others through shared topics and stores. The analytics machine has
 * no states of its own: while it runs, it turns presses heard on the bus into navigation events.
 */
import { createHeadlessFeature, listen } from '@varantis/casino-bridge/runner';
import { analyticsScreenViewTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { createMachine } from 'xstate';

import { createCongratsMachine } from '../congrats/congratsMachine';
import { DominaraBuilderConfigSchema, placeOf } from '../data/dataFeature';
import { emitVrdbNavigation } from '../data/emitVrdbNavigation';
import { pageExitTappedTopic, rcBoostLearnMoreTappedTopic, rcBoostToggledTopic } from '../data/topics';
import { createHowItWorksMachine } from '../howItWorks/howItWorksMachine';
import { createProgressTrackMachine } from '../track/progressTrackMachine';

/** Tells what players see and press on the page. */
const createDominaraBuilderAnalyticsMachine = () =>
  createMachine({
    id: 'dominaraBuilderAnalytics',
    invoke: {
      src: listen(() => {
        // Goes out once per start of the machine, ahead of any press.
        messageBus.emit(analyticsScreenViewTopic, { screen: 'VRDB' });
        // The menu location is a parameter because presses differ in it: the exit and the toggle
        // count as on the page, "learn more" as inside the boost tile.
        const log = (menuLocation: string, component: string, subType: string) =>
          emitVrdbNavigation({ menuLocation, component, subType });
        return [
          messageBus.on(pageExitTappedTopic, () => log('VRDB', 'exit_button', 'to_for_you')),
          messageBus.on(rcBoostToggledTopic, ({ expanded }) =>
            log('VRDB', 'credit_boost_tile', expanded ? 'to_up_carrot_expand' : 'to_down_carrot_collapse'),
          ),
          messageBus.on(rcBoostLearnMoreTappedTopic, () =>
            log('credit_boost_tile', 'learn_more', 'to_what_is_rc_boost'),
          ),
        ];
      }),
    },
  });

/** Everything that works behind the page, for as long as it is open. */
export const runPage = createHeadlessFeature({
  schema: DominaraBuilderConfigSchema,
  name: 'Dominara Builder — Page',
  modules: [
    async ({ featureConfiguration, addStateMachine }) => {
      const place = placeOf(featureConfiguration);
      addStateMachine(createProgressTrackMachine(place));
      addStateMachine(createHowItWorksMachine(featureConfiguration));
      // Needs the cap setting besides the place, so the two are merged here under the machine's
      // own name for it.
      addStateMachine(createCongratsMachine({ ...place, capEnabled: featureConfiguration.boostedRCCapEnabled }));
      addStateMachine(createDominaraBuilderAnalyticsMachine());
    },
  ],
});
