/** What can go wrong on the line to the game's vendor. The error that led to one is its `cause`. */
export class ZiqniConnectionError extends Error {
  override name = 'ZiqniConnectionError';

  constructor(message = 'Ziqni connection failed', options?: ErrorOptions) {
    super(message, options);
  }
}

export class ZiqniConnectionTimeoutError extends Error {
  override name = 'ZiqniConnectionTimeoutError';

  constructor(readonly timeoutMs: number) {
    super('Ziqni connection timed out');
  }
}

export class ZiqniMemberTokenError extends Error {
  override name = 'ZiqniMemberTokenError';
}

export class ZiqniBroadcastError extends Error {
  override name = 'ZiqniBroadcastError';
}
