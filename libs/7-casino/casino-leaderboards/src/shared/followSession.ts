import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';

export type SessionEvent =
  | { type: 'SESSION_LOGGED_IN'; playerId: string; userName: string; fullName: string }
  | { type: 'SESSION_LOGGED_OUT' };

/** Tells a machine who plays: at once where that is known, and with every change. */
export const followSession = (send: (event: SessionEvent) => void): (() => void) =>
  messageBus.on(sessionStateTopic, (session) => {
    if (session.status !== 'loggedIn') return send({ type: 'SESSION_LOGGED_OUT' });
    const { playerId, userName, fullName } = session;
    return send({ type: 'SESSION_LOGGED_IN', playerId, userName, fullName });
  });
