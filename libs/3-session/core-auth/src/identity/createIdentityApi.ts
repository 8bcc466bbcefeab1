/*
 * Builds the client for logins, MFA codes, recovery, password changes and signup, and adds the
 * passkey calls to it. Each method shapes a path, headers and body and hands them to one of a few
 * inner helpers, which send the request and read the answer. MFA answers are checked against a
 * schema before they are returned, while login and signup answers come back as unknown and are for
 * the caller to examine. Apart from its configuration and log, the client holds no state: session
 * tokens and MFA ids are passed in with each call.
 */
import { createAuthFlowDebugLog } from '../state/debugLog';
import { formEncode } from './formEncode';
import { bearer, sendForJson, sendIdentity, type IdentityCall } from './identityRequest';
import { getMfaHttpDebugLog, type MfaHttpDebugLog } from './mfaHttpDebugLog';
import {
  MfaAttemptResponseSchema,
  MfaAuthRequestSchema,
  MfaPushRequestSchema,
  MfaPushResponseSchema,
  MfaV3ProofResponseSchema,
  PushMfaByMfaIdRequestSchema,
  type MfaAttemptResponse,
  type MfaChannel,
  type MfaPushRequest,
  type MfaPushResponse,
  type MfaV3ProofResponse,
  type UserIdentifier,
} from './mfaSchemas';
import { formatPhoneForPush } from './mfaWire';
import { createPasskeyCalls } from './passkeyCalls';

interface IdentityApiConfig {
  baseUrl: string | (() => string);
  universe?: string;
  /**
   * Turns on the client's own log, which serves login and pushLoginMfaResend; the other MFA calls
   * use the shared log or one passed in.
   */
  debugAuthFlows?: boolean;
}

interface IdentityLoginInput {
  username: string;
  password: string;
  universe?: string | null;
  regionCode?: string | null;
  deviceFootprint?: object | null;
  deviceFraudFootprint?: object | null;
  disableMFA?: boolean;
  mfaIdHeader?: string;
}

interface LogOption {
  debugLog?: MfaHttpDebugLog;
}

/**
 * Null, undefined and an empty string give no header at all, rather than an empty Mfa-Id.
 */
const mfaHeader = (mfaId: unknown): Record<string, string> =>
  typeof mfaId === 'string' && mfaId !== '' ? { 'Mfa-Id': mfaId } : {};

/**
 * Keeps an id or username within one part of the path: "a/b" becomes "a%2Fb" instead of adding a
 * level.
 */
const segment = encodeURIComponent;

function loginBody(input: IdentityLoginInput, configured?: string) {
  // The caller's universe wins, then the region code, then the configured one. Compare
  // forgotEmail, where the configured one comes first.
  const universe = input.universe ?? input.regionCode ?? configured;
  return {
    username: input.username,
    password: input.password,
    ...(universe ? { universe } : {}),
    ...(input.deviceFootprint ? { deviceFootprint: input.deviceFootprint } : {}),
    ...(input.deviceFraudFootprint ? { deviceFraudFootprint: input.deviceFraudFootprint } : {}),
    ...(input.disableMFA === undefined ? {} : { disableMFA: input.disableMFA }),
  };
}

