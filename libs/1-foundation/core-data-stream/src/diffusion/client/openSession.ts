import { toSocketUrl } from '@varantis/core-buildtime-config';

import { SESSION_OPEN_TIMEOUT_MS } from '../../stream/streamDefaults';
import { readServerFrame, type ClientFrame } from './frames';
import { PushRefusedError, PushSessionClosedError, type PushSession, type SessionOptions } from './PushSession';
import { SocketSession } from './SocketSession';

/**
 * Opens a session. The credentials travel in the first frame: in the address they would end up in
 * the logs of every server on the way.
 */
export function openSession(options: SessionOptions): Promise<PushSession> {
  return new Promise((resolve, reject) => {
    const socket = new WebSocket(toSocketUrl(`${options.host}${options.path}`));
    let session: SocketSession | undefined;
    let hasFailed = false;

    const fail = (error: Error) => {
      hasFailed = true;
      clearTimeout(timer);
      reject(error);
      socket.close();
    };
    const timer = setTimeout(() => fail(new Error('The push server did not answer.')), SESSION_OPEN_TIMEOUT_MS);

    socket.onopen = () => {
      // Android can't close a socket that is still connecting.
      if (hasFailed) {
        socket.close();
        return;
      }
      const { principal, credentials } = options;
      const opening: ClientFrame = { type: 'open' };
      if (principal && credentials) Object.assign(opening, { principal, credentials: toBase64(credentials) });
      socket.send(JSON.stringify(opening));
    };
    socket.onmessage = ({ data }) => {
      const frame = readServerFrame(data);
      if (!frame) return;
      if (session) session.receive(frame);
      else if (frame.type === 'refused') fail(new PushRefusedError(frame.reason));
      else if (frame.type === 'opened') {
        clearTimeout(timer);
        session = new SocketSession(socket);
        resolve(session);
      }
    };
    // A close always follows an error, and only the close says how it ended.
    socket.onerror = () => {};
    socket.onclose = ({ code }) => {
      if (session) session.lost(code === 1000 ? 'close' : 'disconnect');
      else fail(new PushSessionClosedError());
    };
  });
}

function toBase64(bytes: Uint8Array): string {
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
}
