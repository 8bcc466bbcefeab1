/** What a game for money asks of its player. Each check passes, or throws what is in the way. */
import {
  geoCheckRequiredTopic,
  geoStatusTopic,
  sessionLoginDismissedTopic,
  sessionLoginRequiredTopic,
  type SessionState,
  sessionStateTopic,
} from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { areSafeguardsRunning } from '@varantis/platform';
import { observe } from '@varantis/state';

import { AuthTimeoutError, GeoTimeoutError, SafeguardsMissingError } from './errors';
import { waitFor } from './waitFor';

/** A player may have to find a password, or a code in an e-mail. */
const LOGIN_TIMEOUT_MS = 15 * 60_000;
const GEO_TIMEOUT_MS = 45_000;
const SAFEGUARD_TIMEOUT_MS = 15_000;

export type LoggedIn = Extract<SessionState, { status: 'loggedIn' }>;

export function readPlayer(): LoggedIn | undefined {
  const session = messageBus.last(sessionStateTopic);
  return session?.status === 'loggedIn' ? session : undefined;
}

/** Opens the login, which comes back to `redirectTo`. */
export async function requireLogin(signal: AbortSignal, redirectTo?: string): Promise<LoggedIn> {
  const wait = { signal, milliseconds: LOGIN_TIMEOUT_MS, timeout: () => new AuthTimeoutError() };
  const player = waitFor<LoggedIn>(wait, (answer, stop) => [
    messageBus.on(sessionStateTopic, (state) => state.status === 'loggedIn' && answer(state)),
    messageBus.on(sessionLoginDismissedTopic, stop),
  ]);
  messageBus.emit(sessionLoginRequiredTopic, { redirectTo });
  return player;
}

/** Right after a login the app still fetches its checks of identity, breaks and limits. */
export async function requireSafeguards(signal: AbortSignal): Promise<void> {
  const wait = { signal, milliseconds: SAFEGUARD_TIMEOUT_MS, timeout: () => new SafeguardsMissingError() };
  await waitFor<void>(wait, (answer) => [observe(() => void (areSafeguardsRunning() && answer()))]);
}

/** Has the location checked anew. Tells whether the game may be played there. */
export async function checkLocation(signal: AbortSignal): Promise<boolean> {
  // The status of before is no answer to this check, unless one is running already.
  let isFresh = messageBus.last(geoStatusTopic)?.status === 'checking';
  const wait = { signal, milliseconds: GEO_TIMEOUT_MS, timeout: () => new GeoTimeoutError() };
  const verdict = waitFor<boolean>(wait, (answer) => [
    messageBus.on(geoStatusTopic, ({ status }) => {
      if (status === 'in-bounds') answer(true);
      else if (status === 'out-of-bounds' && isFresh) answer(false);
      else if (status === 'checking') isFresh = true;
    }),
  ]);
  if (!isFresh) messageBus.emit(geoCheckRequiredTopic, { reason: 'MANUAL_REFRESH' });
  return verdict;
}
