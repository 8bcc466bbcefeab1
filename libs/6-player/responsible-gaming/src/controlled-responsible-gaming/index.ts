/*
 * Sends the requests about cool-offs and self-exclusions, and passes on those about limits from
 * its neighbour. Reads give back the bare response, while changes to a cool-off resolve with
 * nothing or reject. A self-exclusion can take two calls: the first may answer with a
 * `challengeId`, which the caller hands back with the code and the same body, as nothing is kept
 * in between.
 */
import { parseActionRequiresMfa } from '@varantis/core-auth';
import { getGlobalPamBaseUrl } from '@varantis/core-buildtime-config';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, expectOwnAnswer, pathSegment, ResponseNotOKError } from '@varantis/core-networking';

// The player-account platform's calls for limits and exclusions. Certified as a unit of its own: keep
// everything else out of this folder. Bodies go out as they are given, and responses come back unread.

export {
  controlledFetchDepositLimitOptions,
  controlledFetchDepositLimits,
  controlledFetchDepositLimitsHistory,
  controlledFetchLoginLimits,
  controlledFetchLoginLimitsHistory,
  controlledFetchWagerLimitOptions,
  controlledFetchWagerLimits,
  controlledFetchWagerLimitsHistoryV2,
  controlledPostDepositLimits,
  controlledPostWagerLimits,
  controlledPutLoginLimits,
} from './limits';

/**
 * Exclusions go to the global base address, unlike the limits, which go to that of a region.
 */
const exclusions = (jurisdictionCode: string, path: string): string =>
  `${getGlobalPamBaseUrl(jurisdictionCode)}/exclusion-api/v1/${path}`;

/**
 * Read anew for each request and never kept, so a change of universe counts from the next call on.
 */
const universe = (): string => getCurrentApiUniverse() ?? '';

/**
 * The path is appended as it is and must bring its own slash, as "/history" does. Without one,
 * this is the address of the player's record itself.
 */
const excludedPlayer = (jurisdictionCode: string, playerId: string, path = ''): string =>
  exclusions(jurisdictionCode, `excluded-players/universe/${universe()}/player-id/${playerId}${path}`);

export const controlledFetchExclusionConfig = (jurisdictionCode: string): Promise<Response> =>
  ApiGatewayClient.get(exclusions(jurisdictionCode, `configs/universe/${universe()}`));

export const controlledFetchCoolOffStatus = (jurisdictionCode: string, playerId: string): Promise<Response> =>
  ApiGatewayClient.get(excludedPlayer(jurisdictionCode, playerId));

export const controlledFetchExclusionHistory = (jurisdictionCode: string, playerId: string): Promise<Response> =>
  ApiGatewayClient.get(excludedPlayer(jurisdictionCode, playerId, '/history'));

/**
 * Posts to the same address as a self-exclusion. Only the body tells them apart, here by the type
 * "cool-off" that `submitCoolOff` puts in.
 */
export async function controlledCreateCoolOff(jurisdictionCode: string, playerId: string, body: object) {
  const url = excludedPlayer(jurisdictionCode, playerId, '/exclusion');
  await expectOwnAnswer(await ApiGatewayClient.post(url, JSON.stringify(body)));
}

/**
 * Doesn't look at the record first. `useCoolOffChange` does, and holds the extension back if the
 * end has moved since the player read it.
 */
export async function controlledExtendCoolOff(jurisdictionCode: string, playerId: string, body: object) {
  const url = excludedPlayer(jurisdictionCode, playerId, '/exclusion/cool-off');
  await expectOwnAnswer(await ApiGatewayClient.patch(url, JSON.stringify(body)));
}

export async function controlledDeleteCoolOff(jurisdictionCode: string, playerId: string) {
  const body = JSON.stringify({ type: 'cool-off-delete' });
  const url = excludedPlayer(jurisdictionCode, playerId, '/exclusion/cool-off');
  await expectOwnAnswer(await ApiGatewayClient.delete(url, body));
}

/** With a `challengeId` nothing is recorded yet: the platform wants the code that it has sent. */
export interface SelfExclusionAnswer {
  challengeId?: string;
}

/** It may have been carried out all the same, when only its response was lost. */
export class SelfExclusionFailedError extends Error {
  /**
   * Without this, the subclass would inherit the name "Error".
   */
  override readonly name = 'SelfExclusionFailedError';
}

/**
 * Ends in one of three ways: an empty object when the exclusion went through, a `challengeId` when
 * a code is wanted, or a `SelfExclusionFailedError` with the original error as its cause.
 */
async function requestSelfExclusion(url: string, body: object, headers?: Record<string, string>) {
  try {
    await expectOwnAnswer(await ApiGatewayClient.post(url, JSON.stringify(body), headers));
    return {};
  } catch (cause) {
    // Only a 403 can be a request for a code. Any other failure leaves `refusal` null.
    const isRefused = cause instanceof ResponseNotOKError && cause.response.status === 403;
    // Reads a clone, so that the body can still be read from the error passed on as the cause. One
    // that isn't JSON counts as null, or the parse error would take the place of the real one.
    const refusal: unknown = isRefused
      ? await cause.response
          .clone()
          .json()
          .catch(() => null)
      : null;
    const challengeId = parseActionRequiresMfa(refusal);
    if (!challengeId) throw new SelfExclusionFailedError('Self-exclusion submit failed', { cause });
    return { challengeId };
  }
}

export const controlledSubmitSelfExclusion = (
  jurisdictionCode: string,
  playerId: string,
  body: object,
): Promise<SelfExclusionAnswer> => requestSelfExclusion(excludedPlayer(jurisdictionCode, playerId, '/exclusion'), body);

/** A code is refused in a response that is otherwise a success: then nothing is asked for with it. */
export async function controlledVerifySelfExclusionOTP(
  jurisdictionCode: string,
  playerId: string,
  body: object,
  challengeId: string,
  code: string,
): Promise<SelfExclusionAnswer> {
  // Both values are encoded, so that no character in them can change the address: a code of "12&3"
  // goes out as "12%263".
  const check = `identity/mfa/${pathSegment(challengeId)}/authenticate?code=${encodeURIComponent(code)}`;
  const answer = await ApiGatewayClient.patch(`${getGlobalPamBaseUrl(jurisdictionCode)}/${check}`, '');
  const { succeeded } = (await answer.json()) as { succeeded?: unknown };
  // Only a literal `true` passes; a missing field or the string "true" is a refusal. This error is
  // no `SelfExclusionFailedError`, so a wrong code can be told from a submission that failed.
  if (succeeded !== true) throw Object.assign(new Error('Incorrect authentication code'), { status: 404 });
  const url = excludedPlayer(jurisdictionCode, playerId, '/exclusion');
  // The exclusion itself is only asked for here, with the challenge named in a header. It can
  // fail, or ask for a code, just as the first request can.
  return requestSelfExclusion(url, body, { 'Mfa-Id': challengeId });
}
