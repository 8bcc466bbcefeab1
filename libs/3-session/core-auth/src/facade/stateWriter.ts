import { playerScope } from '@varantis/platform';
import { batch, opaqueObject } from '@varantis/state';
import { authState, emptyAuthState } from '../state/authState';
import { AuthStatus, type AuthState, type User } from '../state/types';
import type { LoginResult } from './adapter';

let owner: string | null = null;
let handoff = false;

/**
 * True while the features are being emptied because the session moves to another state. What
 * carries that move (a cross-state activation under way) stays.
 */
export const isSessionHandoff = (): boolean => handoff;

/** Everything held about the player who leaves is emptied before the new state is published. */
function belongsTo(playerId: string | null): void {
  if (owner !== null && owner !== playerId) playerScope.change();
  owner = playerId;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  value !== null && typeof value === 'object' && !Array.isArray(value);

function mergeRecords<T extends object>(current: T, next: T): T {
  const merged = { ...current } as Record<string, unknown>;
  for (const [key, value] of Object.entries(next)) {
    const before = merged[key];
    merged[key] = isRecord(before) && isRecord(value) ? mergeRecords(before, value) : value;
  }
  return merged as T;
}

interface SessionValues {
  sessionToken?: string | null;
  sessionStartsAt?: string | null;
}

/** A value that is left out keeps what the state holds; null empties it. */
export function setAuthenticated(user: User, session: SessionValues = {}): void {
  belongsTo(user.id);
  const current = authState.peek();
  // A refresh of the same player keeps what only the state knows: the wallet's balances.
  const known = current.user?.id === user.id ? current.user : null;
  authState.set({
    ...emptyAuthState(AuthStatus.AUTHENTICATED),
    user: known ? mergeRecords(known, user) : user,
    playerId: user.id,
    csaInfo: known ? current.csaInfo : null,
    sessionToken: session.sessionToken === undefined ? current.sessionToken : session.sessionToken,
    sessionStartsAt: session.sessionStartsAt === undefined ? current.sessionStartsAt : session.sessionStartsAt,
  });
}

/** The token is needed by the requests that fetch the user, so it comes first. */
export function assignSession(session: { sessionToken: string; playerId: string; sessionStartsAt?: string }): void {
  belongsTo(session.playerId);
  batch(() => {
    const former = authState.peek().user;
    if (former && former.id !== session.playerId) authState.user.set(null);
    authState.sessionToken.set(session.sessionToken);
    authState.playerId.set(session.playerId);
    if (session.sessionStartsAt) authState.sessionStartsAt.set(session.sessionStartsAt);
  });
}

export function setSessionOnly(result: LoginResult): void {
  belongsTo(result.playerId || null);
  authState.set({
    ...emptyAuthState(AuthStatus.LOADING),
    sessionToken: result.sessionToken ?? '',
    playerId: result.playerId ?? '',
    sessionStartsAt: result.sessionStartsAt ?? null,
  });
}

export function setPendingCsaLogin(result: LoginResult): void {
  belongsTo(null);
  authState.set({
    ...emptyAuthState(AuthStatus.UNAUTHENTICATED),
    csaInfo: result.csaInfo ?? null,
    tempAuthToken: result.tempAuthToken ?? null,
  });
}

export function clearState(status: AuthStatus = AuthStatus.UNAUTHENTICATED): void {
  belongsTo(null);
  authState.set(emptyAuthState(status));
}

export function setErrorState(error: unknown): void {
  belongsTo(null);
  // Kept whole: a store that looked inside would break `instanceof` for its readers.
  const kept = error instanceof Error && Object.isExtensible(error) ? opaqueObject(error) : error;
  authState.set({ ...emptyAuthState(AuthStatus.ERROR), error: kept } as AuthState);
}

export function clearForHandoff(): void {
  const { csaInfo } = authState.peek();
  handoff = true;
  try {
    belongsTo(null);
  } finally {
    handoff = false;
  }
  authState.set({ ...emptyAuthState(AuthStatus.LOADING), csaInfo });
}
