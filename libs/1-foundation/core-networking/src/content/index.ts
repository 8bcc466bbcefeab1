import { getSettings } from '@varantis/core-buildtime-config';
import { fetchWithTimeout, type TimedRequestInit } from '../client/fetchWithTimeout';

/** What opens one stack of the content service, where editors keep words and pictures. */
interface ContentStack {
  apiKey: string;
  accessToken: string;
}

interface ContentRequest {
  stack: ContentStack;
  /** Where the entries are published: "website" unless given. */
  environment?: string;
  contentType: string;
  /** Linked entries that come with the answer. */
  include?: readonly string[];
  query?: Record<string, unknown>;
}

/** It is an outside service: it gets no header of the gateway, and never a player's token. */
export function fetchContentEntries(request: ContentRequest, init?: TimedRequestInit): Promise<Response> {
  const { stack, environment = 'website', contentType, include = [], query } = request;
  const parameters = [
    `environment=${environment}`,
    ...include.map((field) => `include[]=${field}`),
    ...(query ? [`query=${encodeURIComponent(JSON.stringify(query))}`] : []),
  ];
  const address = `${getSettings().contentServiceOrigin}/v3/content_types/${contentType}/entries`;
  const headers = { api_key: stack.apiKey, access_token: stack.accessToken };
  return fetchWithTimeout(`${address}?${parameters.join('&')}`, { ...init, headers });
}
