import {
  authService,
  authState,
  AuthStatus,
  pamDiffusionService,
  suspendSessionExpiredInterceptor,
} from '@varantis/core-auth';
import { getRegionPamBaseUrl, requirePamJurisdictionCode } from '@varantis/core-buildtime-config';
import { getApiUniverse, getCurrentJurisdiction, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, isUnanswered, ResponseNotOKError } from '@varantis/core-networking';
import { IdSchema, TimeSchema } from '@varantis/core-networking/answers';
import {
  type JourneyResult,
  reportRegistrationJourney,
  startRegistrationJourney,
} from '@varantis/sign-up-journey/analytics';
import { z } from 'zod';
import { trackCsaJourneyCanceled } from './csaAnalytics';
import { csa$, csaActions } from './csaStore';
import type { CsaEntryPoint, CsaErrorKind } from './journeySteps';

/** The stage at which an activation failed, with what went wrong there as its cause. */
export class CsaServiceError extends Error {
  override readonly name = 'CsaServiceError';
  constructor(
    readonly kind: CsaErrorKind,
    cause: unknown,
  ) {
    super(`CSA ${kind} failed`, { cause });
  }
}

export const HandoffSchema = z.object({ handoffToken: z.string().trim().min(1) });
/** Of a session that was opened for a token in place of a password. */
export const TokenLoginSchema = z.object({
  session: z.object({ externalAccessToken: z.string().min(1), accountId: IdSchema, startsAt: TimeSchema }),
  last_login_date_time: IdSchema.nullish().catch(null),
});

const statusOf = (error: unknown) => (error instanceof ResponseNotOKError ? error.response.status : undefined);

interface Call {
  kind: CsaErrorKind;
  metric: string;
  /** Of calls to which one way alone leads, also outside a journey. */
  entryPoint?: CsaEntryPoint;
  /** Statuses with which the platform refuses, in place of failing. */
  refusals: readonly number[];
}

const CALLS = {
  logout: { kind: 'logout', metric: 'csa.logout_handoff', refusals: [401, 403] },
  register: { kind: 'register', metric: 'csa.register', refusals: [409] },
  login: { kind: 'login', metric: 'csa.login_handoff', refusals: [401, 403] },
  loginWithIdToken: { kind: 'login', metric: 'csa.login_id_token', entryPoint: 'login', refusals: [401, 403] },
} as const satisfies Record<string, Call>;

async function callPlatform<T>(
  { kind, metric, refusals, ...call }: Call,
  jurisdiction: string,
  request: (baseUrl: string, universe: string) => Promise<T>,
): Promise<T> {
  const { sourceJurisdiction, targetJurisdiction, flowType, entryPoint } = csa$.peek();
  const context = {
    ...(sourceJurisdiction && { sourceJurisdiction }),
    targetJurisdiction: targetJurisdiction ?? jurisdiction,
    flowType,
    entryPoint: call.entryPoint ?? entryPoint,
    ...(kind !== 'logout' && { universe: getApiUniverse(jurisdiction) }),
  };
  const startedAt = startRegistrationJourney();
  const report = (result: JourneyResult, error?: unknown, more?: object) =>
    reportRegistrationJourney(metric, result, startedAt, error, { ...context, ...more });
  try {
    const baseUrl = `${getRegionPamBaseUrl(requirePamJurisdictionCode(jurisdiction))}/players/v1`;
    const answer = await request(baseUrl, getApiUniverse(jurisdiction));
    report('Success');
    return answer;
  } catch (error) {
    const httpStatus = statusOf(error);
    const isRefusal = httpStatus !== undefined && refusals.includes(httpStatus);
    report(isRefusal ? 'Failed-BusinessRules' : 'Failed-UnexpectedError', error, { httpStatus });
    throw new CsaServiceError(kind, error);
  }
}

type IsWanted = () => boolean;

/** What comes after the player has left the move moves nobody, least of all whoever is logged in by then. */
async function whileWanted<T>(isWanted: IsWanted, work: Promise<T>): Promise<T> {
  const result = await work;
  if (!isWanted()) throw new Error('The player has left the move');
  return result;
}

