import type { z } from 'zod';

import type {
  BetslipError,
  FlexParlayResponse,
  ResponseParlay,
  ResponseRoundRobin,
  ResponseStraight,
  ResponseTeaser,
} from '../api';
import type { Bets } from '../store/betslipStore';
import type { BetslipSegment } from '../store/models';

/** What made the betslip ask for new prices, which decides how long the request waits for further changes. */
export type BetBuildingTrigger = 'immediate' | 'fast' | 'debounced' | 'diffusion';

/** The betslip as a request is built from it. */
export interface BetslipSnapshot extends Bets {
  fullBetslipSegment: BetslipSegment;
}

/** Read when a request starts and again when its response arrives. */
export interface BetslipStoreReader {
  getSnapshot: () => BetslipSnapshot;
  getSelectionIds: () => string[];
}

export interface ParsedBetslipResponse {
  straights: ResponseStraight[];
  parlays: ResponseParlay[];
  roundRobins: ResponseRoundRobin[];
  teasers?: ResponseTeaser | null;
  errors?: BetslipError[] | null;
  bettable?: boolean | null;
  multiLineAvailable?: boolean | null;
  correlationId?: string | null;
  flexParlay?: FlexParlayResponse | null;
  /** The response could not be read, and its lists are empty for that reason alone. */
  parseError?: z.ZodError;
}

export interface BetBuildingResult {
  response: ParsedBetslipResponse;
  hasError: boolean;
}

export type OnBetBuildingResult = (result: BetBuildingResult) => void;
/** The flag tells that no response came, so that a later try may succeed. */
export type OnBetBuildingError = (message: string, isNetworkError: boolean) => void;
