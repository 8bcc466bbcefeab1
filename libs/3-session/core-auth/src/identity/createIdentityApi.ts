import { createAuthFlowDebugLog, type AuthFlowDebugLog } from '../state/debugLog';
import { formEncode } from './formEncode';
import { bearer, sendForJson, sendIdentity, type IdentityCall } from './identityRequest';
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
import { createPasskeyCalls } from './passkeyCalls';

interface IdentityApiConfig {
  baseUrl: string | (() => string);
  universe?: string;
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

const mfaHeader = (mfaId: unknown): Record<string, string> =>
  typeof mfaId === 'string' && mfaId !== '' ? { 'Mfa-Id': mfaId } : {};

const segment = encodeURIComponent;

function loginBody(input: IdentityLoginInput, configured?: string) {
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
  const log = debugAuthFlows ? createAuthFlowDebugLog(true, 'CoreAuth/Identity') : undefined;
  const json = (call: IdentityCall) => sendForJson(baseUrl, call);

  /** Recovery and password change answer with JSON or with nothing at all. */
  async function jsonOrNothing(call: IdentityCall): Promise<unknown> {
    const text = await (await sendIdentity(baseUrl, call)).text();
    return text === '' ? undefined : JSON.parse(text);
  }

  async function push(path: string, body: object, ownLog?: AuthFlowDebugLog): Promise<MfaPushResponse> {
    return MfaPushResponseSchema.parse(await json({ method: 'POST', path, body, keepErrorBody: true, log: ownLog }));
  }

  async function authenticate(
    prefix: string,
    input: { mfaId: string; code: string },
    debugLog?: AuthFlowDebugLog,
  ): Promise<MfaAttemptResponse> {
    const { mfaId, code } = MfaAuthRequestSchema.parse(input);
    const path = `${prefix}/mfa/${segment(mfaId)}/authenticate?${formEncode({ code })}`;
    return MfaAttemptResponseSchema.parse(await json({ method: 'PATCH', path, body: '', log: debugLog }));
  }

  async function switchMfa(path: string, sessionToken: string, mfaId: string): Promise<void> {
    await sendIdentity(baseUrl, { method: 'PUT', path, headers: { ...bearer(sessionToken), 'Mfa-Id': mfaId } });
  }

  return {
    login: (input: IdentityLoginInput): Promise<unknown> =>
      json({
        method: 'POST',
        path: '/v2/login',
        body: loginBody(input, universe),
        headers: mfaHeader(input.mfaIdHeader),
        log,
      }),

    pushLoginMfaResend: async (input: { mfaId: string; universe: string; channel?: MfaChannel }) =>
      push(
        '/mfa/push',
        PushMfaByMfaIdRequestSchema.parse({
          userIdentifier: { mfaId: input.mfaId },
          universe: input.universe,
          ...(input.channel ? { channel: input.channel } : {}),
        }),
        log,
      ),

    pushMfaCodeV1: (input: { userIdentifier: UserIdentifier; universe: string; channel?: MfaChannel }) => {
      const { userIdentifier, channel } = input;
      const body = { userIdentifier, universe: input.universe, ...(channel ? { channel } : {}) };
      return push('/mfa/push', body);
    },

    pushMfaCodeV2: async (input: MfaPushRequest) => push('/v2/mfa/push', MfaPushRequestSchema.parse(input)),

    authenticateMfaV1: (input: { mfaId: string; code: string }, { debugLog }: { debugLog?: AuthFlowDebugLog } = {}) =>
      authenticate('', input, debugLog),

    authenticateMfaV2: (input: { mfaId: string; code: string }) => authenticate('/v2', input),

    authenticateMfaV3: async (input: {
      mfaId: string;
      code: string;
      sessionToken?: string | null;
    }): Promise<MfaV3ProofResponse> => {
      const { mfaId, code } = MfaAuthRequestSchema.parse(input);
      return MfaV3ProofResponseSchema.parse(
        await json({
          method: 'POST',
          path: `/mfa/v3/${segment(mfaId)}/proof?${formEncode({ code })}`,
          headers: input.sessionToken ? bearer(input.sessionToken) : {},
        }),
      );
    },

    enableMfa: (sessionToken: string, mfaId: string): Promise<void> => switchMfa('/mfa/enable', sessionToken, mfaId),

    disableMfa: (sessionToken: string, mfaId: string): Promise<void> => switchMfa('/mfa/disable', sessionToken, mfaId),

    getMfaActiveStatus: (username: string): Promise<unknown> =>
      json({ method: 'GET', path: `/mfa/${segment(username)}/isRequested` }),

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
      const home = universe ?? regionCode;
      return (await json({
        method: 'PATCH',
        path: '/v2/forgot-username',
        body: { ...body, ...(home ? { universe: home } : {}) },
        headers: mfaHeader(mfaId),
      })) as { email: string };
    },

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

export type IdentityApi = ReturnType<typeof createIdentityApi>;
