/*
 * Turns a player's credentials, and a one-time code where the platform wants one, into a
 * LoginResult. Both ways in run their requests inside `ask`, which takes a turn and cleans up
 * after a failure, and then hand the answer to `accept`. That opens the session or, if there is
 * none, returns a result with which an account can be activated. A demand for a code leaves
 * withPassword as an error; the caller comes back through withCode with the same credentials and
 * the challenge's mfaId.
 */
import { ApiGatewayClient, RequestFailedError } from '@varantis/core-networking';
import { AuthValidationError, toError } from '../errors/authErrors';
import { loginFailed } from '../errors/loginFailed';
import type { LoginCredentials, LoginMfaInput, LoginResult, ResendLoginMfaInput } from '../facade/adapter';
import type { IdentityApi } from '../identity/createIdentityApi';
import { extractHttpStatus } from '../requests/extractHttpStatus';
import type { AuthFlowDebugLog } from '../state/debugLog';
import { readDeviceFraudFootprint } from './deviceFraudFootprint';
import { codeRequired, loginUnanswered, wrongCode } from './loginRefusals';
import { readLoginResponse, type LoginAnswer } from './loginResponse';
import type { PamSession } from './PamSession';
import { wrapGatewayMfaError, wrapLoginError } from './wrapErrors';

/** From the player's credentials to a session: the password, the one-time code, the device. */
export class PamLogin {
  /** Sent in place of what the device says about itself. */
  deviceFootprint?: object;
  /**
   * Undefined means that the device is read; null is a value of its own and is sent as it stands.
   */
  deviceFraudFootprint?: object | null;

  constructor(
    private readonly session: PamSession,
    private readonly identityApi: IdentityApi,
    private readonly log: AuthFlowDebugLog,
  ) {}

  async withPassword(credentials: LoginCredentials): Promise<LoginResult> {
    const answer = await this.ask('login: error', async () => {
      const body = await this.requestLogin(credentials);
      const read = readLoginResponse(body);
      // A session settles the matter, so this comes before the question of a code.
      if (read.session) return read;
      if (read.needsCode) throw codeRequired(body);
      // Activating an account takes both csaInfo and idToken; if either is missing, the login has
      // failed.
      if (!read.csaInfo || !read.idToken) throw loginFailed(body);
      return read;
    });
    return this.accept(answer, credentials.username);
  }

  async withCode(input: LoginMfaInput): Promise<LoginResult> {
    const answer = await this.ask('loginMfa: error', async () => {
      const mfaIdHeader = input.mfaId?.trim();
      // Checked inside `ask`, so a missing id is logged and clears the session like any other
      // failed login.
      if (!mfaIdHeader) {
        throw new AuthValidationError('Login MFA requires mfaId from the login challenge response.');
      }
      // The code is verified first; the login is then repeated with the id of the passed
      // challenge.
      await this.verifyCode(mfaIdHeader, input.code);
      const { credentials, disableMFA } = input;
      const body = await this.requestLogin(credentials, { disableMFA, mfaIdHeader });
      const read = readLoginResponse(body);
      // There is no further round of codes: without a session, the answer must allow an
      // activation.
      if (!read.session && !(read.csaInfo && read.idToken)) throw loginFailed(body);
      return read;
    });
    // Such an answer opens nothing that would replace a session stored earlier, so that one is
    // removed here.
    if (!answer.session) await this.session.clear();
    return this.accept(answer, input.credentials.username);
  }

  async resendCode({ mfaId, channel }: ResendLoginMfaInput): Promise<{ id: string }> {
    const challenge = mfaId?.trim();
    if (!challenge) throw new AuthValidationError('Login MFA resend requires mfaId.');
    // The bearer is dropped, but no turn is taken and the stored session stays, also when the
    // request fails.
    ApiGatewayClient.setAuthToken(null);
    try {
      const universe = this.session.universe();
      const { id } = await this.identityApi.pushLoginMfaResend({ mfaId: challenge, universe, channel });
      return { id };
    } catch (error) {
      throw await wrapGatewayMfaError(error);
    }
  }

  async getDeviceFootprint(): Promise<object> {
    return this.deviceFootprint ?? (await this.session.device.getDeviceFootprint());
  }

