interface SinkEntry {
  channel: string;
  name: string;
  data?: unknown;
  at: number;
}

/** What the app told its analytics, monitoring and other vendors. */
export class Recorder {
  private kept: SinkEntry[] = [];

  add(entries: SinkEntry[]): void {
    this.kept.push(...entries);
    if (this.kept.length > 10000) this.kept.splice(0, this.kept.length - 10000);
  }

  list(channel?: string): SinkEntry[] {
    return this.kept.filter((entry) => !channel || entry.channel === channel);
  }

  clear(): void {
    this.kept = [];
  }
}
