export interface StartupMetrics {
  /** Such as "cold". */
  startupType: string;
  /** From the start of the process until the app was marked interactive. */
  ttfdMs: number;
  /** Present when there is nothing to report. */
  error?: string;
}

/** What a phone's start-up tracker tells. */
export interface StartupTiming {
  markAppInteractive(screen: string): void;
  getStartupMetrics(): StartupMetrics;
  getStartupType(): string;
  /** True once after a run that the player ended by closing the app. */
  consumeUserFinishedFlag(): boolean;
}