const JSON_TYPE = { 'Content-Type': 'application/json' };
const bearer = (token: string) => ({ Authorization: `Bearer ${token}` });

/** Ends the session in a way that lets another state take the player over. */
const logoutWithHandoff = (sessionToken: string, source: string): Promise<string> =>
  callPlatform(CALLS.logout, source, async (baseUrl) => {
    const answer = await ApiGatewayClient.post(`${baseUrl}/logout?handoff=true`, undefined, bearer(sessionToken));
    return HandoffSchema.parse(await answer.json()).handoffToken;
  });

/** Without an answer, asking again tells: a player gets one account in a state, however often it is asked for. */
const ASK_AGAIN_MS = [1000, 3000, 5000];
const ASK_NO_MORE_MS = 40_000;

async function register(token: string, target: string, isWanted: IsWanted): Promise<void> {
  const { gender, prResidency, prMaritalStatus } = csa$.peek();
  const body = {
    selectedLanguage: 'en-US',
    oddsFormat: 'american',
    registrationChannel: 'mobile',
    termsAndConditionsVersion: '8',
    ...(gender && { gender }),
    ...(prResidency && { residency: prResidency }),
    ...(prMaritalStatus && { maritalStatus: prMaritalStatus }),
  };
  const startedAt = performance.now();
  for (const pauseMs of [...ASK_AGAIN_MS, undefined]) {
    try {
      await callPlatform(CALLS.register, target, (baseUrl, universe) =>
        ApiGatewayClient.post(`${baseUrl}/${universe}/register`, JSON.stringify(body), {
          ...JSON_TYPE,
          ...bearer(token),
        }),
      );
      return;
    } catch (error) {
      // The account is there already, perhaps from a try whose response was lost.
      if (statusOf((error as CsaServiceError).cause) === 409) return;
      const isOver = pauseMs === undefined || performance.now() - startedAt > ASK_NO_MORE_MS;
      if (isOver || !isWanted() || !isUnanswered(error)) throw error;
      await new Promise((resolve) => setTimeout(resolve, pauseMs));
    }
  }
}

type TokenLogin = z.output<typeof TokenLoginSchema>;

const login = (token: string, target: string, grantType: 'idToken' | 'pamExternalAccessToken'): Promise<TokenLogin> =>
  callPlatform(grantType === 'idToken' ? CALLS.loginWithIdToken : CALLS.login, target, async (baseUrl, universe) => {
    const body = JSON.stringify({ token, grant_type: grantType });
    const answer = await ApiGatewayClient.post(`${baseUrl}/${universe}/login`, body, JSON_TYPE);
    return TokenLoginSchema.parse(await answer.json());
  });

/** Only a session that stands afterwards counts: a failed check of it tells nobody by itself. */
async function adopt({ session, last_login_date_time: lastLogin }: TokenLogin): Promise<void> {
  const { externalAccessToken, accountId, startsAt } = session;
  try {
    if (authState.sessionToken.peek()) throw new Error('Another session was opened meanwhile');
    await authService.setToken(externalAccessToken, accountId, startsAt ?? undefined, lastLogin ?? null);
    await authService.refreshUser();
    const { status, sessionToken } = authState.peek();
    if (status !== AuthStatus.AUTHENTICATED || sessionToken !== externalAccessToken) {
      throw new Error('The new session did not last');
    }
  } catch (error) {
    throw new CsaServiceError('login', error);
  }
}

function required(value: string | null | undefined, what: string): string {
  if (!value) throw new Error(`Missing ${what} for cross-state activation`);
  return value;
}

/** A hand-off has ended the session of a player who then couldn't move. Its token opens a new one for them. */
async function returnTo(source: string, handoffToken: string, isWanted: IsWanted): Promise<void> {
  if (getCurrentJurisdiction()?.jurisdictionCode !== source) setCurrentJurisdiction(source);
  await adopt(await whileWanted(isWanted, login(handoffToken, source, 'pamExternalAccessToken')));
}

