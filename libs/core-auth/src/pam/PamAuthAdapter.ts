/*
 * Logs players in and out against the platform and answers whether a stored session still holds.
 * The constructor starts loading the stored session, and the login and status paths wait for that
 * before they send anything. A login runs through begin, ask and accept: take a turn, send the
 * requests, then store the session or return a result without one. The session lives in two places
 * that must change together, the store and the gateway's bearer token; clearAuthState empties
 * both.
 */
import { getCurrentApiUniverse, jurisdictionRestoring$ } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { when } from '@varantis/state';
import { LOGIN_TIMEOUT_MS, STATUS_CHECK_TIMEOUT_MS } from '../choices';
import { AuthValidationError, toError } from '../errors/authErrors';
import { loginFailed } from '../errors/loginFailed';
import type {
  AuthAdapter,
  AuthStatusRecord,
  LoginCredentials,
  LoginMfaInput,
  LoginResult,
  ResendLoginMfaInput,
} from '../facade/adapter';
import { withTimeout } from '../facade/withTimeout';
import { createIdentityApi, type IdentityApi } from '../identity/createIdentityApi';
import { createGlobalAccountsApi, type GlobalAccountsApi } from '../players/createGlobalAccountsApi';
import { createPlayerApi, type PlayerApi } from '../players/createPlayerApi';
import { globalBaseUrl, regionBaseUrl } from '../session/baseUrls';
import { createSessionApi } from '../session/createSessionApi';
import { extractHttpStatus } from '../session/extractHttpStatus';
import { isTimeLimitLogoutHeldBack } from '../session/timeLimitDeferral';
import { authState } from '../state/authState';
import {
  createAuthFlowDebugLog,
  isAuthFlowDebugEnabled,
  type AuthFlowDebugLog,
} from '../state/debugLog';
import { AuthStatus, type User } from '../state/types';
import { decideColdStart } from './decideColdStart';
import { DeviceIdentity } from './DeviceIdentity';
import { readDeviceFraudFootprint } from './deviceFraudFootprint';
import { codeRequired, loginUnanswered, wrongCode } from './loginRefusals';
import { readLoginResponse, type LoginAnswer } from './loginResponse';
import { mapPlayerDetailsToUser } from './mapPlayerDetailsToUser';
import { SessionStore } from './SessionStore';
import { explainLostSession, isSessionKnown, standInUser } from './statusCheck';
import { wrapGatewayMfaError, wrapLoginError } from './wrapErrors';

export interface PamAuthAdapterOptions {
  /** Ends a stored session when the player closed the app by hand. */
  clearSessionOnInit?: boolean;
  debugAuthFlows?: boolean;
}

/**
 * An error without an HTTP status becomes 0 and is no refusal, so timeouts and lost connections do
 * not end a session.
 */
const isRefused = (error: unknown): boolean => [401, 403].includes(extractHttpStatus(error) ?? 0);

/**
 * The player-account platform behind the auth facade. Every answer belongs to the login that asked
 * for it (`turn`): one that arrives after a logout or a newer login changes nothing.
 */
export class PamAuthAdapter implements AuthAdapter {
  /**
   * Values set here replace what the device reports. For the fraud footprint null is such a value
   * too, and only undefined leads to a fresh read.
   */
  deviceFootprint?: object;
  deviceFraudFootprint?: object | null;
  private readonly store = new SessionStore();
  private readonly device = new DeviceIdentity(this.store);
  private readonly log: AuthFlowDebugLog;
  private readonly identityApi: IdentityApi;
  /**
   * Settles once the stored session, the device id and the jurisdiction are ready. Methods that
   * depend on these await it first.
   */
  private readonly loaded: Promise<void>;
  private playerApi: PlayerApi | null = null;
  private globalAccountsApi: GlobalAccountsApi | null = null;
  /**
   * Grows with each login attempt, token hand-over, logout and session clearing. Example: login A
   * takes turn 1 and login B turn 2; when A's answer arrives, 1 no longer equals 2 and the answer
   * is dropped.
   */
  private turn = 0;

