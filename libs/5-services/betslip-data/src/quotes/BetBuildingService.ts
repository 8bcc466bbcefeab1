import { authState, parseSessionToken } from '@varantis/core-auth';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import type { HeaderMap } from '@varantis/core-networking';
import { generateUUID } from '@varantis/platform';
import { observable } from '@varantis/state';

import { trackBetBuildingError, trackBetBuildingRetry } from '../analytics';
import { controlledFetchBetSelections } from '../controlled-bet-selections';
import { categorizeBetBuildingError, readApiMessage } from './betBuildingErrors';
import { buildBetslipRequest } from './buildBetslipRequest';
import { parseAPIResponse } from './parseAPIResponse';
import type {
  BetBuildingResult,
  BetBuildingTrigger,
  BetslipSnapshot,
  BetslipStoreReader,
  OnBetBuildingError,
  OnBetBuildingResult,
} from './types';

const DELAY_MS: Record<BetBuildingTrigger, number> = { immediate: 0, fast: 250, debounced: 250, diffusion: 750 };

/** Whoever asks for prices: where the betslip is read, and who is told. */
interface Asker {
  reader: BetslipStoreReader;
  onResult: OnBetBuildingResult;
  onError: OnBetBuildingError;
}

function sessionHeaders(): HeaderMap {
  const sessionToken = authState.sessionToken.peek();
  const { externalId } = parseSessionToken(sessionToken);
  return {
    ...(externalId && { PlayerId: externalId }),
    ...(sessionToken && { SessionId: sessionToken }),
    'correlation-id': generateUUID(),
  };
}

/** The response priced other selections than those on the betslip now. */
const isResponseStale = (sentIds: readonly string[], currentIds: readonly string[]): boolean =>
  sentIds.length !== currentIds.length || currentIds.some((id) => !sentIds.includes(id));

/**
 * Has the betslip priced after each change. Of several requests only the latest counts: whatever
 * becomes of an earlier one changes nothing.
 *
 * A betslip that looks like the last one is priced all the same. The player is in the headers, and a
 * login brings bonuses.
 */
class BetBuildingService {
  static readonly MAX_STALE_RETRIES = 3;
  static readonly MAX_FOLLOW_UPS = 3;

  private debounceTimer: ReturnType<typeof setTimeout> | null = null;
  private abortController: AbortController | null = null;
  private isRequestInFlight = false;
  private readonly outage$ = observable<'connection' | 'backEnd' | null>(null);
  private betHasBeenPlaced = false;
  private staleRetryDepth = 0;
  /** A push changed a price while a request was under way. */
  private pendingFollowUp: Asker | null = null;
  private followUpCount = 0;
  /** Whose bonuses the last request asked for: null for a guest's, nothing before the first. */
  askedFor: string | null | undefined;

  initiateBetBuildingRequest(
    trigger: BetBuildingTrigger = 'debounced',
    reader: BetslipStoreReader,
    onResult: OnBetBuildingResult,
    onError: OnBetBuildingError,
  ): void {
    const asker = { reader, onResult, onError };
    if (trigger === 'diffusion') {
      // Pushes may come faster than any delay. The betslip is read when the timer ends, with this change in it.
      if (this.debounceTimer) return;
      if (this.isRequestInFlight) {
        this.pendingFollowUp = asker;
        return;
      }
    }
    this.followUpCount = 0;
    this.ask(trigger, asker);
  }

  /** Resolves to nothing when there was nothing to price or the request has been superseded. */
  async executeBetBuildingRequest(
    snapshot: BetslipSnapshot,
    signal: AbortSignal,
  ): Promise<BetBuildingResult | undefined> {
    if (snapshot.straights.length === 0) return undefined;
    this.askedFor = authState.sessionToken.peek() ? authState.playerId.peek() : null;
    const answer = await controlledFetchBetSelections(buildBetslipRequest(snapshot), sessionHeaders());
    if (signal.aborted) return undefined;
    const correlationId = answer.headers.get('correlation-id');
    const body: unknown = await answer.json();
    if (signal.aborted) return undefined;
    const response = parseAPIResponse(body);
    // What can't be read is no answer of the back-end, but of something on the way.
    this.outage$.set(response.parseError ? 'backEnd' : null);
    if (correlationId) response.correlationId = correlationId;
    return { response, hasError: Boolean(response.errors?.length) };
  }

