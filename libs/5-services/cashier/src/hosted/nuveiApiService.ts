/*
 * Gets the address of the provider's page from the back-end and checks the answer before anyone
 * uses it. A request is completed with the universe, the brand and the fallback flag, made into a
 * path by the builders, and sent through the adapter. The answer's `url` and its decoded
 * parameters form one address. A withdrawal can be answered with the id of a code instead, and is
 * asked for again with that id.
 */
import { getRegionPamBaseUrl } from '@varantis/core-buildtime-config';
import { ApiGatewayClient } from '@varantis/core-networking';
import { z } from 'zod';
import { getState } from '../store/cashierState';
import { logNuvei } from './nuveiLog';
import { buildNuveiDepositUrl, buildNuveiWithdrawalUrl, resolveNuveiBrand, type NuveiUrlParams } from './nuveiUrls';

/**
 * Only http and https pass, so an answer with a `javascript:` address is refused before it can
 * reach the web view.
 */
const UrlAnswerSchema = z.object({ url: z.url({ protocol: /^https?$/ }), paramsBase64: z.string().min(1) });
const MfaAnswerSchema = z.object({ requiresMfa: z.object({ mfaId: z.string().min(1) }) });

type DepositUrlRequest = Pick<
  NuveiUrlParams,
  'accountId' | 'regionCode' | 'isNative' | 'disablePayPal' | 'showOnlyPayPal' | 'deeplink' | 'theme' | 'appScheme'
>;

interface WithdrawalUrlRequest extends Omit<DepositUrlRequest, 'showOnlyPayPal'> {
  /** The verified code's id. */
  mfaId?: string;
  brand?: string;
}

type WithdrawalUrlAnswer = { url: string } | z.infer<typeof MfaAnswerSchema>;

interface NuveiServiceParts {
  httpAdapter: { get(path: string, headers?: Record<string, string>): Promise<unknown> };
  buildUniverse: (regionCode: string) => string;
}

/** Null for an answer that names no page. */
export function composeNuveiUrl(answer: unknown): string | null {
  const parsed = UrlAnswerSchema.safeParse(answer);
  if (!parsed.success) {
    logNuvei('Invalid response for URL composition:', answer);
    return null;
  }
  try {
    return `${parsed.data.url}?${atob(parsed.data.paramsBase64)}`;
  } catch (error) {
    logNuvei('Error decoding paramsBase64:', error);
    return null;
  }
}

/** Asks the back-end for the address of the provider's page, which serves once. */
function createNuveiApiService({ httpAdapter, buildUniverse }: NuveiServiceParts) {
  // The store is read at each request, so a service that was made earlier still sends the current
  // fallback flag.
  const shared = (request: DepositUrlRequest) => ({
    ...request,
    universe: buildUniverse(request.regionCode),
    vrnCashierFallback: getState().ui.nuveiIsFallback,
  });
  return {
    composeNuveiUrl,

    async getDepositUrl(request: DepositUrlRequest): Promise<{ url: string }> {
      const path = buildNuveiDepositUrl({ ...shared(request), brand: resolveNuveiBrand() });
      logNuvei('Fetching deposit URL:', path);
      const url = composeNuveiUrl(await httpAdapter.get(path));
      if (!url) throw new Error('Failed to compose Nuvei deposit URL from response');
      return { url };
    },

    // The id is taken out of the request because it travels as a header and not in the path.
    async getWithdrawalUrl({ mfaId, brand, ...request }: WithdrawalUrlRequest): Promise<WithdrawalUrlAnswer> {
      const path = buildNuveiWithdrawalUrl({ ...shared(request), brand: brand ?? resolveNuveiBrand() });
      logNuvei('Fetching withdrawal URL:', path);
      const answer = await httpAdapter.get(path, mfaId ? { 'mfa-id': mfaId } : undefined);
      // Looked at before the address: an answer that holds only `requiresMfa` names no page and
      // would end in the error below.
      const held = MfaAnswerSchema.safeParse(answer);
      if (held.success) {
        logNuvei('MFA required for withdrawal:', held.data.requiresMfa.mfaId);
        return held.data;
      }
      const url = composeNuveiUrl(answer);
      if (!url) throw new Error('Failed to compose Nuvei withdrawal URL from response');
      return { url };
    },
  };
}

export const createPlatformNuveiService = (universe: string, jurisdictionCode: string) =>
  createNuveiApiService({
    // The universe is fixed when the service is made, whatever region a request names.
    buildUniverse: () => universe,
    httpAdapter: {
      async get(path, headers) {
        const response = await ApiGatewayClient.get(`${getRegionPamBaseUrl(jurisdictionCode)}${path}`, headers);
        return response.json();
      },
    },
  });
