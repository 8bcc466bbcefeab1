/*
 * Gives each of the four push streams a manager name, an observable state and a logger. The states
 * are created once, when the module loads, and shared by all importers; they begin disconnected,
 * without a URL and with logging off. Each logger looks at the state of its own stream, so one
 * stream can be logged while the others stay silent.
 */
import { observable, type Observable } from '@varantis/state';

export const PRICING_DIFFUSION_MANAGER = 'pricing_diffusion';
export const LIVESCORES_DIFFUSION_MANAGER = 'livescores_diffusion';
export const MICROBETTING_DIFFUSION_MANAGER = 'microbetting_diffusion';
export const CASHOUT_DIFFUSION_MANAGER = 'cashout_diffusion';

export interface StreamState {
  /** True exactly while the stream can take subscriptions. */
  isConnected: boolean;
  connectionUrl: string | null;
  /** A switch for debugging. */
  isLoggerEnabled: boolean;
}

export type StreamLogger = (...details: unknown[]) => void;

const createState = () => observable<StreamState>({ isConnected: false, connectionUrl: null, isLoggerEnabled: false });

const createLogger =
  (state$: Observable<StreamState>, manager: string): StreamLogger =>
  (...details) => {
    // Looked up on every call, so the switch works at once; peek() keeps an observer that logs
    // from depending on it.
    if (state$.isLoggerEnabled.peek()) console.debug(`[${manager}]`, ...details);
  };

export const pricingDiffusionState$ = createState();
export const livescoresDiffusionState$ = createState();
export const microbettingDiffusionState$ = createState();
export const cashoutDiffusionState$ = createState();

export const logPricingDiffusion = createLogger(pricingDiffusionState$, PRICING_DIFFUSION_MANAGER);
export const logLivescoresDiffusion = createLogger(livescoresDiffusionState$, LIVESCORES_DIFFUSION_MANAGER);
export const logMicrobettingDiffusion = createLogger(microbettingDiffusionState$, MICROBETTING_DIFFUSION_MANAGER);
export const logCashoutDiffusion = createLogger(cashoutDiffusionState$, CASHOUT_DIFFUSION_MANAGER);
