/*
 * Pushes what registered bets would pay out to the sessions that selected their topics.
 * Registering a bet, a change in the world and a timer all lead to updateSelected, which publishes
 * a value only if its JSON differs from the text last said on that topic. The timer runs while
 * such a topic is selected and rests otherwise.
 */
import type { CashoutUpdate } from '@varantis/betslip-data/cashout';
import type { World } from '../../world/world';
import type { PushHub } from './PushHub';

const TICK_MS = 5000;
/**
 * Universe, player and bet, in that order: 'cash-out/bq-ms/p1/b7' asks for bet b7 of player p1.
 */
const TOPIC = /^cash-out\/([^/]+)\/([^/]+)\/([^/]+)$/;

/** What the book would pay for the bets that are followed, told when it changes. */
export class CashOutFeed {
  private readonly registered = new Set<string>();
  private readonly said = new Map<string, string>();
  private isTicking = false;

  constructor(
    private readonly hub: PushHub,
    private readonly world: World,
  ) {}

  register(betIds: readonly string[]): void {
    for (const id of betIds) this.registered.add(id);
    this.updateSelected();
  }

  /** Nothing for a bet that nobody registered. */
  value(topic: string): CashoutUpdate | undefined {
    const [, universe, accountId, betId = ''] = TOPIC.exec(topic) ?? [];
    const bet = this.registered.has(betId) ? this.world.bets.find(betId) : undefined;
    // The topic must name the bet's own player and universe, or it has no value.
    if (!bet || bet.account.playerId !== accountId || bet.account.universe !== universe) return undefined;
    const { cents, refusal } = this.world.bets.cashOutOffer(bet);
    const error = refusal && refusal !== 'notOffered' ? { errorClass: refusal.toUpperCase() } : null;
    return { betId, accountId, universe, cashoutValue: cents ?? null, error };
  }

  updateSelected(): void {
    const topics = this.hub.selectedTopics().filter((topic) => TOPIC.test(topic));
    for (const topic of topics) {
      const value = this.value(topic);
      const text = JSON.stringify(value);
      if (value === undefined || text === this.said.get(topic)) continue;
      this.said.set(topic, text);
      this.hub.publish(topic, value);
    }
    if (topics.length > 0 && !this.isTicking) this.tick();
  }

  reset(): void {
    this.registered.clear();
    this.said.clear();
    this.isTicking = false;
  }

  private tick(): void {
    this.isTicking = true;
    this.world.clock.after(TICK_MS, () => {
      // Must fall before the update, which sets the next tick only while the flag is down.
      this.isTicking = false;
      this.updateSelected();
    });
  }
}
