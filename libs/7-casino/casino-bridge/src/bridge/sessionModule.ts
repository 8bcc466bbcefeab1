import { authState, AuthStatus } from '@varantis/core-auth';
import { messageBus, routeStateTopic } from '@varantis/core-data-stream';
import { observe } from '@varantis/state';
import { router } from 'expo-router';
import { createMachine } from 'xstate';

import { attempt, listen } from '../runner/listen';
import type { ModuleFactory } from '../runner/startRun';
import { reportError } from '../runner/failures';
import {
  sessionLoginDismissedTopic,
  sessionLoginRequiredTopic,
  type SessionState,
  sessionStateTopic,
} from '../topics/session';
import type { SessionBridgeConfig } from './config';

interface LoginNavigationService {
  requestLogin: (redirectTo?: string) => void;
}

export const createLoginNavigationService = (loginRoute: string): LoginNavigationService => ({
  requestLogin(redirectTo) {
    const query = redirectTo ? `?redirectTo=${encodeURIComponent(redirectTo)}` : '';
    router.push(`${loginRoute}${query}`);
  },
});

/**
 * Nothing while the session is still being restored: "loggedOut" would throw the player off a page. On the way
 * to an account in another state the former session is over, and nothing may be asked for in its name.
 */
function readSession(wasLoggedIn: boolean): SessionState | undefined {
  const { status, user, sessionToken, playerId, sessionStartsAt } = authState.get();
  if (status === AuthStatus.LOADING) return wasLoggedIn && !sessionToken ? { status: 'loggedOut' } : undefined;
  // A wrong password is no change of session, so it reads like any other logged-out state.
  if (status !== AuthStatus.AUTHENTICATED || !user || !sessionToken) return { status: 'loggedOut' };
  const id = playerId ?? user.id;
  return {
    status: 'loggedIn',
    playerId: id,
    accountId: id,
    userName: user.email,
    fullName: `${user.firstName} ${user.lastName}`.trim(),
    email: user.email,
    permissions: { grants: user.permissions, denials: [] },
    sessionToken,
    loggedInAt: sessionStartsAt ?? '',
    lastLoginDatetime: user.lastLoginDatetime,
  };
}

/** Pages that a player reaches from the login and comes back from. */
const BELONGS_TO_LOGIN = /^\/(login|support|registration|verification)(\/|$)/;

/** Tells the casino's libraries who is logged in, and opens the login when they need one. */
export function createSessionBridgeMachine(navigation: LoginNavigationService) {
  return createMachine({
    id: 'casino-bridge-session',
    invoke: [
      {
        src: listen(() => {
          let published = '';
          let wasLoggedIn = false;
          return [
            observe(() => {
              const state = readSession(wasLoggedIn);
              const text = JSON.stringify(state);
              if (!state || text === published) return;
              published = text;
              wasLoggedIn = state.status === 'loggedIn';
              messageBus.emit(sessionStateTopic, state);
            }),
          ];
        }),
      },
      {
        src: listen(() => {
          let login: 'none' | 'asked' | 'open' = 'none';
          const openLogin = (redirectTo?: string) => {
            login = 'asked';
            attempt('session_bridge.login_error', () => navigation.requestLogin(redirectTo));
          };
          /** Asked for while the session was being restored, which may make it needless. */
          let early: { redirectTo?: string } | undefined;
          return [
            messageBus.on(sessionLoginRequiredTopic, (request) => {
              if (authState.status.peek() === AuthStatus.LOADING) early = request;
              else openLogin(request.redirectTo);
            }),
            observe(() => {
              const status = authState.status.get();
              if (status === AuthStatus.LOADING || !early) return;
              const { redirectTo } = early;
              early = undefined;
              if (status !== AuthStatus.AUTHENTICATED) openLogin(redirectTo);
            }),
            messageBus.on(routeStateTopic, ({ pathname }) => {
              if (login === 'none') return;
              if (BELONGS_TO_LOGIN.test(pathname)) {
                login = 'open';
              } else if (login === 'open') {
                login = 'none';
                if (authState.status.peek() !== AuthStatus.AUTHENTICATED) {
                  messageBus.emit(sessionLoginDismissedTopic, {});
                }
              }
            }),
          ];
        }),
      },
    ],
  });
}

let active = 0;

/** After stopping a bridge, so that the next one may publish the session. */
export function releaseSessionBridge(): void {
  active = Math.max(0, active - 1);
}

export const AuthModuleFactory: ModuleFactory<SessionBridgeConfig> = async ({
  featureConfiguration: { enableAuth, loginRoute },
  addStateMachine,
}) => {
  if (!enableAuth) return;
  if (active > 0) {
    const error = new Error('Session bridge already active; skipping duplicate initialization');
    reportError(error, 'session_bridge.duplicate_initialization');
    return;
  }
  active += 1;
  addStateMachine(createSessionBridgeMachine(createLoginNavigationService(loginRoute)));
};