  getDeviceFraudFootprint(): object | null {
    return this.deviceFraudFootprint === undefined ? readDeviceFraudFootprint() : this.deviceFraudFootprint;
  }

  /**
   * Runs the requests of a login. A refusal clears the session before the caller hears of it. A
   * session that comes after the player has logged out or in anew is ended again.
   */
  private async ask(label: string, work: () => Promise<LoginAnswer>): Promise<LoginAnswer> {
    ApiGatewayClient.setAuthToken(null);
    // Taken before loading is awaited, so a logout or another login during that time already
    // outdates this one.
    const turn = this.session.takeTurn();
    try {
      await this.session.loaded;
      // Loading may have put a stored session's token back.
      ApiGatewayClient.setAuthToken(null);
      const answer = await work();
      if (this.session.isTurn(turn)) return answer;
      // The platform has opened a session that nobody wants any more. The throw below lands in
      // this method's own catch, where the outdated turn keeps the newer session from being
      // cleared.
      if (answer.session) this.session.endOnPlatform(answer.session.token);
      throw loginFailed();
    } catch (error) {
      const { name, message } = toError(error);
      this.log(label, { name, message, status: extractHttpStatus(error) });
      // Cleaned up before the throw, so the caller can start again at once.
      if (this.session.isTurn(turn)) await this.session.clear();
      throw await wrapLoginError(error);
    }
  }

  /**
   * On the password step `second` is empty, and neither of its fields is part of the request.
   */
  private async requestLogin(
    { username, password }: LoginCredentials,
    second: { disableMFA?: boolean; mfaIdHeader?: string } = {},
  ): Promise<unknown> {
    const request = this.identityApi.login({
      username,
      password,
      universe: this.session.universe(),
      deviceFootprint: await this.getDeviceFootprint(),
      deviceFraudFootprint: this.getDeviceFraudFootprint(),
      ...second,
    });
    // No timer of our own: it would also count the time that the player spends on a bot-control challenge.
    return request.catch((error: unknown) => {
      // A timeout is recognised by the name of the error's cause and becomes an error of its own;
      // others pass unchanged.
      const isTimeout = error instanceof RequestFailedError && (error.cause as Error | null)?.name === 'TimeoutError';
      throw isTimeout ? loginUnanswered() : error;
    });
  }

  private async verifyCode(mfaId: string, code: string): Promise<void> {
    const debugLog = this.log;
    const { succeeded } = await this.identityApi.authenticateMfaV1({ mfaId, code }, { debugLog });
    // Anything but a plain true, a missing field included, counts as a wrong code.
    if (succeeded !== true) throw wrongCode();
  }

  private async accept(answer: LoginAnswer, userName: string): Promise<LoginResult> {
    // Saved on both paths, with a session or without.
    if (answer.deviceFootprint) await this.session.store.saveDeviceFootprint(answer.deviceFootprint);
    return answer.session
      ? this.applySessionFromLoginResponse(answer, userName)
      : this.buildOfflineCsaAuthFromLoginResponse(answer, userName);
  }

  private async applySessionFromLoginResponse(answer: LoginAnswer, userName: string): Promise<LoginResult> {
    const { session, idToken, csaInfo } = answer;
    if (!session) throw new Error('applySessionFromLoginResponse: expected player.session');
    // Throws in a browser that can't store the session, so no result is returned for a session
    // that wasn't kept.
    await this.session.open(session);
    return {
      playerId: session.accountId,
      sessionId: session.id,
      sessionToken: session.token,
      sessionStartsAt: session.startsAt,
      tempAuthToken: idToken,
      csaInfo: csaInfo ?? undefined,
      userName,
    };
  }

  /** The player has no account in this state, and may activate one. */
  private buildOfflineCsaAuthFromLoginResponse(answer: LoginAnswer, userName: string): LoginResult {
    // The empty ids and token tell the caller that no session was opened. The fallback for csaInfo
    // serves the type: both ways in let an answer without a session through only if it has
    // csaInfo.
    return {
      playerId: '',
      sessionId: '',
      sessionToken: '',
      tempAuthToken: answer.idToken,
      csaInfo: answer.csaInfo ?? { registrations: [], ineligibleUniverses: [] },
      userName,
    };
  }
}
