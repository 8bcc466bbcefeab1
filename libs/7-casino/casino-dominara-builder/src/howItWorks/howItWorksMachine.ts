/*
 * Runs the logic behind the how-it-works sheet for as long as its machine is active. One listener
 * follows the session, the store and the sheet's messages, and writes what the drawer shows into
 * howItWorks$. follow() derives the button's status from what is known of the player, while
 * optIn() sends the call and leaves the verdict to the next status that the store receives.
 */
import { listen } from '@varantis/casino-bridge/runner';
import { sessionLoginRequiredTopic, sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { observe } from '@varantis/state';
import { createMachine } from 'xstate';

import type { DominaraBuilderConfig } from '../data/dataFeature';
import { missionService } from '../data/missionService';
import { dominaraBuilder$ } from '../data/store';
import {
  dataRefreshRequestedTopic,
  howItWorksCloseRequestedTopic,
  howItWorksLinkTappedTopic,
  howItWorksOpenRequestedTopic,
  howItWorksOptInRequestedTopic,
  howItWorksTermsBackTopic,
  howItWorksTermsRequestedTopic,
  navigateRequestedTopic,
} from '../data/topics';
import { wantVendor } from '../vendor/connection';
import { type CtaStatus, howItWorks$, resetHowItWorksView } from './howItWorks';

type Service = Pick<typeof missionService, 'manageSubscription'>;

export const createHowItWorksMachine = (
  { subscriptionKey }: Pick<DominaraBuilderConfig, 'subscriptionKey'>,
  service: Service = missionService,
) =>
  createMachine({
    id: 'dominaraBuilderHowItWorks',
    invoke: {
      src: listen(() => {
        // The store outlives the page.
        resetHowItWorksView();
        // Undefined until a login is reported. hasInvited lets the sheet open by itself just once
        // per run of this listener.
        let player: string | undefined;
        let hasInvited = false;
        const tell = (status: CtaStatus) => howItWorks$.ctaStatus.set(status);

        async function optIn(): Promise<void> {
          // Remembers who pressed, because another player may be logged in, or nobody, by the time
          // the call has ended.
          const own = player;
          if (!own) {
            // The login is a page, and the sheet would lie over it.
            resetHowItWorksView();
            messageBus.emit(sessionLoginRequiredTopic, {});
            return;
          }
          // A second press during the call would send it again.
          if (['joining', 'joined'].includes(howItWorks$.ctaStatus.peek())) return;
          tell('joining');
          await service.manageSubscription(subscriptionKey, 'SUBSCRIBED').catch(() => undefined);
          if (own !== player) return;
          // It may have gone through though its answer was lost: the next status tells whether it worked.
          if (dominaraBuilder$.connection.peek() === 'connected') messageBus.emit(dataRefreshRequestedTopic, {});
          // With a line again the status comes by itself, and without one an error.
          else wantVendor();
        }

        /** What is known of the player decides, but for a call that is under way. */
        function follow(): void {
          // Both are read before any branch, so that observe() follows them even while there is no
          // player. The button's status is merely peeked at, as this function writes it itself.
          const subscription = dominaraBuilder$.subscription.get();
          const status = dominaraBuilder$.status.get();
          if (!player) tell('guest');
          else if (subscription === 'SUBSCRIBED') {
            // Only a join that was just asked for closes the sheet; a player who had joined before
            // can open it and read on.
            const isNew = howItWorks$.ctaStatus.peek() === 'joining';
            tell('joined');
            if (isNew) resetHowItWorksView();
          } else if (status === 'loading' || status === 'idle') {
            // "joining" outlasts the reload that follows the call: joining, then loading, then
            // ready without a subscription ends as "failed". That in turn stays until the next
            // load.
            if (howItWorks$.ctaStatus.peek() !== 'joining') tell('checking');
          } else if (howItWorks$.ctaStatus.peek() === 'joining') tell('failed');
          else if (howItWorks$.ctaStatus.peek() !== 'failed') tell('ready');
          // Without it they would see an empty page.
          if (player && !hasInvited && subscription !== null && subscription !== 'SUBSCRIBED') {
            hasInvited = true;
            howItWorks$.assign({ drawerState: 'open', view: 'main' });
          }
        }

        // Each entry undoes one thing. The last clears the player, so an opt-in still waiting for
        // its answer stops at its comparison with "own".
        return [
          messageBus.on(sessionStateTopic, (session) => {
            player = session.status === 'loggedIn' ? session.playerId : undefined;
            // Drops a "joining" or "failed" left from the session before, which follow() would
            // otherwise keep or turn into a failure.
            tell('checking');
            follow();
          }),
          observe(follow),
          messageBus.on(howItWorksOpenRequestedTopic, () => howItWorks$.assign({ drawerState: 'open', view: 'main' })),
          messageBus.on(howItWorksCloseRequestedTopic, resetHowItWorksView),
          messageBus.on(howItWorksTermsRequestedTopic, () => howItWorks$.view.set('terms')),
          messageBus.on(howItWorksTermsBackTopic, () => howItWorks$.view.set('main')),
          messageBus.on(howItWorksOptInRequestedTopic, () => void optIn()),
          messageBus.on(howItWorksLinkTappedTopic, ({ destination }) => {
            // Closed first, so that the sheet doesn't lie over the page it leads to.
            resetHowItWorksView();
            messageBus.emit(navigateRequestedTopic, { destination });
          }),
          () => (player = undefined),
        ];
      }),
    },
  });
