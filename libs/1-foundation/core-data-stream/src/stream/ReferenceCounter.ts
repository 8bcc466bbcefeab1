/** How many subscriptions hold each topic path, in insertion order. A path named twice counts twice. */
export class ReferenceCounter {
  private readonly counts = new Map<string, number>();

  /** Returns the topics that nobody held before. */
  increment(topics: readonly string[]): string[] {
    return topics.filter((topic) => {
      const count = this.get(topic);
      this.counts.set(topic, count + 1);
      return count === 0;
    });
  }

  /** Returns the topics that nobody holds any more. */
  decrement(topics: readonly string[]): string[] {
    return topics.filter((topic) => {
      const count = this.get(topic);
      if (count > 1) {
        this.counts.set(topic, count - 1);
        return false;
      }
      this.counts.delete(topic);
      return true;
    });
  }

  get(topic: string): number {
    return this.counts.get(topic) ?? 0;
  }

  topics(): string[] {
    return [...this.counts.keys()];
  }

  get size(): number {
    return this.counts.size;
  }

  clear(): void {
    this.counts.clear();
  }
}