/** The one client of the identity service. The base address is asked for anew at every request. */
export function createIdentityApi({ baseUrl, universe, debugAuthFlows }: IdentityApiConfig) {
  const ownLog: MfaHttpDebugLog | undefined = debugAuthFlows
    ? createAuthFlowDebugLog(true, 'CoreAuth/Identity')
    : undefined;
  const json = (call: IdentityCall) => sendForJson(baseUrl, call);
  // Looked up at each call, so a shared log that is set after the client was created is still
  // used.
  const logOf = (options?: LogOption) => options?.debugLog ?? getMfaHttpDebugLog();

  /** Recovery and password change answer with JSON or with nothing at all. */
  async function jsonOrNothing(call: IdentityCall): Promise<unknown> {
    // Read as text first, because parsing an empty body as JSON would throw. Text that is neither
    // empty nor JSON still rejects.
    const text = await (await sendIdentity(baseUrl, call)).text();
    return text === '' ? undefined : JSON.parse(text);
  }

  async function push(path: string, body: object, log?: MfaHttpDebugLog): Promise<MfaPushResponse> {
    // An answer that doesn't fit the schema rejects, even if the request itself succeeded.
    return MfaPushResponseSchema.parse(await json({ method: 'POST', path, body, keepErrorBody: true, log }));
  }

  async function authenticate(
    prefix: string,
    input: { mfaId: string; code: string },
    options?: LogOption,
  ): Promise<MfaAttemptResponse> {
    // Checked before anything is sent, so a malformed id or code costs no request.
    const { mfaId, code } = MfaAuthRequestSchema.parse(input);
    // The prefix picks the version: "/v2" and the id "a/b" give "/v2/mfa/a%2Fb/authenticate", with
    // the code in the query and an empty body.
    const path = `${prefix}/mfa/${segment(mfaId)}/authenticate?${formEncode({ code })}`;
    return MfaAttemptResponseSchema.parse(await json({ method: 'PATCH', path, body: '', log: logOf(options) }));
  }

  async function switchMfa(path: string, sessionToken: string, mfaId: string, options?: LogOption) {
    const log = logOf(options);
    const headers = { ...bearer(sessionToken), 'Mfa-Id': mfaId };
    // No body is read here, since callers get nothing back; that is why the response is logged by
    // hand below, with its address and status only.
    const response = await sendIdentity(baseUrl, { method: 'PUT', path, headers, log });
    log?.('http response', { url: response.url, status: response.status, ok: response.ok });
  }

  return {
    login: (input: IdentityLoginInput): Promise<unknown> =>
      json({
        method: 'POST',
        path: '/v2/login',
        body: loginBody(input, universe),
        headers: mfaHeader(input.mfaIdHeader),
        log: ownLog,
      }),

    // Async although it awaits nothing: a request that the schema refuses then rejects the promise
    // instead of throwing at the caller.
    pushLoginMfaResend: async (input: { mfaId: string; universe: string; channel?: MfaChannel }) =>
      push(
        '/mfa/push',
        PushMfaByMfaIdRequestSchema.parse({
          userIdentifier: { mfaId: input.mfaId },
          universe: input.universe,
          ...(input.channel ? { channel: input.channel } : {}),
        }),
        ownLog,
      ),

    // Takes any kind of user identifier and, unlike its neighbours, sends it without a request
    // schema.
    pushMfaCodeV1: (input: { userIdentifier: UserIdentifier; universe: string; channel?: MfaChannel }) => {
      const { userIdentifier, channel } = input;
      const body = { userIdentifier, universe: input.universe, ...(channel ? { channel } : {}) };
      return push('/mfa/push', body, getMfaHttpDebugLog());
    },

    // Starts from a plain phone number and splits it into the fields of the request; pushMfaCodeV2
    // is for callers that already have those fields.
    pushMfaCode: async (input: { phoneNumber: string; universe: string }) =>
      push(
        '/v2/mfa/push',
        MfaPushRequestSchema.parse({
          ...formatPhoneForPush(input.phoneNumber),
          universe: input.universe,
        }),
        getMfaHttpDebugLog(),
      ),

    pushMfaCodeV2: async (input: MfaPushRequest) =>
      push('/v2/mfa/push', MfaPushRequestSchema.parse(input), getMfaHttpDebugLog()),

    authenticateMfaV1: (input: { mfaId: string; code: string }, options?: LogOption) =>
      authenticate('', input, options),

    authenticateMfaV2: (input: { mfaId: string; code: string }, options?: LogOption) =>
      authenticate('/v2', input, options),

    authenticateMfaV3: async (
      input: { mfaId: string; code: string; sessionToken?: string | null },
      options?: LogOption,
    ): Promise<MfaV3ProofResponse> => {
      // The schema covers only the id and the code, so the session token is taken from the input
      // itself.
      const { mfaId, code } = MfaAuthRequestSchema.parse(input);
      return MfaV3ProofResponseSchema.parse(
        await json({
          method: 'POST',
          path: `/mfa/v3/${segment(mfaId)}/proof?${formEncode({ code })}`,
          headers: input.sessionToken ? bearer(input.sessionToken) : {},
          log: logOf(options),
        }),
      );
    },

    enableMfa: (sessionToken: string, mfaId: string, options?: LogOption): Promise<void> =>
      switchMfa('/mfa/enable', sessionToken, mfaId, options),

    disableMfa: (sessionToken: string, mfaId: string, options?: LogOption): Promise<void> =>
      switchMfa('/mfa/disable', sessionToken, mfaId, options),

    getMfaActiveStatus: (username: string, options?: LogOption): Promise<unknown> =>
      json({ method: 'GET', path: `/mfa/${segment(username)}/isRequested`, log: logOf(options) }),

    // The MFA id is taken out of the record because it travels as a header; everything else
    // becomes the body.
    forgotPassword: ({
      mfaId,
      ...body
    }: {
      userIdentifier: UserIdentifier;
      password?: string;
      universe: string;
      mfaId?: string | null;
    }): Promise<unknown> =>
      jsonOrNothing({ method: 'PATCH', path: '/forgot-password', body, headers: mfaHeader(mfaId) }),

    forgotEmail: async ({
      regionCode,
      mfaId,
      ...body
    }: {
      phoneNumber: { phone: string };
      regionCode?: string | null;
      mfaId?: string | null;
    }): Promise<{ email: string }> => {
      // The region code counts only when the client was configured without a universe. With
      // neither, the field is left out of the body.
      const home = universe ?? regionCode;
      return (await json({
        method: 'PATCH',
        path: '/v2/forgot-username',
        body: { ...body, ...(home ? { universe: home } : {}) },
        headers: mfaHeader(mfaId),
      })) as { email: string };
    },

    // Carries no session token: the body holds the two passwords, and the MFA id, if there is one,
    // goes into the header.
    changePassword: ({
      mfaId,
      ...body
    }: {
      oldPassword: string;
      newPassword: string;
      mfaId?: string | null;
    }): Promise<unknown> =>
      jsonOrNothing({
        method: 'PATCH',
        path: '/change-password',
        body,
        headers: mfaHeader(mfaId),
        keepErrorBody: true,
      }),

    signup: (record: object): Promise<unknown> => json({ method: 'POST', path: '/v2/signup', body: record }),

    ...createPasskeyCalls(baseUrl),
  };
}

/**
 * Derived from the returned object, passkey calls included, so a method added or changed above
 * reaches the adapter contract without a second declaration.
 */
export type IdentityApi = ReturnType<typeof createIdentityApi>;
