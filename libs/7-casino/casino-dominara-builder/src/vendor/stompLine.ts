import { Client } from '@stomp/stompjs';
import { readJson } from '@varantis/platform';

import { ZiqniConnectionError, ZiqniConnectionTimeoutError } from './errors';

/** Where calls go, and where answers and news come from. */
const CALLS = '/app/calls';
const ANSWERS = '/user/answers';
const PUSHES = '/user/pushes';

export interface LineHandlers {
  onAnswer: (answer: unknown) => void;
  onPush: (push: unknown) => void;
  /** Once, after the line had opened. */
  onLost: () => void;
}

export interface Line {
  call: (request: object) => void;
  listen: (destination: string, onItem: (item: unknown) => void) => void;
  close: () => void;
}

/** Opens one socket to the vendor, or rejects. It never opens itself again: whoever asked for it decides. */
export function openLine(url: string, token: string, timeoutMs: number, handlers: LineHandlers): Promise<Line> {
  return new Promise((resolve, reject) => {
    let isOpen = false;
    let isClosed = false;
    const client = new Client({
      brokerURL: url,
      // In the first frame, and not in the address, where logs would keep it.
      connectHeaders: { Authorization: `Bearer ${token}` },
      reconnectDelay: 0,
      // React Native cuts a text at its first zero byte, which ends each frame.
      forceBinaryWSFrames: true,
      appendMissingNULLonIncoming: true,
    });
    const close = () => {
      isClosed = true;
      clearTimeout(timer);
      void client.deactivate();
    };
    const fail = (error: Error) => {
      if (isClosed) return;
      close();
      if (isOpen) handlers.onLost();
      else reject(error);
    };
    const timer = setTimeout(() => fail(new ZiqniConnectionTimeoutError(timeoutMs)), timeoutMs);
    client.onConnect = () => {
      clearTimeout(timer);
      isOpen = true;
      client.subscribe(ANSWERS, ({ body }) => handlers.onAnswer(readJson(body)));
      client.subscribe(PUSHES, ({ body }) => handlers.onPush(readJson(body)));
      resolve({
        call: (request) => client.publish({ destination: CALLS, body: JSON.stringify(request) }),
        listen: (destination, onItem) => void client.subscribe(destination, ({ body }) => onItem(readJson(body))),
        close,
      });
    };
    client.onStompError = ({ headers }) => fail(new ZiqniConnectionError(headers.message));
    client.onWebSocketClose = () => fail(new ZiqniConnectionError());
    client.activate();
  });
}
