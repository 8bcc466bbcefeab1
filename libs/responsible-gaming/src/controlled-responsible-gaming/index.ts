import { getGlobalPamBaseUrl } from '@varantis/core-buildtime-config';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';

// The player-account platform's calls for limits and exclusions. Certified as a unit of its own: keep
// everything else out of this folder.

const exclusions = (jurisdictionCode: string, path: string): string =>
  `${getGlobalPamBaseUrl(jurisdictionCode)}/exclusion-api/v1/${path}`;

const excludedPlayer = (jurisdictionCode: string, playerId: string): string =>
  exclusions(jurisdictionCode, `excluded-players/universe/${getCurrentApiUniverse() ?? ''}/player-id/${playerId}`);

export const controlledFetchCoolOffStatus = (jurisdictionCode: string, playerId: string): Promise<Response> =>
  ApiGatewayClient.get(excludedPlayer(jurisdictionCode, playerId));
