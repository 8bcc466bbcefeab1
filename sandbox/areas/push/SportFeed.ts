import type { Operator } from '../../operator';
import { Records } from '../sportsbook/records';
import type { PushHub } from './PushHub';
import { readSportTopic, sportValue } from './sportTopics';

const TICK_MS = 1000;

/** Each second, pushes what changed on the sport topics that someone selected. With none selected, it rests. */
export class SportFeed {
  /** What the world last said on each topic. A value pushed by hand stands until that changes. */
  private readonly said = new Map<string, string>();
  private isTicking = false;

  constructor(
    private readonly hub: PushHub,
    private readonly operator: Operator,
  ) {}

  /** Brings one topic up to date, and keeps it so while it is selected. */
  follow(topic: string): void {
    if (!readSportTopic(topic)) return;
    this.update(topic);
    if (!this.isTicking) this.tickAfter(TICK_MS);
  }

  updateSelected(eventId?: string): void {
    for (const topic of this.selected()) {
      if (eventId === undefined || readSportTopic(topic)?.eventId === eventId) this.update(topic);
    }
  }

  /** The clock has forgotten its tasks. */
  reset(): void {
    this.said.clear();
    this.isTicking = false;
    for (const topic of this.selected()) this.follow(topic);
  }

  private selected(): string[] {
    return this.hub.selectedTopics().filter(readSportTopic);
  }

  private update(topic: string): void {
    let value = sportValue(this.operator.world.catalogue, new Records(this.operator.origin()), topic);
    // Whatever had a price and is gone was deleted.
    if (value === undefined && topic.startsWith('BE/') && this.said.has(topic)) value = null;
    const text = JSON.stringify(value);
    if (value === undefined || text === this.said.get(topic)) return;
    this.said.set(topic, text);
    this.hub.publish(topic, value);
  }

  private tickAfter(delayMs: number): void {
    const { clock } = this.operator.world;
    this.isTicking = true;
    clock.after(delayMs, () => {
      // A test that lets an hour pass gets what holds at its end, not every second of it.
      if (clock.isFrozen ? clock.lagMs > 0 : clock.lagMs > TICK_MS) return this.tickAfter(clock.lagMs);
      this.isTicking = false;
      if (this.selected().length > 0) this.tickAfter(TICK_MS);
      this.updateSelected();
    });
  }
}
