import { createLatencyInterceptor, type FetchAdapter } from '@varantis/core-monitoring';
import { learnPlatformTime, steadyNow } from '@varantis/platform';
import { AwsWafFetchAdapter } from '../botControl/AwsWafFetchAdapter';
import { buildDefaultGatewayHeaders, type GatewayHeaderOptions } from './buildDefaultGatewayHeaders';
import { CoreNetworking } from './CoreNetworking';
import { DevProxyFetchAdapter } from './devProxy';
import type { TimedRequestInit } from './fetchWithTimeout';

export class GatewayClient extends CoreNetworking {
  constructor(adapter: FetchAdapter) {
    super(adapter, buildDefaultGatewayHeaders({}));
  }

  /** Every answer also tells the platform's time. */
  override async rawFetch(url: string, init?: TimedRequestInit): Promise<Response> {
    const sentAt = steadyNow();
    const response = await super.rawFetch(url, init);
    learnPlatformTime({
      date: response.headers.get('date'),
      waitedMs: steadyNow() - sentAt,
      mayBeOld: (init?.method ?? 'GET') === 'GET',
    });
    return response;
  }

  setDeviceId(deviceId: string): void {
    this.setHeaders({ 'X-Unique-Device-Id': deviceId });
  }

  /** Without a token the header stays, empty: the gateway wants it on every request. */
  setAuthToken(token: string | null | undefined): void {
    this.setHeaders({ Authorization: token ? `Bearer ${token}` : '' });
  }

  updateHeaders(options: GatewayHeaderOptions): void {
    this.setHeaders(buildDefaultGatewayHeaders(options));
  }
}

let botControl: FetchAdapter | undefined;

/** Built with the first request: the settings that it reads may not be read while a module loads. */
const lazyBotControl: FetchAdapter = {
  fetch: (url, init) => (botControl ??= new AwsWafFetchAdapter()).fetch(url, init),
};

/** The one client for the operator's back-end. Outermost first: proxy, timing, bot control. */
export const ApiGatewayClient = new GatewayClient(new DevProxyFetchAdapter(createLatencyInterceptor(lazyBotControl)));
