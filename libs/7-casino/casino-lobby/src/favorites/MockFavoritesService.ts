/*
 * Answers the calls for favourites from a fixed list of games after a delay. All three calls go
 * through answer(), which waits and then throws if the scenario is the one that refuses that call.
 * Adding and removing change nothing, so a later fetch gives the same games as before.
 */
import type { FavoriteGame } from './schema';
import { CasinoFavoritesError, type FavoritesService } from './service';

const picture = (name: string) => `https://pictures.example/${name}.png`;

const GAMES: readonly FavoriteGame[] = [
  {
    gameId: 'starburst',
    name: 'Starburst',
    gameType: 'SLOTS',
    allAssets: { RECTANGULAR_SLIDER: picture('starburst-wide'), TALL_CAROUSEL: picture('starburst-tall') },
  },
  {
    gameId: 'blackjack-classic',
    name: 'Blackjack Classic',
    gameType: 'BLACKJACK',
    allAssets: { RECTANGULAR_SLIDER: picture('blackjack-classic-wide') },
    min: '1',
    max: '500',
  },
];

const SLOW_MS = 3000;

export type FavoritesScenario = 'success' | 'success-empty' | 'slow' | 'error-fetch' | 'error-add' | 'error-remove';

/** Favourites without a casino behind them, which end as the scenario says. */
export class MockFavoritesService implements FavoritesService {
  constructor(
    private scenario: FavoritesScenario = 'success',
    private readonly delayMs = 300,
  ) {}

  /** For later calls. */
  setScenario(scenario: FavoritesScenario): void {
    this.scenario = scenario;
  }

  async fetch(): Promise<FavoriteGame[]> {
    // 'slow' lengthens the fetch alone, to 3000 ms; add and remove still take delayMs.
    await this.answer('error-fetch', 'Failed to fetch favorites', this.scenario === 'slow' ? SLOW_MS : this.delayMs);
    // A copy of the list, so that a caller who sorts or extends it leaves GAMES as it is. The
    // games in it are shared.
    return this.scenario === 'success-empty' ? [] : [...GAMES];
  }

  add = (): Promise<void> => this.answer('error-add', 'Failed to add favorite');
  remove = (): Promise<void> => this.answer('error-remove', 'Failed to remove favorite');

  private async answer(refusal: FavoritesScenario, message: string, delayMs = this.delayMs): Promise<void> {
    await new Promise((resolve) => setTimeout(resolve, delayMs));
    // Looked up after the wait, so a scenario that is set while a call is under way still decides
    // how that call ends.
    if (this.scenario === refusal) throw new CasinoFavoritesError(message);
  }
}
