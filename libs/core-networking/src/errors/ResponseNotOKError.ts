import { statusName } from './statusName';

/**
 * The back-end answered, but not with what was asked for. The body of `response` is unread: clone it
 * before reading, since others may want it too.
 *
 * Callers sort failures by the words of the message. It names the status and never the address, and
 * none of its words may sound like a lost connection.
 */
export class ResponseNotOKError extends Error {
  override readonly name = 'ResponseNotOKError';

  constructor(readonly response: Response) {
    super(`HTTP ${response.status} ${statusName(response.status)}`.trimEnd());
  }
}
