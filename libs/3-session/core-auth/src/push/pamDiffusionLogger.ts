type Scope = 'service' | 'messageHandler' | 'walletSync';

/** Silent unless the global switch `logPamDiffusion` is set in a developer's console. */
export const createPamDiffusionLogger =
  (scope: Scope) =>
  (message: string, error?: unknown): void => {
    if ((globalThis as { logPamDiffusion?: boolean }).logPamDiffusion !== true) return;
    console.info(`[PamDiffusion/${scope}] ${message}`, error instanceof Error ? error.message : '');
  };