  constructor(options: PamAuthAdapterOptions = {}) {
    const { clearSessionOnInit = false, debugAuthFlows = isAuthFlowDebugEnabled() } = options;
    this.log = createAuthFlowDebugLog(debugAuthFlows, 'CoreAuth/PAM');
    this.identityApi = createIdentityApi({ baseUrl: globalBaseUrl, debugAuthFlows });
    this.loaded = this.load(decideColdStart(clearSessionOnInit, this.log));
  }

  /** The device id must be known before the first request; loading takes care of it. */
  async onInit(): Promise<void> {
    await this.loaded;
  }

  /**
   * A session wins over everything else in the answer. Without one, a demand for a code is thrown
   * as an error, and an answer with csaInfo passes as a login without a session. The throws sit
   * inside the callback so that ask clears the state and wraps them.
   */
  async onLogin(credentials: LoginCredentials): Promise<LoginResult> {
    const turn = this.begin();
    const answer = await this.ask(turn, 'login: error', async () => {
      const body = await this.requestLogin(credentials);
      const read = readLoginResponse(body);
      if (read.session) return read;
      if (read.needsCode) throw codeRequired(body);
      if (!read.csaInfo) throw loginFailed(body);
      return read;
    });
    return this.accept(answer, credentials.username);
  }

  /**
   * Checks the code first and then repeats the whole login, with the challenge id as a header. A
   * wrong code therefore stops before the credentials are sent again.
   */
  async completeLoginMfa(input: LoginMfaInput): Promise<LoginResult> {
    const turn = this.begin();
    const answer = await this.ask(turn, 'loginMfa: error', async () => {
      const mfaId = input.mfaId?.trim();
      if (!mfaId) {
        throw new AuthValidationError('Login MFA requires mfaId from the login challenge response.');
      }
      await this.verifyCode(mfaId, input.code);
      const body = await this.requestLogin(input.credentials, {
        disableMFA: input.disableMFA,
        mfaIdHeader: mfaId,
      });
      const read = readLoginResponse(body);
      if (!read.session && !read.csaInfo) throw loginFailed(body);
      return read;
    });
    // With csaInfo alone there is no new session, so what is left of an earlier one must go before
    // the result is handed out.
    if (!answer.session) await this.clearAuthState();
    return this.accept(answer, input.credentials.username);
  }

  /**
   * Takes no turn and bypasses ask: a failed resend leaves the pending login and the stored
   * session alone. The bearer is still removed, so the request goes out without an earlier
   * session's token.
   */
  async resendLoginMfaPush({ mfaId, channel }: ResendLoginMfaInput): Promise<{ id: string }> {
    const challenge = mfaId?.trim();
    if (!challenge) throw new AuthValidationError('Login MFA resend requires mfaId.');
    ApiGatewayClient.setAuthToken(null);
    try {
      const universe = this.universe();
      const { id } = await this.identityApi.pushLoginMfaResend({ mfaId: challenge, universe, channel });
      return { id };
    } catch (error) {
      throw await wrapGatewayMfaError(error);
    }
  }

  async onGetAuthStatus(): Promise<AuthStatus | AuthStatusRecord> {
    await this.loaded;
    const token = this.store.sessionToken;
    if (!token) return AuthStatus.UNAUTHENTICATED;
    // While a time-limit logout is held back the platform is not asked, since its refusal would
    // end the session early. This needs a user in memory; without one the normal checks run.
    const playing = isTimeLimitLogoutHeldBack() ? authState.user.peek() : null;
    if (playing) return this.authenticated(playing);
    if (await this.isSessionEnded(token)) return AuthStatus.UNAUTHENTICATED;
    try {
      const details = this.onGetUserDetails();
      const late = () => new Error('The player details did not arrive in time.');
      return this.authenticated(await withTimeout(details, STATUS_CHECK_TIMEOUT_MS, late));
    } catch (error) {
      // onGetUserDetails may already have cleared the store after a refusal, and a logout or new
      // login may have replaced the token during the wait. In both cases this answer no longer
      // describes the session held now.
      if (isRefused(error) || this.store.sessionToken !== token) return AuthStatus.UNAUTHENTICATED;
      return this.authenticated(standInUser(this.store, error));
    }
  }

