/*
 * Turns an address and an optional login into session options. The scheme is cut off and the rest
 * split at its first slash, which stays with the path: "host/a/b" gives "host" and "/a/b".
 */
import type { StreamConnectOptions } from '../stream/StreamAdapter';
import type { SessionOptions } from './client/PushSession';

type Endpoint = Partial<Pick<StreamConnectOptions, 'url' | 'principal' | 'credentials'>>;

export function buildConnectionOptions({ url = '', principal, credentials }: Endpoint): SessionOptions {
  const address = url.replace(/^wss?:\/\//i, '');
  const slash = address.indexOf('/');
  return {
    host: slash < 0 ? address : address.slice(0, slash),
    path: slash < 0 ? '' : address.slice(slash),
    secure: true,
    reconnect: false,
    ...(principal && credentials ? { principal, credentials: new TextEncoder().encode(credentials) } : {}),
  };
}
