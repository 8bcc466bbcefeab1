/** A manager was used before an adapter was attached to it. */
export class NoStreamAdapterError extends Error {
  override name = 'NoStreamAdapterError';

  constructor(manager: string) {
    super(`The stream manager "${manager}" has no adapter yet.`);
  }
}

export class StreamNotConnectedError extends Error {
  override name = 'StreamNotConnectedError';

  constructor(message = 'Not connected. Call connect() before subscribe().') {
    super(message);
  }
}
