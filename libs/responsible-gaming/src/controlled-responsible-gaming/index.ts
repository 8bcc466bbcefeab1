/*
 * Builds the addresses of the exclusion service and sends the calls that read, create, extend and
 * delete a cool-off, beside the limit calls passed on from `./limits`. Each address starts from
 * the jurisdiction's base URL and names the current universe. Reads hand the raw `Response` to the
 * caller, who has to parse it. Changes resolve to nothing, so whoever needs the new state must
 * read the status again.
 */
import { getGlobalPamBaseUrl } from '@varantis/core-buildtime-config';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';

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

const exclusions = (jurisdictionCode: string, path: string): string =>
  `${getGlobalPamBaseUrl(jurisdictionCode)}/exclusion-api/v1/${path}`;

/**
 * Read at each call and not once at load, so a request goes out under the universe that is current
 * at that moment.
 */
const universe = (): string => getCurrentApiUniverse() ?? '';

/**
 * For player 42 and `/history` the address ends in `/player-id/42/history`. The path has to bring
 * its own leading slash; without a path the address is that of the player's record.
 */
const excludedPlayer = (jurisdictionCode: string, playerId: string, path = ''): string =>
  exclusions(jurisdictionCode, `excluded-players/universe/${universe()}/player-id/${playerId}${path}`);

export const controlledFetchExclusionConfig = (jurisdictionCode: string): Promise<Response> =>
  ApiGatewayClient.get(exclusions(jurisdictionCode, `configs/universe/${universe()}`));

/**
 * The record is not only about cool-offs: self-exclusion reads the statuses `temporary` and
 * `permanent` from the same answer.
 */
export const controlledFetchCoolOffStatus = (jurisdictionCode: string, playerId: string): Promise<Response> =>
  ApiGatewayClient.get(excludedPlayer(jurisdictionCode, playerId));

export const controlledFetchExclusionHistory = (jurisdictionCode: string, playerId: string): Promise<Response> =>
  ApiGatewayClient.get(excludedPlayer(jurisdictionCode, playerId, '/history'));

export async function controlledCreateCoolOff(jurisdictionCode: string, playerId: string, body: object) {
  await ApiGatewayClient.post(excludedPlayer(jurisdictionCode, playerId, '/exclusion'), JSON.stringify(body));
}

export async function controlledExtendCoolOff(jurisdictionCode: string, playerId: string, body: object) {
  await ApiGatewayClient.patch(excludedPlayer(jurisdictionCode, playerId, '/exclusion/cool-off'), JSON.stringify(body));
}

/**
 * Shares its address with the extension. The HTTP method and the type in the body make it a
 * deletion.
 */
export async function controlledDeleteCoolOff(jurisdictionCode: string, playerId: string) {
  const body = JSON.stringify({ type: 'cool-off-delete' });
  await ApiGatewayClient.delete(excludedPlayer(jurisdictionCode, playerId, '/exclusion/cool-off'), body);
}
