/*
 * Decides which handler, if any, hears the messages of the game's page. A completed launch for
 * this target sets it, a launch for another target or the close of this one's game clears it, and
 * page messages in between go to it. With no handler set, a message is dropped.
 */
import { listen } from '@varantis/casino-bridge/runner';
import { gameClosedTopic, launchCompletedTopic, messageBus, providerMessageTopic } from '@varantis/core-data-stream';
import { createMachine } from 'xstate';

import { createProviderHandler, type ProviderHandler } from './handlers';

interface ProvidersOptions {
  rgLink?: string;
  target: string;
}

/** Keeps the one handler that understands the page of the open game. */
export const createProvidersMachine = ({ rgLink, target }: ProvidersOptions) =>
  createMachine({
    id: 'gameLauncherProviders',
    invoke: {
      src: listen(() => {
        let handler: ProviderHandler | undefined;
        return [
          messageBus.on(launchCompletedTopic, (launch) => {
            // The other launcher's machine takes the messages of its own game.
            const { supplierName, correlationId, gameId } = launch;
            handler =
              launch.target === target
                ? createProviderHandler(supplierName, { correlationId, gameId, target, rgLink })
                : undefined;
          }),
          messageBus.on(gameClosedTopic, (closed) => {
            // A close that names no target counts as one of the `global` launcher.
            if ((closed.target ?? 'global') === target) handler = undefined;
          }),
          messageBus.on(providerMessageTopic, ({ data }) => handler?.(data)),
        ];
      }),
    },
  });
