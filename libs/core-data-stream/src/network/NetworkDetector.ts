export interface NetworkDetector {
  isOnline(): Promise<boolean>;
  /** Calls back on every report of a working network; returns a disposer. */
  onOnline(callback: () => void): () => void;
}
