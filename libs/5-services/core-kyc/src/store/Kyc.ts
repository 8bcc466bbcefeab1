import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { playerScope } from '@varantis/platform';

import { verification$, type KycResult, type KycStatus } from './verification';

const CHECK_ROUTE = '/verification/check';

let router: { push: (path: string) => void } | undefined;
let fetchResult: (() => Promise<KycResult>) | undefined;
let asked = 0;
/** The newest question that has been answered: what an older one brings after that is outdated. */
let answered = 0;

function report(error: unknown, metric: string, source: string): void {
  monitoring.captureError(error, { domain: DOMAIN.KYC, metric, context: createEventContext({ source }) });
}

/** The player's identity status, for everyone who asks. What reads it inside a computed value follows it. */
export const Kyc = {
  getStatus: (): KycStatus | null => verification$.result.get()?.status ?? null,
  isVerified: (): boolean => Kyc.getStatus() === 'approved',
  /** No result is known yet, which is no permission. */
  isLoading: (): boolean => Kyc.getStatus() === null,
  isVerificationOpen: (): boolean => verification$.flowOpen.peek(),

  /** Calls the listener with the current result at once. */
  subscribe(listener: (result: KycResult | null) => void): () => void {
    listener(verification$.result.peek());
    return verification$.result.onChange(({ value }) => listener(value));
  },

  openVerification(): void {
    verification$.flowOpen.set(true);
    router?.push(CHECK_ROUTE);
  },
  notifyVerificationOpen: (): void => verification$.flowOpen.set(true),
  notifyVerificationClosed: (): void => verification$.flowOpen.set(false),

  /** The source names the caller in reports. */
  async refetch(source: string): Promise<void> {
    if (!fetchResult) {
      const error = new Error(
        `Kyc.refetch('${source}') called before a fetcher was registered — mount usePostLoginKycCheck at the app root.`,
      );
      report(error, 'refetch_not_registered', source);
      throw error;
    }
    const player = playerScope.mark();
    asked += 1;
    const turn = asked;
    try {
      const result = await fetchResult();
      if (turn < answered || !playerScope.isCurrent(player)) return;
      answered = turn;
      Kyc.setResult(result);
    } catch (error) {
      report(error, 'refetch_error', source);
      throw error;
    }
  },
  setResult: (result: KycResult | null): void => verification$.result.set(result),

  registerFetcher(fetcher: () => Promise<KycResult>): void {
    fetchResult = fetcher;
  },
  registerRouter(next: NonNullable<typeof router>): void {
    router = next;
  },
};

playerScope.register({
  name: 'identity status',
  // The screens of verification stay: they may have to say why the session ended.
  reset() {
    Kyc.setResult(null);
    Kyc.notifyVerificationClosed();
  },
});
