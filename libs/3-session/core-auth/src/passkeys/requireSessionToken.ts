import { authState } from '../state/authState';

/** Read when it is used: a screen may be older than the session. */
export function requireSessionToken(): string {
  const token = authState.sessionToken.peek();
  if (!token) throw new Error('No session token available');
  return token;
}
