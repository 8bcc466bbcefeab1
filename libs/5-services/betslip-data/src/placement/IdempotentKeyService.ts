import { RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { generateUUID } from '@varantis/platform';

import { isGivenUp } from './placementErrors';

const MAX_RETRIES = 3;

/**
 * The back-end carries out a placement once for each key, however often it arrives. So all attempts of one
 * placement carry the same key, and the next placement carries another.
 */
class IdempotentKeyService {
  idempotencyKey: string | null = null;
  /** How often the placement has waited to be sent again. */
  attempt = 0;

  /** The first wait lasts one step, the second two, the third three. */
  constructor(private readonly backoffStepMs = 5000) {}

  getKey(): string {
    return (this.idempotencyKey ??= generateUUID().toLowerCase());
  }

  getHeaders(): Record<string, string> {
    return { 'Idempotency-Key': this.getKey() };
  }

  shouldRetry(error: unknown): boolean {
    if (this.attempt >= MAX_RETRIES || !(error instanceof Error)) return false;
    if (error instanceof ResponseNotOKError) {
      const { status } = error.response;
      return status === 408 || status === 429 || status >= 500;
    }
    // Asked whether they are there, the player said no: they would be asked again each time.
    if (isGivenUp(error)) return false;
    return error instanceof RequestFailedError || /network|timeout/i.test(error.message);
  }

  async waitForBackoff(): Promise<void> {
    this.attempt += 1;
    await new Promise((resolve) => setTimeout(resolve, this.attempt * this.backoffStepMs));
  }

  reset(): void {
    this.idempotencyKey = null;
    this.getKey();
    this.attempt = 0;
  }
}

export const idempotentKeyService = new IdempotentKeyService();
