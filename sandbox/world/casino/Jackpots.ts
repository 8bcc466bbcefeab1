import type { Bus } from '../bus';
import { type Clock, HOUR_MS } from '../clock';
import { GAMES } from './games';

interface Pot {
  name: string;
  /** What it falls to when it is won. */
  seedCents: number;
  /** It is always won before it gets higher. */
  capCents: number;
  centsPerHour: number;
  /** How far it has come when the world begins, from 0 to 1. */
  startsAt: number;
}

// oxfmt-ignore
const POTS: Record<string, Pot> = {
  'reef-royal': { name: 'Reef Royal', seedCents: 100_000_000, capCents: 250_000_000, centsPerHour: 480_000, startsAt: 0.14 },
  'mint-mega': { name: 'Midnight Mega', seedCents: 25_000_000, capCents: 75_000_000, centsPerHour: 220_000, startsAt: 0.47 },
  'ember-grand': { name: 'Ember Grand', seedCents: 5_000_000, capCents: 15_000_000, centsPerHour: 95_000, startsAt: 0.62 },
  'vozara-major': { name: 'Vozara Major', seedCents: 1_000_000, capCents: 3_000_000, centsPerHour: 36_000, startsAt: 0.31 },
  'carousel-mini': { name: 'Carousel Mini', seedCents: 50_000, capCents: 150_000, centsPerHour: 7200, startsAt: 0.55 },
  'bell-tower': { name: 'Bell Tower', seedCents: 2_000_000, capCents: 6_000_000, centsPerHour: 41_000, startsAt: 0.38 },
  'first-comet': { name: 'First Comet', seedCents: 800_000, capCents: 2_400_000, centsPerHour: 19_000, startsAt: 0.71 },
};

/** Of each stake in a game with a jackpot. */
const SHARE = 0.01;

/** They climb with the world's time and with every bet, and fall when somebody wins them. */
export class Jackpots {
  /** Where each stood when it last fell, or was moved by hand. */
  private marks = new Map<string, { at: number; cents: number }>();

  constructor(
    private readonly clock: Clock,
    bus: Bus,
  ) {
    this.reset();
    bus.on('casino.round', ({ game, stakeCents }) => {
      if (game.jackpotId) this.set(game.jackpotId, this.cents(game.jackpotId)! + Math.round(stakeCents * SHARE));
    });
  }

  reset(): void {
    const at = this.clock.now();
    this.marks = new Map(
      Object.entries(POTS).map(([id, { seedCents, capCents, startsAt }]) => [
        id,
        { at, cents: Math.round(seedCents + (capCents - seedCents) * startsAt) },
      ]),
    );
  }

  nameOf = (id: string): string | undefined => POTS[id]?.name;

  gamesOf = (id: string): string[] => GAMES.filter(({ jackpotId }) => jackpotId === id).map((game) => game.id);

  /** How high it stands now. */
  cents(id: string): number | undefined {
    const mark = this.marks.get(id);
    const pot = POTS[id];
    if (!mark || !pot) return undefined;
    const grown = Math.floor(((this.clock.now() - mark.at) / HOUR_MS) * pot.centsPerHour);
    const room = pot.capCents - mark.cents;
    return grown < room || room <= 0
      ? mark.cents + grown
      : pot.seedCents + ((grown - room) % (pot.capCents - pot.seedCents));
  }

  set(id: string, cents: number): void {
    this.marks.set(id, { at: this.clock.now(), cents });
  }

  /** Somebody has won it. Returns how much that was. */
  fall(id: string): number | undefined {
    const cents = this.cents(id);
    if (cents !== undefined) this.set(id, POTS[id]!.seedCents);
    return cents;
  }
}
