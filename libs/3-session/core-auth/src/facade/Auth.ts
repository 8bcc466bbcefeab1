/*
 * Runs login, logout, restoring and handing off a session by calling an adapter and writing its
 * answers into the shared authState. init must come first, since it stores the adapter and makes
 * the first status check. Methods that wait for the adapter remember a counter before the wait and
 * compare it afterwards, so a late answer cannot overwrite a newer session. Where the profile is
 * missing after a login, a timer asks for it again.
 */
import { withTimeout } from '@varantis/platform';
import { AuthAdapterTimeoutError, AuthNotInitializedError, AuthValidationError } from '../errors/authErrors';
import { loginFailed } from '../errors/loginFailed';
import type { IdentityApi } from '../identity/createIdentityApi';
import type { GlobalAccountsApi } from '../players/createGlobalAccountsApi';
import type { PlayerApi } from '../players/createPlayerApi';
import { isTokenRefused } from '../requests/extractHttpStatus';
import { authState } from '../state/authState';
import { AuthStatus, type User } from '../state/types';
import { fallbackUser, isFallbackUser } from '../state/user';
import type { AuthAdapter, LoginCredentials, LoginMfaInput, LoginResult, ResendLoginMfaInput } from './adapter';
import { currentScreenName, logAuthEvent } from './analytics';
import {
  assignSession,
  clearForHandoff,
  clearState,
  setAuthenticated,
  setErrorState,
  setPendingCsaLogin,
  setSessionOnly,
} from './stateWriter';
import { trackLogout } from './trackLogout';

function required(value: string, message: string): void {
  // Blank text counts as missing, but the value itself is passed on untrimmed.
  if (!value?.trim()) throw new AuthValidationError(message);
}

/**
 * The one entry to authentication. Answers may arrive late: each one is written only when no later
 * login or logout has decided whose session it is (`turn`).
 */
export class Auth {
  static readonly LOGOUT_TIMEOUT_MS = 5000;
  static readonly PROFILE_RETRY_MS = 15_000;

  readonly authState = authState;
  private isInitialized = false;
  private adapter: AuthAdapter | null = null;
  /** Grows with everything that opens or ends a session. */
  private turn = 0;
  /** Grows with everything that opens one. */
  private opened = 0;
  /**
   * A count and not a flag, because two logouts may overlap.
   */
  private logoutsRunning = 0;
  private isProfileMissing = false;
  private profileRetry?: ReturnType<typeof setTimeout>;

  async init(adapter: AuthAdapter): Promise<void> {
    // Set before the first wait, so a second call returns at once, without waiting for the status
    // check of the first.
    if (this.isInitialized) return;
    this.isInitialized = true;
    this.adapter = adapter;
    clearState(AuthStatus.LOADING);
    adapter.watchSessionEnd?.(() => {
      // After reset or a change of adapter, the old one may still report; its session is no longer
      // the one in the state.
      if (this.adapter !== adapter) return;
      // Answers still under way for the ended session are dropped by this. Nothing was opened, so
      // `opened` stays.
      this.turn += 1;
      clearState();
    });
    try {
      // Not awaited, so slow preparations do not delay the status check. The catch here takes a
      // rejection, the outer one a direct throw.
      void Promise.resolve(adapter.onInit()).catch(() => undefined);
    } catch {
      // Preparations of the adapter never keep the player from logging in.
    }
    await this.checkAuthStatus();
  }

  reset(): void {
    // Raises both counters, so neither a late answer nor the end of a running logout writes into
    // the state after the reset.
    this.begin();
    clearTimeout(this.profileRetry);
    this.isInitialized = false;
    this.adapter = null;
    clearState(AuthStatus.LOADING);
  }

  /**
   * Failures end in the error state and not with the caller, even a missing adapter. The turn is
   * only read, because a check neither opens nor ends a session.
   */
  async checkAuthStatus(): Promise<void> {
    const turn = this.turn;
    try {
      if (!this.adapter) throw new Error('Auth adapter not initialized');
      const answer = await this.adapter.onGetAuthStatus();
      // The adapter may answer with a bare status or with a record that brings user and session
      // along; the latter saves the profile request.
      const record = typeof answer === 'string' ? { status: answer } : answer;
      if (record.status !== AuthStatus.AUTHENTICATED) {
        if (turn === this.turn) clearState(record.status);
        return;
      }
      const whole = 'user' in record && record.user ? record : null;
      const user = whole?.user ?? (await this.adapter.onGetUserDetails());
      // The profile request may have taken a while, so ownership is checked again after it.
      if (turn !== this.turn) return;
      if (whole) {
        const { sessionToken = null, sessionStartsAt = null } = whole;
        setAuthenticated(user, { sessionToken, sessionStartsAt });
      } else setAuthenticated(user, { sessionToken: null });
      this.followUpProfile(isFallbackUser(user));
    } catch (error) {
      if (turn === this.turn) setErrorState(error);
    }
  }

