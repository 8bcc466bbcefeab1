import { fetchWithTimeout } from './fetchWithTimeout';
import type { HeaderMap } from './headers';

/** For services outside the gateway, which must never see its headers or the player's token. */
export const BasicClient = {
  get: (url: string, headers?: HeaderMap): Promise<Response> => fetchWithTimeout(url, { method: 'GET', headers }),
};
