import type { CoreNetworking } from './CoreNetworking';
import { mergeHeaders, toHeaderMap } from './headers';

export type FetchFunction = (input: RequestInfo | URL, init?: RequestInit) => Promise<Response>;

/** A fetch function over a client: its headers and adapters, and a response for every status. */
export function createFetchFromClient(client: CoreNetworking): FetchFunction {
  return (input, init) => {
    const request = typeof input === 'object' && 'url' in input ? input : undefined;
    const own = mergeHeaders(toHeaderMap(request?.headers), toHeaderMap(init?.headers));
    return client.rawFetch(request ? request.url : String(input), {
      ...(request && { method: request.method, signal: request.signal }),
      ...init,
      headers: mergeHeaders(client.getHeaders(), own),
    });
  };
}
