import type { JsonValue } from '@openfeature/web-sdk';
import { featureFlagsApiUrl } from '@varantis/core-buildtime-config';
import { ApiGatewayClient, createFetchFromClient } from '@varantis/core-networking';
import { evaluateOneByOne } from './provider/remoteEvaluation';
import { buildContextState } from './targeting/contextState';
import { detectPlatform } from './targeting/platforms';

/** A flag as it stands in another place than the player's own. Whatever fails, the answer is the default. */
export async function evaluateFlagForJurisdiction(
  flagKey: string,
  code: string,
  defaultValue: JsonValue = false,
): Promise<JsonValue> {
  const baseUrl = featureFlagsApiUrl(code);
  if (!baseUrl) return defaultValue;
  const context = { targetingKey: 'app', state: buildContextState(code), platform: detectPlatform() };
  try {
    const { values } = await evaluateOneByOne(createFetchFromClient(ApiGatewayClient), baseUrl, context, [flagKey]);
    return values.get(flagKey) ?? defaultValue;
  } catch {
    return defaultValue;
  }
}
