/*
 * Chooses the service by version: 'v3' gets the whole configuration, and 'mock' its scenario and
 * delay, which fall back to 'success' and 300 ms when left out.
 */
import { type FavoritesScenario, MockFavoritesService } from './MockFavoritesService';
import { type FavoritesService, type FavoritesServiceConfig, V3FavoritesService } from './service';

type Config = FavoritesServiceConfig | { version: 'mock'; scenario?: FavoritesScenario; delayMs?: number };

export const createFavoritesService = (config: Config): FavoritesService =>
  config.version === 'v3' ? new V3FavoritesService(config) : new MockFavoritesService(config.scenario, config.delayMs);
