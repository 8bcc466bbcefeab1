/*
 * Joins the auth facade to the stored session, the login flow and the identity API, which share
 * one PamSession. Logins are handed to PamLogin. onSetToken, onLogout and onClearSession take the
 * next turn before anything else, which outdates a login still under way. The status check goes
 * from the held token to a refusal by the platform and then to the player's details, and it ends
 * the session on a refusal, not on a mere failure to answer.
 */
import { withTimeout } from '@varantis/platform';
import { STATUS_CHECK_TIMEOUT_MS } from '../choices';
import { AuthValidationError } from '../errors/authErrors';
import { loginFailed } from '../errors/loginFailed';
import type {
  AuthAdapter,
  AuthStatusRecord,
  LoginCredentials,
  LoginMfaInput,
  LoginResult,
  ResendLoginMfaInput,
} from '../facade/adapter';
import { createIdentityApi, type IdentityApi } from '../identity/createIdentityApi';
import { setMfaHttpDebugLog } from '../identity/mfaHttpDebugLog';
import type { GlobalAccountsApi } from '../players/createGlobalAccountsApi';
import type { PlayerApi } from '../players/createPlayerApi';
import { pamDiffusionState } from '../push/pamDiffusionState';
import { globalBaseUrl } from '../requests/baseUrls';
import { isTokenRefused } from '../requests/extractHttpStatus';
import {
  isTimeLimitLogoutHeldBack,
  timeLimitDeferralService,
  timeLimitDeferralState$,
} from '../timeLimit/timeLimitDeferral';
import { authState } from '../state/authState';
import { createAuthFlowDebugLog, isAuthFlowDebugEnabled, type AuthFlowDebugLog } from '../state/debugLog';
import { AuthStatus, type User } from '../state/types';
import { decideColdStart } from './decideColdStart';
import { isUsableSession } from './identityValues';
import { mapPlayerDetailsToUser } from './mapPlayerDetailsToUser';
import { PamLogin } from './PamLogin';
import { PamSession } from './PamSession';
import { explainLostSession, findRefusal, readEndReason, standInUser, waitForPushedEnd } from './statusCheck';

interface PamAuthAdapterOptions {
  /** Ends a stored session when the player closed the app by hand. */
  clearSessionOnInit?: boolean;
  /**
   * Left out, it follows isAuthFlowDebugEnabled(); when on, it also turns on the log of the MFA
   * requests.
   */
  debugAuthFlows?: boolean;
}

/** The player-account platform behind the auth facade. */
export class PamAuthAdapter implements AuthAdapter {
  /**
   * Works on the same PamSession as this adapter, so a session that it opens is the one that the
   * status check reads.
   */
  readonly login: PamLogin;
  private readonly log: AuthFlowDebugLog;
  private readonly identityApi: IdentityApi;
  private readonly session: PamSession;

  constructor(options: PamAuthAdapterOptions = {}) {
    const { clearSessionOnInit = false, debugAuthFlows = isAuthFlowDebugEnabled() } = options;
    this.log = createAuthFlowDebugLog(debugAuthFlows, 'CoreAuth/PAM');
    this.identityApi = createIdentityApi({ baseUrl: globalBaseUrl, debugAuthFlows });
    if (debugAuthFlows) setMfaHttpDebugLog(createAuthFlowDebugLog(true, 'CoreAuth/MFA'));
    // Creating the session starts its loading at once, so whether the stored one is wiped must be
    // decided here and not in onInit.
    this.session = new PamSession(this.log, decideColdStart(clearSessionOnInit, this.log));
    this.login = new PamLogin(this.session, this.identityApi, this.log);
  }

  /** The device id must be known before the first request; loading takes care of it. */
  async onInit(): Promise<void> {
    await this.session.loaded;
  }

  /**
   * The reason is set before the listener runs, so the listener can already read it. By then
   * PamSession has taken a turn and begun to clear.
   */
  watchSessionEnd(listener: () => void): void {
    this.session.followOtherTabs(() => {
      const { logoutReason } = pamDiffusionState;
      // Why the other tab did it is not known here, unless the platform has said so already.
      if (!logoutReason.peek()) logoutReason.set('unknown');
      listener();
    });
  }

  onLogin(credentials: LoginCredentials): Promise<LoginResult> {
    return this.login.withPassword(credentials);
  }

  completeLoginMfa(input: LoginMfaInput): Promise<LoginResult> {
    return this.login.withCode(input);
  }

  resendLoginMfaPush(input: ResendLoginMfaInput): Promise<{ id: string }> {
    return this.login.resendCode(input);
  }

  async onGetAuthStatus(): Promise<AuthStatus | AuthStatusRecord> {
    await this.session.loaded;
    const { store } = this.session;
    // Kept in a local because a logout or a new login may change the store during the awaits
    // below.
    const token = store.sessionToken;
    if (!token) return AuthStatus.UNAUTHENTICATED;
    if (await this.isSessionEnded(token)) return AuthStatus.UNAUTHENTICATED;
    // While a time-limit logout is held back, the user already in memory is the answer and no
    // details are requested. Without such a user the check goes on as usual.
    const playing = isTimeLimitLogoutHeldBack() ? authState.user.peek() : null;
    if (playing) return this.authenticated(playing);
    try {
      const details = this.onGetUserDetails();
      const late = () => new Error('The player details did not arrive in time.');
      return this.authenticated(await withTimeout(details, STATUS_CHECK_TIMEOUT_MS, late));
    } catch (error) {
      if (isTokenRefused(error) || store.sessionToken !== token) return AuthStatus.UNAUTHENTICATED;
      return this.authenticated(standInUser(store, error));
    }
  }

