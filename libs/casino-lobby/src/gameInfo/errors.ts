type Code = 'NETWORK_ERROR' | 'VALIDATION_ERROR' | 'NOT_FOUND';

export class GameInfoServiceError extends Error {
  override name = 'GameInfoServiceError';

  constructor(
    message: string,
    readonly code: Code,
    cause?: unknown,
  ) {
    super(message, { cause });
  }
}

/** The casino doesn't offer the game: trying again is of no use. */
export class GameUnavailableError extends GameInfoServiceError {
  override name = 'GameUnavailableError';

  constructor(gameId: string) {
    super(`Game ${gameId} is unavailable`, 'NOT_FOUND');
  }
}
