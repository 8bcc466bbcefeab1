/*
 * Turns the start and end of a game into analytics events on the message bus. The factory chooses
 * between a service that emits them and one that does nothing, so callers need not know whether
 * analytics is on. Values that are undefined are dropped on the way.
 */
import { analyticsEventTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';

/** What is absent is left out of the report. */
export type ReportValues = Record<string, string | number | undefined>;

export interface AnalyticsService {
  logStartGame: (params: ReportValues) => void;
  logEndGame: (params: ReportValues) => void;
}

type Enricher = (gameId: string) => Record<string, string | number>;

const known = (params: ReportValues) =>
  Object.fromEntries(
    Object.entries(params).filter((entry): entry is [string, string | number] => entry[1] !== undefined),
  );

/** Hands the reports over to the app's analytics. */
class BridgedAnalyticsService implements AnalyticsService {
  constructor(private readonly startGameAnalyticsEnricher?: Enricher) {}

  logStartGame(params: ReportValues): void {
    // Later spreads win: a known parameter overrides what the enricher gave under the same key.
    // Since `known` removes undefined values first, `{ currency: undefined }` can't wipe out an
    // enriched `currency`.
    const event = { event_name: 'start_game', ...this.enrich(String(params.game_id ?? '')), ...known(params) };
    messageBus.emit(analyticsEventTopic, { name: 'start_game', event });
  }

  /** What it adds is a bonus: without it the game is reported all the same. */
  private enrich(gameId: string): ReturnType<Enricher> {
    try {
      // No enricher and an enricher that throws both come to an empty record, so the event still
      // goes out.
      return this.startGameAnalyticsEnricher?.(gameId) ?? {};
    } catch {
      return {};
    }
  }

  logEndGame(params: ReportValues): void {
    messageBus.emit(analyticsEventTopic, { name: 'end_game', event: { event_name: 'end_game', ...known(params) } });
  }
}

class MockAnalyticsService implements AnalyticsService {
  logStartGame(): void {}
  logEndGame(): void {}
}

export const createAnalyticsService = (
  { version }: { version: 'bridged' | 'mock' },
  startGameAnalyticsEnricher?: Enricher,
): AnalyticsService =>
  version === 'bridged' ? new BridgedAnalyticsService(startGameAnalyticsEnricher) : new MockAnalyticsService();
