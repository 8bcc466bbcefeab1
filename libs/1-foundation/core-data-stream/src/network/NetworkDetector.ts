export interface OnlineOptions {
  /** A phone also reports "connected" at the start, and again whenever the strength of its signal changes. */
  changesOnly?: boolean;
}

export interface NetworkDetector {
  isOnline(): Promise<boolean>;
  /** Calls back on every report of a working network; returns a disposer. */
  onOnline(callback: () => void, options?: OnlineOptions): () => void;
}