  async login(credentials: LoginCredentials): Promise<LoginResult> {
    const adapter = this.checkInitialized();
    // Checked before the session is touched: a blank field throws and leaves the state as it was.
    required(credentials.username, 'Username is required');
    required(credentials.password, 'Password is required');
    return this.openSession(
      adapter,
      () => adapter.onLogin(credentials),
      'CoreAuth: Login succeeded but get user details failed:',
    );
  }

  async completeLoginMfa(input: LoginMfaInput): Promise<LoginResult> {
    const adapter = this.checkInitialized();
    if (!adapter.completeLoginMfa) {
      throw new AuthValidationError('This auth adapter does not support login MFA completion.');
    }
    return this.openSession(
      adapter,
      () => adapter.completeLoginMfa!(input),
      'CoreAuth: Login MFA succeeded but get user details failed:',
    );
  }

  /**
   * Opens no session, so neither the turn nor the state changes.
   */
  async resendLoginMfaPush(input: ResendLoginMfaInput): Promise<{ id: string }> {
    const adapter = this.checkInitialized();
    if (!adapter.resendLoginMfaPush) {
      throw new AuthValidationError('This auth adapter does not support login MFA resend.');
    }
    return adapter.resendLoginMfaPush(input);
  }

  async logout(options: { logoutMethod?: string } = {}): Promise<void> {
    const adapter = this.checkInitialized();
    this.turn += 1;
    // Only a newer opening may keep this logout from clearing the state. With login, logout, login
    // the counters go 1/1, 1/2, 2/3 (opened/turn): the first logout finds 2 instead of 1 and
    // leaves the state alone.
    const opened = this.opened;
    // Taken before the state is emptied; the report at the end needs them.
    const { sessionToken, sessionStartsAt } = authState.peek();
    const screenName = currentScreenName();
    authState.status.set(AuthStatus.LOADING);
    this.logoutsRunning += 1;
    try {
      // Started inside then, so an adapter that throws directly fails like one that rejects, and
      // the finally block does its work in both cases.
      const work = Promise.resolve().then(() => adapter.onLogout());
      await withTimeout(work, Auth.LOGOUT_TIMEOUT_MS, () => new AuthAdapterTimeoutError());
    } finally {
      this.logoutsRunning -= 1;
      // A login that began meanwhile has already emptied the state and now owns it.
      if (opened === this.opened) clearState();
      const logoutMethod = options.logoutMethod ?? 'voluntary';
      // Reported after a failed or timed-out logout too, and also when a newer login already owns
      // the state.
      trackLogout({ sessionToken, sessionStartsAt, logoutMethod, screenName });
    }
  }

  /** Adopts a session that was opened elsewhere: after an activation in another state. */
  async setToken(
    token: string,
    playerId: string,
    sessionStartsAt?: string,
    lastLoginDatetime?: string | null,
  ): Promise<void> {
    const adapter = this.checkInitialized();
    required(token, 'Token is required');
    required(playerId, 'Player ID is required');
    // Comes after the checks, so a blank token or player id does not disturb the current session.
    const turn = this.begin();
    authState.status.set(AuthStatus.LOADING);
    try {
      await adapter.onSetToken?.(token, playerId, sessionStartsAt, lastLoginDatetime);
      // Overtaken by another login or logout: ends quietly, whereas login throws in that case.
      if (turn !== this.turn) return;
      assignSession({ sessionToken: token, playerId, sessionStartsAt });
    } catch (error) {
      if (turn === this.turn) setErrorState(error);
      throw error;
    }
    // Confirms the adopted session and loads its profile. A failure here shows in the state; the
    // promise still resolves.
    await this.checkAuthStatus();
  }

  async clearSessionForHandoff(): Promise<void> {
    const adapter = this.checkInitialized();
    const turn = this.begin();
    // If this fails, the caller gets the error and the state is left uncleared.
    await adapter.onClearSession?.();
    if (turn === this.turn) clearForHandoff();
  }

  clearPendingCsaLogin(): void {
    authState.assign({ csaInfo: null, tempAuthToken: null });
  }

  /**
   * A failed profile request is not passed to the caller; a successful one also settles whether
   * the retry timer goes on.
   */
  async refreshUser(): Promise<void> {
    const adapter = this.checkInitialized();
    const turn = this.turn;
    try {
      const user = await adapter.onGetUserDetails();
      if (turn !== this.turn) return;
      setAuthenticated(user);
      this.followUpProfile(isFallbackUser(user));
    } catch (error) {
      // The player keeps the profile that is there, unless the refusal has ended the session.
      if (turn === this.turn && isTokenRefused(error)) await this.checkAuthStatus();
    }
  }

  async clearAccountClosed(): Promise<void> {
    await this.checkInitialized().onClearAccountClosed?.();
    await this.refreshUser();
  }

