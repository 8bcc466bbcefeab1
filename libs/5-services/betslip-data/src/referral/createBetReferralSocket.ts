import { getRuntimeEnv, getSettings } from '@varantis/core-buildtime-config';
import { Platform } from 'react-native';

import { BetReferralResponseSchema, type ReferralMessage } from './messages';

const PING_MS = 30_000;
const GUARDED_ENVIRONMENTS = ['internalprod', 'prod', 'uat'];

interface BetReferralSocketOptions {
  url: string;
  /** Of the account in this state, not the session's external id. */
  accountId: string;
  getAuthToken: () => string | null | undefined;
}

type MessageListener = (message: ReferralMessage) => void;
type ErrorListener = (error: unknown) => void;

/** A browser has no way to add a header to the request; there the gateway goes without. */
function openSocket(url: string): WebSocket {
  const isGuarded = GUARDED_ENVIRONMENTS.includes(getRuntimeEnv().toLowerCase());
  if (Platform.OS === 'web' || !isGuarded) return new WebSocket(url);
  const PhoneSocket = WebSocket as unknown as new (url: string, protocols: undefined, options: object) => WebSocket;
  return new PhoneSocket(url, undefined, { headers: { 'x-qtl-sportsbook-app-env': getSettings().appEnvAccessCode } });
}

/**
 * The connection to the traders' desk for one referral. It speaks just the frames of the event protocol that
 * are needed, and never reconnects. After `disconnect` it is of no further use.
 */
export function createBetReferralSocket({ url, accountId, getAuthToken }: BetReferralSocketOptions) {
  const topic = `${accountId}:RefBet`;
  const messageListeners = new Set<MessageListener>();
  const errorListeners = new Set<ErrorListener>();
  let connection: WebSocket | undefined;
  let pings: ReturnType<typeof setInterval> | undefined;
  let isDisposed = false;

  const isOpen = () => connection?.readyState === WebSocket.OPEN;
  const send = (frame: string) => {
    if (isOpen()) connection!.send(frame);
  };
  const emit = (...event: string[]) => send(`42${JSON.stringify(event)}`);

  function sendAuth(): void {
    const token = getAuthToken();
    if (token) emit('auth', token);
  }

  function handleEvent(event: unknown): void {
    if (!Array.isArray(event)) return;
    const [name, content] = event as unknown[];
    if (name === 'auth') emit('subscribe', topic);
    if (name !== topic || event.length < 2) return;
    const payload: unknown = typeof content === 'string' ? JSON.parse(content) : content;
    const message = BetReferralResponseSchema.safeParse(payload);
    if (!message.success) return;
    for (const listener of messageListeners) listener({ ...message.data, __raw: payload });
  }

  function handleRawMessage(frame: unknown): void {
    if (typeof frame !== 'string') return;
    // The server opens the connection, then the namespace: it may ask for the token after either.
    if (frame.startsWith('0') || frame === '40') sendAuth();
    if (!frame.startsWith('42')) return;
    try {
      handleEvent(JSON.parse(frame.slice(2)));
    } catch {
      // A frame that can't be read says nothing about the bet.
    }
  }

  const notifyError = (error: unknown) => {
    for (const listener of errorListeners) listener(error);
  };

  /** Before it is closed, so that a late event of the old connection reaches nobody. */
  function drop(): void {
    clearInterval(pings);
    if (!connection) return;
    Object.assign(connection, { onopen: null, onmessage: null, onerror: null, onclose: null });
    connection.close();
    connection = undefined;
  }

  return {
    connect(): void {
      if (isDisposed) return;
      drop();
      connection = openSocket(`${url}/?EIO=3&transport=websocket`);
      connection.onopen = () => {
        clearInterval(pings);
        pings = setInterval(() => send('2'), PING_MS);
      };
      connection.onmessage = ({ data }) => handleRawMessage(data);
      connection.onerror = notifyError;
      connection.onclose = () => {
        clearInterval(pings);
        notifyError(new Error('WebSocket closed unexpectedly'));
      };
    },

    disconnect(): void {
      isDisposed = true;
      messageListeners.clear();
      errorListeners.clear();
      drop();
    },

    /** Both return the way to stop listening. */
    onMessage(listener: MessageListener): () => void {
      messageListeners.add(listener);
      return () => void messageListeners.delete(listener);
    },
    onError(listener: ErrorListener): () => void {
      errorListeners.add(listener);
      return () => void errorListeners.delete(listener);
    },

    isConnected: (): boolean => !isDisposed && isOpen(),
  };
}

export type BetReferralSocket = ReturnType<typeof createBetReferralSocket>;