  /**
   * Remembers the token before the request so that a refusal can be matched to its session. The
   * error is rethrown whether or not the state was cleared.
   */
  async onGetUserDetails(): Promise<User> {
    const token = this.store.sessionToken;
    if (!token) throw new Error('Not authenticated');
    try {
      const api = await this.getOrCreatePlayerApi();
      return this.mapPlayerDetailsToUser(await api.getDetails(this.store.playerId ?? ''));
    } catch (error) {
      // A refusal of an earlier session says nothing about the one held now.
      const isOurs = this.store.sessionToken === token && !isTimeLimitLogoutHeldBack();
      if (isRefused(error) && isOurs) await this.clearAuthState();
      throw error;
    }
  }

  async onSetToken(
    token: string,
    playerId: string,
    sessionStartsAt?: string,
    lastLoginDatetime?: string | null,
  ): Promise<void> {
    // Counted before the wait, so a login still under way is outdated at once.
    this.turn += 1;
    // Loading writes stored values into the same memory fields; opening the session earlier would
    // let them overwrite the new token.
    await this.loaded;
    this.dropClients();
    // The store changes its memory before its first wait, so the store and the gateway both hold
    // the new token while the device is still writing.
    const saved = this.store.open(token, playerId, sessionStartsAt);
    ApiGatewayClient.setAuthToken(token);
    await saved;
    // undefined keeps the stored date, whereas null erases it.
    if (lastLoginDatetime !== undefined) await this.saveLastLoginDatetime(lastLoginDatetime);
  }

  /** The platform hears of it, but nobody waits for its answer. */
  async onLogout(): Promise<void> {
    // Raised even when no token is held, because a login may still be waiting for its answer and
    // must not open a session after the logout.
    this.turn += 1;
    const token = this.store.sessionToken;
    if (!token) return;
    this.endOnPlatform(token);
    await this.clearAuthState();
  }

  /**
   * Same local effect as a logout, but the platform is not told.
   */
  async onClearSession(): Promise<void> {
    this.turn += 1;
    await this.clearAuthState();
  }

  onClearAccountClosed(): Promise<void> {
    return this.saveAccountIsClosed(false);
  }

  /** Sends the code with which a new password can be set. */
  onForgotPassword(email: string): Promise<unknown> {
    return this.identityApi.pushMfaCodeV1({
      userIdentifier: { email: email.trim() },
      universe: this.universe(),
      channel: 'email',
    });
  }

  async onForgotEmail(phone: string, options: { mfaId?: string } = {}): Promise<{ email: string }> {
    if (!phone.trim()) throw new AuthValidationError('Phone number is required');
    // Ten digits or fewer get the prefix +1, longer numbers only a plus: '(555) 123-4567' and '1
    // 555 123 4567' both become +15551234567.
    const digits = phone.replace(/\D/g, '');
    const { email } = await this.identityApi.forgotEmail({
      phoneNumber: { phone: digits.length <= 10 ? `+1${digits}` : `+${digits}` },
      regionCode: this.universe(),
      mfaId: options.mfaId,
    });
    return { email };
  }

  getIdentityMfaApi(): IdentityApi {
    return this.identityApi;
  }

  /**
   * Does not wait for loading. While the universe is still empty each call builds a new client,
   * and the first one made with a universe is kept until dropClients.
   */
  getPlayerApi(): PlayerApi {
    if (this.playerApi) return this.playerApi;
    const universe = this.universe();
    const api = createPlayerApi({
      baseUrl: regionBaseUrl,
      universe,
      platformHeaders: this.device.platformHeaders,
    });
    // A client made before the state is known would ask the wrong universe for good.
    if (universe) this.playerApi = api;
    return api;
  }

