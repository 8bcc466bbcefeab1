/*
 * Supplies two fixed tables and a service that answers from memory instead of the network. One
 * table is open with seats and round-the-clock hours, the other is closed with a bounded schedule,
 * so both sides of the views have data to draw. A subscriber gets its answer synchronously, before
 * subscribe has returned.
 */
import type { LiveDealerService, Subscriber } from './liveDealerService';
import type { LiveDealerGame, LiveDealerGamesMap } from './liveGames';

const shared = { gameProvider: 'Evolution', gameVertical: 'LIVECASINO', language: 'en', gameSubType: null };

const blackjack: LiveDealerGame = {
  ...shared,
  tableId: 'table-001',
  name: 'Blackjack A',
  display: 'Blackjack A',
  gameType: 'Blackjack',
  gameTypeUnified: 'BLACKJACK',
  dealer: { name: 'Marisol' },
  open: true,
  operationSchedules: { type: 'FullTime' },
  players: 4,
  seats: 7,
  seatsTaken: [0, 2, 4, 6],
  betLimits: { min: 5, max: 5000, symbol: '$' },
};

/**
 * The window passes midnight, and zero seats with null seatsTaken is how a table without seats
 * looks.
 */
const roulette: LiveDealerGame = {
  ...shared,
  tableId: 'table-002',
  name: 'Roulette VIP',
  display: 'Roulette VIP',
  gameType: 'Roulette',
  gameTypeUnified: 'ROULETTE',
  dealer: { name: 'Tomas' },
  open: false,
  operationSchedules: { type: 'Bounded', value: { startTime: '14:00', endTime: '02:00' } },
  players: 0,
  seats: 0,
  seatsTaken: null,
  betLimits: { min: 10, max: 10_000, symbol: '$' },
};

export const MOCK_LIVE_DEALER_GAMES = { 'game-001': blackjack, 'game-002': roulette };

/** Tables without a casino behind them. */
export class MockLiveDealerService implements LiveDealerService {
  private games: LiveDealerGamesMap = MOCK_LIVE_DEALER_GAMES;

  setMockData(games: LiveDealerGamesMap): void {
    this.games = games;
  }

  async getLiveDealerGames(): Promise<LiveDealerGamesMap> {
    return this.games;
  }

  /**
   * Answers once and never calls onError. Nothing keeps running, so the returned function has
   * nothing to stop, and a later setMockData doesn't reach this subscriber.
   */
  subscribe({ onData }: Subscriber): () => void {
    onData(this.games);
    return () => {};
  }
}