  getAuthStatus(): AuthStatus {
    this.checkInitialized();
    return authState.peek().status;
  }

  getUserDetails(): User | null {
    this.checkInitialized();
    return authState.peek().user;
  }

  async forgotPassword(email: string): Promise<unknown> {
    const adapter = this.checkInitialized();
    required(email, 'Email is required');
    return adapter.onForgotPassword(email);
  }

  async forgotEmail(phone: string, options?: { mfaId?: string }): Promise<{ email: string }> {
    const adapter = this.checkInitialized();
    required(phone, 'Phone number is required');
    return adapter.onForgotEmail(phone, options);
  }

  /**
   * Answers null where the adapter is missing or lacks the feature, while the two getters below
   * throw.
   */
  getIdentityMfaApi(): IdentityApi | null {
    return this.adapter?.getIdentityMfaApi?.() ?? null;
  }

  getPlayerApi(): PlayerApi {
    const api = this.adapter?.getPlayerApi?.();
    if (api) return api;
    throw new Error('Auth not initialized with an adapter that supports getPlayerApi');
  }

  getGlobalAccountsApi(): GlobalAccountsApi {
    const api = this.adapter?.getGlobalAccountsApi?.();
    if (api) return api;
    throw new Error('Auth not initialized with an adapter that supports getGlobalAccountsApi');
  }

  private checkInitialized(): AuthAdapter {
    if (!this.isInitialized || !this.adapter) throw new AuthNotInitializedError();
    return this.adapter;
  }

  /**
   * For whatever opens or replaces a session. The returned turn is what the caller compares after
   * each wait.
   */
  private begin(): number {
    this.opened += 1;
    this.turn += 1;
    return this.turn;
  }

  /**
   * Shared by login and its code step. A result with player id, session id and token is a complete
   * session and gets its profile. An incomplete one with csaInfo and tempAuthToken is kept as
   * pending and returned before any login event. Whatever else comes is stored by setSessionOnly.
   */
  private async openSession(
    adapter: AuthAdapter,
    ask: () => Promise<LoginResult>,
    warning: string,
  ): Promise<LoginResult> {
    // A logout still waiting for the platform must not leave its player in the state meanwhile.
    if (this.logoutsRunning > 0) clearState(AuthStatus.LOADING);
    const turn = this.begin();
    authState.status.set(AuthStatus.LOADING);
    try {
      const result = await ask();
      this.stillWanted(turn);
      const complete = Boolean(result.playerId && result.sessionId && result.sessionToken);
      if (!complete && result.csaInfo && result.tempAuthToken) {
        setPendingCsaLogin(result);
        return result;
      }
      if (complete) {
        assignSession({ sessionToken: result.sessionToken, playerId: result.playerId });
        const user = await this.userAfterLogin(adapter, result, warning);
        // A logout during the profile request must win, or its player would reappear.
        this.stillWanted(turn);
        const { sessionToken, sessionStartsAt = null } = result;
        setAuthenticated(user, { sessionToken, sessionStartsAt });
        authState.csaInfo.set(result.csaInfo ?? null);
        this.followUpProfile(isFallbackUser(user));
      } else setSessionOnly(result);
      logAuthEvent('login', { playerId: result.playerId || '' });
      return result;
    } catch (error) {
      // When overtaken, the caller still gets the error but the newer session's state is not
      // touched.
      if (turn === this.turn) setErrorState(error);
      throw error;
    }
  }

  /**
   * A profile that cannot be read does not undo the login: unless the token was refused, a
   * substitute user is built from the result and the retry replaces it later.
   */
  private async userAfterLogin(adapter: AuthAdapter, result: LoginResult, warning: string) {
    try {
      return await adapter.onGetUserDetails();
    } catch (error) {
      // A session that the platform refuses at once is none.
      if (isTokenRefused(error)) throw loginFailed();
      console.warn(warning, error);
      return fallbackUser({ id: result.playerId, globalId: result.userName });
    }
  }

  /** The fallback user has no name and no permissions, so the profile is asked for until it comes. */
  private followUpProfile(isMissing: boolean): void {
    // At most one retry waits at a time, so each new call replaces the timer before it.
    clearTimeout(this.profileRetry);
    this.isProfileMissing = isMissing;
    if (!isMissing) return;
    const turn = this.turn;
    const isDue = () => turn === this.turn && this.isProfileMissing && authState.user.peek() !== null;
    this.profileRetry = setTimeout(async () => {
      if (isDue()) await this.refreshUser();
      // Asked again because refreshUser may have brought the profile, or the session may have
      // ended during the request. Only if neither happened does the next interval start.
      if (isDue()) this.followUpProfile(true);
    }, Auth.PROFILE_RETRY_MS);
  }

  /**
   * Throws instead of returning, so an overtaken login fails for its caller and does not pass for
   * a success.
   */
  private stillWanted(turn: number): void {
    if (turn !== this.turn) throw loginFailed();
  }
}