  getGlobalAccountsApi(): GlobalAccountsApi {
    this.globalAccountsApi ??= createGlobalAccountsApi({ baseUrl: globalBaseUrl });
    return this.globalAccountsApi;
  }

  /**
   * The way to a client that is sure to be built after the device id and jurisdiction have been
   * settled.
   */
  async getOrCreatePlayerApi(): Promise<PlayerApi> {
    await this.loaded;
    return this.getPlayerApi();
  }

  getOrCreateDeviceId(): Promise<string> {
    return this.device.getOrCreateDeviceId();
  }

  async getDeviceFootprint(): Promise<object> {
    return this.deviceFootprint ?? (await this.device.getDeviceFootprint());
  }

  getDeviceFraudFootprint(): object | null {
    return this.deviceFraudFootprint === undefined
      ? readDeviceFraudFootprint()
      : this.deviceFraudFootprint;
  }

  mapPlayerDetailsToUser(details: unknown): User {
    return mapPlayerDetailsToUser(details, this.store);
  }

  saveLastLoginDatetime(value: string | null | undefined): Promise<void> {
    return this.store.saveLastLoginDatetime(value);
  }

  saveAccountIsClosed(isClosed: boolean): Promise<void> {
    return this.store.saveAccountIsClosed(isClosed);
  }

  /**
   * The clients, the bearer and the store's memory are emptied before the first wait, so callers
   * that do not await it already see no session. Device id and footprint stay. The turn is left
   * alone: callers that must outdate a pending login raise it themselves.
   */
  async clearAuthState(): Promise<void> {
    this.dropClients();
    ApiGatewayClient.setAuthToken(null);
    await this.store.clear();
  }

  private async applySessionFromLoginResponse(answer: LoginAnswer, userName: string) {
    const { session } = answer;
    if (!session) throw new Error('applySessionFromLoginResponse: expected player.session');
    this.dropClients();
    // The bearer first: a logout that comes while the device still writes must find it to clear.
    ApiGatewayClient.setAuthToken(session.token);
    // All three calls change memory right away, and their device writes then share the store's
    // queue. Awaiting them together means the login resolves only after the entries were handled.
    const saved = [
      this.store.open(session.token, session.accountId, session.startsAt),
      this.saveLastLoginDatetime(session.lastLoginDatetime),
      this.saveAccountIsClosed(session.isClosed),
    ];
    await Promise.all(saved);
    return {
      playerId: session.accountId,
      sessionId: session.id,
      sessionToken: session.token,
      sessionStartsAt: session.startsAt,
      tempAuthToken: answer.idToken,
      csaInfo: answer.csaInfo ?? undefined,
      userName,
    };
  }

  /** The player has no account in this state, and may activate one. */
  private buildOfflineCsaAuthFromLoginResponse(answer: LoginAnswer, userName: string): LoginResult {
    return {
      playerId: '',
      sessionId: '',
      sessionToken: '',
      tempAuthToken: answer.idToken,
      csaInfo: answer.csaInfo ?? { registrations: [], ineligibleUniverses: [] },
      userName,
    };
  }

  /**
   * The footprint is saved with or without a session, since it belongs to the device and is sent
   * with the next login.
   */
  private async accept(answer: LoginAnswer, userName: string): Promise<LoginResult> {
    if (answer.deviceFootprint) await this.store.saveDeviceFootprint(answer.deviceFootprint);
    return answer.session
      ? this.applySessionFromLoginResponse(answer, userName)
      : this.buildOfflineCsaAuthFromLoginResponse(answer, userName);
  }

  /**
   * Removes the bearer so that login requests do not carry an earlier session's token, and
   * outdates the attempts before this one. The returned number must be passed on to ask.
   */
  private begin(): number {
    ApiGatewayClient.setAuthToken(null);
    this.turn += 1;
    return this.turn;
  }

