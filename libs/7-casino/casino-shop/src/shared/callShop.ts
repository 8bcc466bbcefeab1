/*
 * Sends one request to the shop's service and returns the JSON answer once it fits the given
 * schema. Breadcrumbs mark the start and the arrival of the answer. A failed request or an
 * unusable answer is reported to monitoring and leaves as a CasinoShopError, with the original
 * error as its cause.
 */
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient } from '@varantis/core-networking';
import { UrlBuilder } from '@varantis/platform';
import type { z } from 'zod';

import type { ShopConfig } from './shopConfig';

/** The one error that the shop's services raise. */
export class CasinoShopError extends Error {
  override name = 'CasinoShopError';
}

interface ShopCall<Schema extends z.ZodType> {
  config: Pick<ShopConfig, 'apiBaseUrl' | 'brandHeader'>;
  playerId?: string;
  /** Below the shop's address. */
  path: string;
  /** Makes it a purchase. */
  body?: object;
  schema: Schema;
  /** As operations find it, such as "ShopLandingService:getLandingPage". */
  name: string;
  metric: string;
  /** Where the failure has no words of its own. */
  failure: string;
}

export async function callShop<Schema extends z.ZodType>(call: ShopCall<Schema>): Promise<z.output<Schema>> {
  const { config, playerId, path, body, schema, name, metric } = call;
  const url = new UrlBuilder(config.apiBaseUrl).buildUrl(path).toString();
  const headers = {
    'X-AppBranding': config.brandHeader,
    'X-LobbySessionId': '',
    ...(playerId && { 'X-PlayerId': playerId }),
  };
  const report = (error: unknown, what: string, context?: string) =>
    monitoring.captureError(error, { domain: DOMAIN.REWARDS, metric: `${metric}.${what}`, context });
  monitoring.recordBreadCrumb(`${name}:Started`, { url });
  try {
    // The body alone decides the method: with one it is a POST of JSON, without one a GET.
    const response = body
      ? await ApiGatewayClient.post(url, JSON.stringify(body), { ...headers, 'Content-Type': 'application/json' })
      : await ApiGatewayClient.get(url, headers);
    const result = schema.safeParse(await response.json());
    monitoring.recordBreadCrumb(`${name}:Success`);
    if (result.success) return result.data;
    const { issues } = result.error;
    // The name must have a colon: "ShopRedemptionService:getTerms" gives "Invalid getTerms
    // response".
    const error = new CasinoShopError(`Invalid ${name.split(':')[1]} response`, { cause: result.error });
    report(error, 'parse_error', JSON.stringify({ issueCount: issues.length, firstPath: issues[0]?.path.join('.') }));
    throw error;
  } catch (error) {
    report(error, 'fetch_error');
    // An Error keeps its own message; the caller's failure text serves only when something else
    // was thrown.
    const message = error instanceof Error ? error.message : call.failure;
    throw new CasinoShopError(message, { cause: error });
  }
}
