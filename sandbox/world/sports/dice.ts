/**
 * Chance that depends on its seed alone. Matches are built when someone first asks for them, so a
 * sequence of the world's clock would make their scores depend on the order of the requests.
 */
export class Dice {
  private state = 2166136261;

  constructor(...seed: (string | number)[]) {
    for (const sign of seed.join('/')) this.state = Math.imul(this.state ^ sign.charCodeAt(0), 16777619);
  }

  /** From 0 up to 1. */
  next(): number {
    this.state = (this.state + 0x9e3779b9) | 0;
    let bits = Math.imul(this.state ^ (this.state >>> 16), 0x21f0aaad);
    bits = Math.imul(bits ^ (bits >>> 15), 0x735a2d97);
    return ((bits ^ (bits >>> 15)) >>> 0) / 2 ** 32;
  }

  between(low: number, high: number): number {
    return low + (high - low) * this.next();
  }

  happens(chance: number): boolean {
    return this.next() < chance;
  }

  /** The index of one weight; a heavier one is likelier. */
  weighted(weights: readonly number[]): number {
    let rest = this.next() * sum(weights);
    const index = weights.findIndex((weight) => (rest -= weight) < 0);
    return index < 0 ? weights.length - 1 : index;
  }

  shuffled<Item>(items: readonly Item[]): Item[] {
    return items
      .map((item) => ({ item, order: this.next() }))
      .sort((one, other) => one.order - other.order)
      .map(({ item }) => item);
  }
}

export const sum = (numbers: readonly number[]): number => numbers.reduce((total, number) => total + number, 0);

export const range = (length: number): number[] => Array.from({ length }, (_, index) => index);
