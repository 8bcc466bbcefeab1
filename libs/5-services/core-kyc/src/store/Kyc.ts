import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { playerScope } from '@varantis/platform';

import { verification$, type AdhocDocRequest, type KycResult, type KycStatus } from './verification';

const CHECK_ROUTE = '/verification/check';
const NO_REQUESTS: AdhocDocRequest[] = [];

interface KycRouter {
  push: (path: string) => void;
  dismiss: () => void;
  canDismiss?: () => boolean;
}

let router: KycRouter | undefined;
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
  getAdhocDocRequests: (): AdhocDocRequest[] => verification$.result.get()?.adhocDocRequests ?? NO_REQUESTS,
  isVerified: (): boolean => Kyc.getStatus() === 'approved',
  isRejected: (): boolean => Kyc.getStatus() === 'rejected',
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
  closeVerification(): void {
    if (!verification$.flowOpen.peek()) return;
    verification$.flowOpen.set(false);
    if (router?.canDismiss?.() ?? true) router?.dismiss();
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

  /** With `dismissVerification` false the screens stay, for instance to tell why the session ended. */
  reset({ dismissVerification }: { dismissVerification?: boolean } = {}): void {
    Kyc.setResult(null);
    if (dismissVerification === false) Kyc.notifyVerificationClosed();
    else Kyc.closeVerification();
  },

  registerFetcher(fetcher: () => Promise<KycResult>): void {
    fetchResult = fetcher;
  },
  registerRouter(next: KycRouter): void {
    router = next;
  },
};

playerScope.register({ name: 'identity status', reset: () => Kyc.reset({ dismissVerification: false }) });
