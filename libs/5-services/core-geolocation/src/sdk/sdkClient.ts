import { withTimeout } from '@varantis/platform';
import type { Logger } from '../monitoring/logger';
import { GeoComplyErrorCodes, GeoComplySDKError } from './sdkErrors';

export interface PacketRequest {
  cancel_if_ls_disabled: boolean;
  userId: string;
  reason: string;
  reason_code: number;
  custom_fields?: Record<string, string>;
  license: string;
}

export interface MonitoringContext {
  userId: string;
  license: string;
}

export interface IpReassertRecord extends MonitoringContext {
  sessionToken: string;
  country: string;
  state: string;
}

/** The vendor's SDK as the adapter sees it, on a phone and in a browser. */
export interface SdkClient {
  setLogger(logger: Logger): void;
  /** Always settles, at the latest with a time-out. */
  onRequestPacket(request: PacketRequest): Promise<string>;
  startIpMonitoring(onIpChange: () => void, onError: (error: Error) => void, context: MonitoringContext): void;
  stopIpMonitoring(): void;
  acknowledgeIpChange(): void;
  ensureIpMonitoring(record: IpReassertRecord): void | Promise<void>;
}

export const PACKET_TIMEOUT_MS = 30_000;

/** Waits for the first of some SDK events. `listen` returns what removes its listeners, which always happens. */
export async function awaitSdkEvent<T>(
  limitMs: number,
  listen: (resolve: (value: T) => void, reject: (error: unknown) => void) => (() => void)[],
  ask: () => unknown,
): Promise<T> {
  let subscriptions: (() => void)[] = [];
  const answer = new Promise<T>((resolve, reject) => {
    subscriptions = listen(resolve, reject);
    Promise.resolve(ask()).catch(reject);
  });
  const code = GeoComplyErrorCodes.TRANSACTION_TIMEOUT;
  try {
    return await withTimeout(answer, limitMs, () => new GeoComplySDKError('The SDK gave no answer', { code }));
  } finally {
    for (const unsubscribe of subscriptions) unsubscribe();
  }
}

let lastRequest: Promise<unknown> = Promise.resolve();

/**
 * The sportsbook and the racebook share the device's one SDK, whose events name no request: side by
 * side, one's packet would answer the other.
 */
export function inTurn<T>(request: () => Promise<T>): Promise<T> {
  const result = lastRequest.then(request);
  lastRequest = result.catch(() => {});
  return result;
}
