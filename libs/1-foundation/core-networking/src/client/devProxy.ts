import type { FetchAdapter } from '@varantis/core-monitoring';

let proxyOrigin: string | null = null;

/** For a line of your own while you develop: the app never calls it. Null sends requests straight to the gateway again. */
export function setDevProxyOrigin(origin: string | null): void {
  proxyOrigin = origin && origin.replace(/\/+$/, '');
}

/** The same path and query under the developer proxy, when one is set. */
function maybeRewriteUrlForDevProxy(url: string): string {
  if (!proxyOrigin) return url;
  const rest = /^[a-z][a-z\d+.-]*:\/\/[^/?#]*(.*)$/i.exec(url)?.[1];
  return rest === undefined ? url : proxyOrigin + rest;
}

export class DevProxyFetchAdapter implements FetchAdapter {
  constructor(private readonly inner: FetchAdapter) {}

  fetch(url: RequestInfo | URL, init?: RequestInit): Promise<Response> {
    return this.inner.fetch(typeof url === 'string' ? maybeRewriteUrlForDevProxy(url) : url, init);
  }
}