  /** A market that never rests gets a longer pause now and then. Its last price is asked for all the same. */
  checkPendingFollowUp(): void {
    const asker = this.pendingFollowUp;
    this.pendingFollowUp = null;
    const isPauseDue = this.followUpCount >= BetBuildingService.MAX_FOLLOW_UPS;
    this.followUpCount = asker && !isPauseDue ? this.followUpCount + 1 : 0;
    if (asker) this.ask(isPauseDue ? 'diffusion' : 'fast', asker);
  }

  cancelBetBuilding(): void {
    this.supersede();
    this.pendingFollowUp = null;
    this.followUpCount = 0;
    this.betHasBeenPlaced = false;
    this.outage$.set(null);
  }

  /** The last request failed for want of a connection. Views and computed values that ask follow the answer. */
  getShouldRetryOnNextChange = (): boolean => this.outage$.get() === 'connection';

  /** The same request may succeed later, which it won't after a refusal. Followed as the other one is. */
  isWorthRepeating = (): boolean => this.outage$.get() !== null;

  getBetHasBeenPlaced = (): boolean => this.betHasBeenPlaced;

  /** Until it is taken back, failures and refusals are kept from the betslip. */
  setBetHasBeenPlaced(hasBeenPlaced: boolean): void {
    this.betHasBeenPlaced = hasBeenPlaced;
  }

  resetBetHasBeenPlaced(): void {
    this.betHasBeenPlaced = false;
  }

  private supersede(): void {
    if (this.debounceTimer) clearTimeout(this.debounceTimer);
    this.debounceTimer = null;
    this.abortController?.abort();
    this.abortController = null;
    this.isRequestInFlight = false;
  }

  private ask(trigger: BetBuildingTrigger, asker: Asker): void {
    this.supersede();
    const { signal } = (this.abortController = new AbortController());
    if (DELAY_MS[trigger] === 0) {
      void this.price(asker, signal);
      return;
    }
    this.debounceTimer = setTimeout(() => {
      this.debounceTimer = null;
      void this.price(asker, signal);
    }, DELAY_MS[trigger]);
  }

  private async price(asker: Asker, signal: AbortSignal): Promise<void> {
    this.isRequestInFlight = true;
    const sentIds = asker.reader.getSelectionIds();
    let result: BetBuildingResult | undefined;
    try {
      result = await this.executeBetBuildingRequest(asker.reader.getSnapshot(), signal);
    } catch (error) {
      await this.fail(error, asker, signal);
      return;
    }
    if (signal.aborted) return;
    this.settle();
    if (result) this.deliver(result, sentIds, asker);
  }

  private settle(): void {
    this.isRequestInFlight = false;
    this.checkPendingFollowUp();
  }

  private deliver(result: BetBuildingResult, sentIds: string[], asker: Asker): void {
    if (!isResponseStale(sentIds, asker.reader.getSelectionIds())) {
      this.staleRetryDepth = 0;
      if (!result.hasError || !this.betHasBeenPlaced) asker.onResult(result);
      return;
    }
    this.staleRetryDepth += 1;
    trackBetBuildingRetry({ retryDepth: this.staleRetryDepth });
    if (this.staleRetryDepth <= BetBuildingService.MAX_STALE_RETRIES) {
      this.ask('debounced', asker);
      return;
    }
    monitoring.captureUserEvent({
      domain: DOMAIN.BETTING,
      metric: 'bet_building.stale_retry_exceeded',
      value: this.staleRetryDepth,
    });
    // Nothing more is on its way, and whoever asked is still waiting.
    asker.onError('Unable to update your betslip', false);
  }

  private async fail(error: unknown, { onError }: Asker, signal: AbortSignal): Promise<void> {
    const failure = categorizeBetBuildingError(error);
    if (failure.kind === 'abort' && signal.aborted) return;
    const message = (await readApiMessage(error)) ?? ('message' in failure ? failure.message : String(error));
    trackBetBuildingError({ errorMessage: message, errorKind: failure.kind });
    if (signal.aborted) return;
    this.settle();
    if (this.betHasBeenPlaced) return;
    // A response that breaks off half-way is a lost connection too.
    const isNetworkError = failure.kind === 'network' || failure.kind === 'abort';
    // 408 and 429 are the gateway's, which had no time for the request.
    const isUnseen = failure.kind === 'api' && (failure.status >= 500 || [408, 429].includes(failure.status));
    this.outage$.set(isNetworkError ? 'connection' : isUnseen ? 'backEnd' : null);
    onError(message, isNetworkError);
  }
}

export const createBetBuildingService = (): BetBuildingService => new BetBuildingService();

export const betBuildingService = createBetBuildingService();
