/*
 * Carries the app's HTTP requests and web sockets over Node to servers on this machine. A
 * `NativeRequest` sends to a sandbox site through `fetchFromSite` and to `localhost` through
 * Node's `fetch`; another host is noted as a problem and refused. The body is read whole before
 * `start` resolves, and the `NativeResponse` then hands it out in the realm's own types. `pending`
 * and `close` let the owner see what is still under way and end it.
 */
import { request as httpRequest, type IncomingMessage } from 'node:http';
import { buffer } from 'node:stream/consumers';
import { WebSocket } from 'ws';
import { siteOfHost } from '../../../sandbox/pages/siteAddresses';
import type { Realm } from '../Realm';
import { EventEmitter } from './fakeModule';

interface RequestInit {
  method: string;
  headers: [string, string][];
  redirect: RequestRedirect;
}

/** Node doesn't resolve "<name>.localhost" everywhere, and its `fetch` lets nobody set the host. */
async function fetchFromSite(
  url: string,
  { method, headers }: RequestInit,
  body: Uint8Array | null,
  signal: AbortSignal,
) {
  const options = {
    hostname: 'localhost',
    method,
    headers: { ...Object.fromEntries(headers), host: new URL(url).host },
    signal,
  };
  const message = await new Promise<IncomingMessage>((resolve, reject) => {
    httpRequest(url, options, resolve)
      .on('error', reject)
      .end(body ?? undefined);
  });
  const bytes = await buffer(message);
  const init = { status: message.statusCode, headers: message.headers as Record<string, string> };
  // `Response` refuses any body, even an empty one, for a status such as 204, hence the `null`.
  // Its `url` is a read-only getter, empty on a response built by hand, so the address is defined
  // on the object itself.
  return Object.defineProperty(new Response(bytes.length > 0 ? new Uint8Array(bytes) : null, init), 'url', {
    value: url,
  });
}

/** Android's HTTP client throws on anything else, where a browser lets Latin-1 pass. */
const HEADER_VALUE = /^[\t\x20-\x7e]*$/;

/** The native halves of Expo's `fetch` and React Native's `WebSocket`. They reach this machine only. */
export function createNetwork(realm: Realm) {
  const sockets = new Map<number, WebSocket>();
  // Keyed by controller and not by address, so two requests for the same address count as two.
  const pending = new Map<AbortController, string>();

  class NativeResponse extends EventEmitter {
    /**
     * Unset until the request has succeeded; until then the getters give `undefined` and the body
     * reads as empty.
     */
    received?: { response: Response; bytes: Uint8Array };

    get _rawHeaders() {
      return realm.copy([...(this.received?.response.headers ?? [])]);
    }
    get status() {
      return this.received?.response.status;
    }
    get statusText() {
      return this.received?.response.statusText;
    }
    get url() {
      return this.received?.response.url;
    }
    get redirected() {
      return this.received?.response.redirected;
    }
    /**
     * Gives the complete body at once, which leaves `cancelStreaming` nothing to stop.
     */
    async startStreaming() {
      return new realm.global.Uint8Array(this.received?.bytes ?? []);
    }
    cancelStreaming() {}
    /**
     * The new array is a copy, so its buffer is exactly as long as the body, and changes made by
     * the app don't reach `received`.
     */
    async arrayBuffer() {
      return new realm.global.Uint8Array(this.received?.bytes ?? []).buffer;
    }
    async text() {
      return new TextDecoder().decode(this.received?.bytes);
    }
  }

  class NativeRequest {
    private readonly abort = new AbortController();

    constructor(private readonly response: NativeResponse) {}

    /**
     * Turns a failure into the realm's own `Error` with the text of the original, such as "Error:
     * Unable to resolve host".
     */
    start(url: string, init: RequestInit, body: Uint8Array | null): Promise<void> {
      return new Promise((resolve, reject) => {
        this.send(url, init, body).then(
          realm.guard(() => resolve()),
          realm.guard((error) => reject(new realm.global.Error(String(error)))),
        );
      });
    }

    cancel() {
      this.abort.abort();
      // Node may never settle a body that is on its way by then.
      pending.delete(this.abort);
    }

    private async send(url: string, { method, headers, redirect }: RequestInit, body: Uint8Array | null) {
      for (const [name, value] of headers) {
        // The problem is noted and the request still goes on. A device name like "Vera’s phone" is
        // caught here, as its curly apostrophe lies outside the allowed range.
        if (typeof value !== 'string' || !HEADER_VALUE.test(value)) {
          realm.problems.add(`Android can't send the header ${name}: ${value}`);
        }
      }
      pending.set(this.abort, url);
      try {
        const { signal } = this.abort;
        const response = siteOfHost(new URL(url).hostname)
          ? await fetchFromSite(url, { method, headers, redirect }, body, signal)
          : await fetch(local(url), {
              method,
              headers,
              redirect,
              signal,
              body: body && Buffer.from(body),
            });
        // The body is read inside the `try`, so the request counts as pending until its last byte
        // is in. A body can be read only once, hence the separate `bytes`.
        this.response.received = { response, bytes: new Uint8Array(await response.arrayBuffer()) };
      } finally {
        pending.delete(this.abort);
      }
    }
  }

  function local(url: string): string {
    if (new URL(url).hostname === 'localhost') return url;
    realm.problems.add(`A request left the sandbox: ${url}`);
    throw new Error('Unable to resolve host');
  }

  const WebSocketModule = {
    connect(url: string, _protocols: unknown, _options: unknown, id: number) {
      // The app chooses the `id`, and each event carries it back, since that is how the app tells
      // its sockets apart.
      const socket = new WebSocket(local(url))
        .on('open', () => realm.emit('websocketOpen', { id }))
        .on('message', (data) => realm.emit('websocketMessage', { id, type: 'text', data: String(data) }))
        .on('close', (code, reason) => realm.emit('websocketClosed', { id, code, reason: String(reason) }))
        .on('error', ({ message }) => realm.emit('websocketFailed', { id, message }));
      sockets.set(id, socket);
    },
    send: (message: string, id: number) => sockets.get(id)?.send(message),
    close: (code: number, reason: string, id: number) => sockets.get(id)?.close(code, reason),
  };

  return {
    ExpoFetchModule: { NativeRequest, NativeResponse },
    WebSocketModule,
    pending: () => [...pending.values()],
    close() {
      // `terminate` drops the connection without waiting for the closing handshake, so a silent
      // server can't hold this up.
      for (const socket of sockets.values()) socket.terminate();
      for (const request of pending.keys()) request.abort();
    },
  };
}

export type Network = ReturnType<typeof createNetwork>;