  /** Runs the requests of a login. A refusal clears the session before the caller hears of it. */
  private async ask(turn: number, label: string, work: () => Promise<LoginAnswer>) {
    try {
      await this.loaded;
      // Loading may have put a stored session's token back.
      ApiGatewayClient.setAuthToken(null);
      const answer = await work();
      // An outdated answer may still have opened a session on the platform. That one is ended
      // there, and the throw below reports a failed login to its caller.
      if (turn === this.turn) return answer;
      if (answer.session) this.endOnPlatform(answer.session.token);
      throw loginFailed();
    } catch (error) {
      const { name, message } = toError(error);
      this.log(label, { name, message, status: extractHttpStatus(error) });
      // An outdated attempt must not clear anything: the state may by now belong to a newer login.
      if (turn === this.turn) await this.clearAuthState();
      throw await wrapLoginError(error);
    }
  }

  /**
   * The time limit covers the login request alone, as the footprint is read before the request
   * starts. The second argument carries the MFA fields and is empty on a first attempt.
   */
  private async requestLogin(
    { username, password }: LoginCredentials,
    second: { disableMFA?: boolean; mfaIdHeader?: string } = {},
  ): Promise<unknown> {
    const request = this.identityApi.login({
      username,
      password,
      universe: this.universe(),
      deviceFootprint: await this.getDeviceFootprint(),
      deviceFraudFootprint: this.getDeviceFraudFootprint(),
      ...second,
    });
    return withTimeout(request, LOGIN_TIMEOUT_MS, loginUnanswered);
  }

  private async verifyCode(mfaId: string, code: string): Promise<void> {
    const debugLog = this.log;
    const { succeeded } = await this.identityApi.authenticateMfaV1({ mfaId, code }, { debugLog });
    // Only a literal true passes; a missing field counts as a wrong code.
    if (succeeded !== true) throw wrongCode();
  }

  private async isSessionEnded(token: string): Promise<boolean> {
    if (await isSessionKnown(this.log)) return false;
    // The token changed while the keepalive was under way, so the verdict concerns an earlier
    // session. Returning here leaves the newer one in the store untouched.
    if (this.store.sessionToken !== token) return true;
    // The reason is set before the state is cleared, so it is already there when the session
    // disappears.
    await explainLostSession();
    await this.clearAuthState();
    return true;
  }

  private authenticated(user: User): AuthStatusRecord {
    const { sessionToken, playerId, sessionStartsAt } = this.store;
    return { status: AuthStatus.AUTHENTICATED, user, sessionToken, playerId, sessionStartsAt };
  }

  /**
   * Takes the token as an argument because callers clear the store right after, or never stored
   * it. Failures are only logged, so nothing is thrown back to the logout.
   */
  private endOnPlatform(token: string): void {
    createSessionApi({ baseUrl: regionBaseUrl })
      .logout(token)
      .then(() => this.log('onLogout: server logout ok'))
      .catch(() => this.log('onLogout: server logout failed'));
  }

  /**
   * The order matters: a wipe has to come before the read, or the old session would be loaded
   * again, and the bearer is set only once the store knows its token.
   */
  private async load(wipeFirst: boolean): Promise<void> {
    if (wipeFirst) await this.store.wipe();
    await this.store.load();
    if (this.store.sessionToken) ApiGatewayClient.setAuthToken(this.store.sessionToken);
    await this.device.getOrCreateDeviceId();
    // Addresses and universe follow the chosen state, which may still be read from the device.
    await when(() => !jurisdictionRestoring$.get());
  }

  /**
   * Forces the next getter call to build clients anew, with the universe that holds then.
   */
  private dropClients(): void {
    this.playerApi = null;
    this.globalAccountsApi = null;
  }

  private universe(): string {
    return getCurrentApiUniverse() ?? '';
  }
}