  async onGetUserDetails(): Promise<User> {
    const { store } = this.session;
    const token = store.sessionToken;
    if (!token) throw new Error('Not authenticated');
    try {
      const api = await this.getOrCreatePlayerApi();
      return mapPlayerDetailsToUser(await api.getDetails(store.playerId ?? ''), store);
    } catch (error) {
      // A refusal of an earlier session says nothing about the one held now.
      const isOurs = store.sessionToken === token && !isTimeLimitLogoutHeldBack();
      // Cleared before the error is passed on, so a caller that hears of the refusal finds no
      // session left. Other errors leave the session as it is.
      if (isTokenRefused(error) && isOurs) await this.clearAuthState();
      throw error;
    }
  }

  async onSetToken(
    token: string,
    playerId: string,
    sessionStartsAt?: string,
    lastLoginDatetime?: string | null,
  ): Promise<void> {
    // Taken before the first await, so an answer to a login that is still running can no longer
    // replace this token.
    this.session.takeTurn();
    await this.session.loaded;
    // An unusable token or player id also ends the session held until now.
    if (!isUsableSession(token, playerId)) {
      await this.clearAuthState();
      throw loginFailed();
    }
    await this.session.adopt(token, playerId, sessionStartsAt);
    // Undefined leaves the stored date alone, while null is saved. If adopt throws, this is not
    // reached.
    if (lastLoginDatetime !== undefined) await this.session.store.saveLastLoginDatetime(lastLoginDatetime);
  }

  async onLogout(): Promise<void> {
    // Comes before the token check: even with nothing to end here, a login under way must not open
    // a session after the logout.
    this.session.takeTurn();
    const token = this.session.store.sessionToken;
    if (!token) return;
    // The token is read before the store is cleared, and the platform's answer isn't awaited, so
    // the local logout goes through without a connection.
    this.session.endOnPlatform(token);
    await this.clearAuthState();
  }

  /**
   * Unlike onLogout, this clears the session here without telling the platform.
   */
  async onClearSession(): Promise<void> {
    this.session.takeTurn();
    await this.clearAuthState();
  }

  onClearAccountClosed(): Promise<void> {
    return this.session.store.saveAccountIsClosed(false);
  }

  /** Sends the code with which a new password can be set. */
  onForgotPassword(email: string): Promise<unknown> {
    return this.identityApi.pushMfaCodeV1({
      userIdentifier: { email: email.trim() },
      universe: this.session.universe(),
      channel: 'email',
    });
  }

  async onForgotEmail(phone: string, options: { mfaId?: string } = {}): Promise<{ email: string }> {
    if (!phone.trim()) throw new AuthValidationError('Phone number is required');
    // Up to ten digits are taken as a number without country code: '(212) 555-0100' becomes
    // '+12125550100', and '1 212 555 0100' gives the same.
    const digits = phone.replace(/\D/g, '');
    const { email } = await this.identityApi.forgotEmail({
      phoneNumber: { phone: digits.length <= 10 ? `+1${digits}` : `+${digits}` },
      regionCode: this.session.universe(),
      mfaId: options.mfaId,
    });
    return { email };
  }

  getIdentityMfaApi(): IdentityApi {
    return this.identityApi;
  }

  getPlayerApi(): PlayerApi {
    return this.session.getPlayerApi();
  }

  getGlobalAccountsApi(): GlobalAccountsApi {
    return this.session.getGlobalAccountsApi();
  }

  /**
   * Waits for loading first, because the client takes its universe from the jurisdiction, which
   * may still be being restored.
   */
  private async getOrCreatePlayerApi(): Promise<PlayerApi> {
    await this.session.loaded;
    return this.getPlayerApi();
  }

  private clearAuthState(): Promise<void> {
    return this.session.clear();
  }

  /**
   * True means that this token no longer counts as a session here. The hold and the token are
   * looked at again after the waiting, since both can change in the meantime.
   */
  private async isSessionEnded(token: string): Promise<boolean> {
    if (isTimeLimitLogoutHeldBack()) return false;
    const refusal = await findRefusal(this.log);
    if (!refusal) return false;
    await waitForPushedEnd(token);
    if (isTimeLimitLogoutHeldBack()) return false;
    // The token was removed or replaced during the wait, so there is nothing of this session left
    // to explain or clear.
    if (this.session.store.sessionToken !== token) return true;
    const reason = await readEndReason(refusal, token);
    // A time limit reached in the middle of a game doesn't end the session here: the deferral
    // service gets the request, and the player stays logged in.
    if (reason === 'time-limit-reached' && timeLimitDeferralState$.gameSessionActive.peek()) {
      await timeLimitDeferralService.requestTimeLimitLogout();
      return false;
    }
    // The reason goes out while the session is still held; clearing comes last.
    await explainLostSession(reason);
    await this.clearAuthState();
    return true;
  }

  private authenticated(user: User): AuthStatusRecord {
    const { sessionToken, playerId, sessionStartsAt } = this.session.store;
    return { status: AuthStatus.AUTHENTICATED, user, sessionToken, playerId, sessionStartsAt };
  }
}