async function activateFromSession(isWanted: IsWanted): Promise<void> {
  const sessionToken = required(authState.sessionToken.peek(), 'session token');
  const { sourceJurisdiction, targetJurisdiction, flowType } = csa$.peek();
  const source = required(sourceJurisdiction ?? getCurrentJurisdiction()?.jurisdictionCode, 'current jurisdiction');
  const target = required(targetJurisdiction, 'target jurisdiction');

  const handoffToken = await whileWanted(isWanted, logoutWithHandoff(sessionToken, source));
  await authService.clearSessionForHandoff();
  pamDiffusionService.teardown();
  try {
    if (flowType === 'activation') await whileWanted(isWanted, register(handoffToken, target, isWanted));
    const session = await whileWanted(isWanted, login(handoffToken, target, 'pamExternalAccessToken'));
    // The new session is checked in the state that is current.
    csaActions.applyTargetJurisdiction();
    await adopt(session);
  } catch (error) {
    if (isWanted() && !authState.sessionToken.peek()) await returnTo(source, handoffToken, isWanted).catch(() => {});
    throw error;
  }
}

async function activateFromLogin(isWanted: IsWanted): Promise<void> {
  const idToken = required(authState.tempAuthToken.peek(), 'identity token');
  const { targetJurisdiction, flowType } = csa$.peek();
  const target = required(targetJurisdiction, 'target jurisdiction');

  if (flowType === 'activation') await whileWanted(isWanted, register(idToken, target, isWanted));
  const session = await whileWanted(isWanted, login(idToken, target, 'idToken'));
  csaActions.applyTargetJurisdiction();
  await adopt(session);
}

interface Move {
  isWanted: IsWanted;
  done: Promise<void>;
}

let running: Move | undefined;

/** Calls of a hand-off are refused on purpose, which would look like a session that has expired. */
function runOnce(activate: (isWanted: IsWanted) => Promise<void>): Promise<void> {
  if (running?.isWanted()) return running.done;
  const isWanted = csaActions.markMove();
  const resume = suspendSessionExpiredInterceptor();
  const done = activate(isWanted).finally(() => {
    resume();
    if (running?.done === done) running = undefined;
  });
  running = { isWanted, done };
  return done;
}

/** Moves a player who is logged in to their account in another state, which is opened first if need be. */
export const completeCsaActivation = (): Promise<void> => runOnce(activateFromSession);

/** The same for a player whose login opened no session, for want of an account here. */
export const completeOfflineCsaActivation = (): Promise<void> => runOnce(activateFromLogin);

/** For a login that opened no session although the player has an account here. */
export async function exchangeOfflineCsaIdTokenForSession(): Promise<void> {
  const idToken = required(authState.tempAuthToken.peek(), 'identity token');
  const target = required(getCurrentJurisdiction()?.jurisdictionCode, 'current jurisdiction');
  await adopt(await whileWanted(csaActions.markMove(), login(idToken, target, 'idToken')));
}

export function dismissCsaToStayInCurrentJurisdiction(): void {
  trackCsaJourneyCanceled({ cancelMethod: 'stay_in_state' });
  if (csa$.entryPoint.peek() === 'login') csaActions.forgetPendingLogin();
  csaActions.close();
}

/** Whether the player is logged in where they go, and only the check of their identity is still to come. */
export const hasArrived = (): boolean =>
  authState.status.get() === AuthStatus.AUTHENTICATED &&
  csa$.targetJurisdiction.get() === getCurrentJurisdiction()?.jurisdictionCode;

/** For whoever gets no answer. Their next login finds what the platform has done meanwhile. */
export function leaveCsaMove(): void {
  const isThere = hasArrived();
  trackCsaJourneyCanceled({ cancelMethod: 'left_without_answer' });
  csaActions.leaveMove();
  if (isThere) return;
  csaActions.forgetPendingLogin();
  if (authState.status.peek() !== AuthStatus.UNAUTHENTICATED) void authService.logout().catch(() => {});
}
