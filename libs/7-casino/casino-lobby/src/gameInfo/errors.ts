import { ServiceError } from '@varantis/casino-bridge/runner';

export class GameInfoServiceError extends ServiceError {
  override name = 'GameInfoServiceError';
}

/** The casino doesn't offer the game: trying again is of no use. */
export class GameUnavailableError extends GameInfoServiceError {
  override name = 'GameUnavailableError';

  constructor(gameId: string) {
    super(`Game ${gameId} is unavailable`, 'NOT_FOUND');
  }
}
