/*
 * Loads and connects the page's web client, tries again when that fails, and passes its events on
 * to sets of callbacks. Callers who need a connection while one is being made join the same
 * installation. The client is published only once it is connected and the IP service has been
 * started for those watching. When the connection is lost, the error handler begins a new
 * installation, which starts the service again for the remaining watchers.
 */
import { withTimeout } from '@varantis/platform';
import { voidLogger, type Logger } from '../monitoring/logger';
import { SafeCallbackSet } from '../monitoring/SafeCallbackSet';
import { loadWebClient, type WebClient } from './loadWebClient';
import { awaitSdkEvent, type MonitoringContext } from './sdkClient';
import { GeoComplyErrorCodes, GeoComplySDKError, hasSdkCode, IPChangeDetectionErrorCodes } from './sdkErrors';

export interface WebSdkOptions {
  key: string;
  env: string;
}

/**
 * Counts the first attempt too: three attempts have two pauses between them.
 */
const MAX_CONNECT_RETRIES = 3;
const RETRY_DELAY_MS = 2000;
const CONNECT_TIMEOUT_MS = 10_000;

const { LOCAL_SERVICE_UNAVAILABLE, LOCAL_SERVICE_COMMUNICATION, PERMISSIONS_NOT_GRANTED } = GeoComplyErrorCodes;
const CONNECTION_ERRORS = [LOCAL_SERVICE_UNAVAILABLE, LOCAL_SERVICE_COMMUNICATION, PERMISSIONS_NOT_GRANTED];

/** An error event counts only as exactly a code and a text, and with one of these codes. */
export function readErrorEvent(args: unknown[], codes: readonly number[]) {
  const [code, message] = args;
  // A third argument or a code sent as text makes the event malformed, and the result is
  // undefined, just as for a code that is not in the list.
  const isWellFormed = args.length === 2 && typeof code === 'number' && typeof message === 'string';
  return isWellFormed && codes.includes(code) ? { code, message } : undefined;
}

/** A page has one web client and one IP service, which every SDK client on it shares through this connection. */
export class WebConnection {
  /**
   * The client's handlers are registered once and emit into these sets, so listeners can come and
   * go without touching the client.
   */
  readonly callbacks = {
    connect: new SafeCallbackSet(),
    error: new SafeCallbackSet<unknown[]>(),
    geolocation: new SafeCallbackSet<[packet: string]>(),
    ipSuccess: new SafeCallbackSet(),
    ipFailure: new SafeCallbackSet<[code: number, message: string]>(),
  };
  /** Set only while connected. */
  client: WebClient | undefined;
  /**
   * Set while an installation runs and cleared when it ends, whether it succeeded or failed.
   */
  private installation: Promise<WebClient> | undefined;
  private isWired = false;
  private readonly ipWatchers = new Set<MonitoringContext>();
  private logger = voidLogger;

  constructor(
    private readonly options: WebSdkOptions,
    private readonly load = loadWebClient,
  ) {}

  setLogger(logger: Logger): void {
    this.logger = logger;
    for (const set of Object.values(this.callbacks)) set.setLogger(logger);
  }

  async assertConnected(): Promise<WebClient> {
    // A running installation comes first, so callers wait for its result, retries included, rather
    // than start a second one.
    return this.installation ?? this.client ?? this.installOnce();
  }

  /** The service runs while anyone watches. If it can't start now, it does with the next connection. */
  watchIp(context: MonitoringContext, onFailure: (failure: unknown) => void): () => void {
    // A set compares objects by identity. The copy makes two watches with the same context count
    // as two, so that ending one leaves the other in place.
    const watcher = { ...context };
    this.ipWatchers.add(watcher);
    // Without a client, connecting is enough: the installation starts the service itself for
    // whoever is watching by then.
    const start = async () => (this.client ? this.startIpService(this.client) : this.assertConnected());
    // A failure that arrives after the watcher has left is dropped.
    start().catch((failure: unknown) => this.ipWatchers.has(watcher) && onFailure(failure));
    return () => {
      // A second call finds its watcher gone and does nothing. Without a client there is no
      // service to stop, and the next connection won't start one for this watcher.
      if (!this.ipWatchers.delete(watcher) || this.ipWatchers.size > 0 || !this.client) return;
      this.logger.info('Stopping IP monitoring');
      this.client.stopMyIpService();
    };
  }

  private startIpService(client: WebClient): void {
    // Takes the watcher that was added first; its licence and user stand for all the others. With
    // no watchers the service stays off.
    const [watcher] = this.ipWatchers;
    if (!watcher) return;
    client.setLicense(watcher.license);
    client.setUserId(watcher.userId);
    this.logger.info('Starting IP monitoring');
    client.startMyIpService(false);
  }

  private installOnce(): Promise<WebClient> {
    this.installation ??= this.install().finally(() => (this.installation = undefined));
    return this.installation;
  }

  private async install(): Promise<WebClient> {
    // Cleared before the first await, so that nobody is given the old client while a new
    // connection is being made.
    this.client = undefined;
    for (let attempt = 1; ; attempt += 1) {
      try {
        const client = await this.attemptConnect();
        // No await may come between starting the service and publishing the client. A watcher
        // added earlier is served by this call, and one added later finds the client and starts
        // the service itself. A throw here counts as a failed attempt.
        this.startIpService(client);
        this.client = client;
        return client;
      } catch (cause) {
        const error =
          cause instanceof GeoComplySDKError ? cause : new GeoComplySDKError('Failed to load Web SDK', { cause });
        this.logger.error(error);
        // Only the player can mend these two.
        const isFinal = hasSdkCode(error, 'LOCAL_SERVICE_UNAVAILABLE', 'PERMISSIONS_NOT_GRANTED');
        // Code 614 ends the installation at the first attempt. Code 612 is tried again, so three
        // such answers given at once fail after two pauses, or 4000 ms.
        if (isFinal || attempt === MAX_CONNECT_RETRIES) throw error;
      }
      this.logger.info(`Retrying connection (attempt ${attempt + 1}/${MAX_CONNECT_RETRIES})`);
      await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY_MS));
    }
  }

  private async attemptConnect(): Promise<WebClient> {
    // Loading and connecting each have their own 10 seconds, so a single attempt can take up to
    // 20.
    const client = await withTimeout(this.load(), CONNECT_TIMEOUT_MS);
    this.registerGlobalHandlers(client);
    await awaitSdkEvent<void>(
      CONNECT_TIMEOUT_MS,
      (resolve, reject) => [
        this.callbacks.connect.add(resolve),
        this.callbacks.error.add((...args) => {
          // Other error codes don't end the attempt; it goes on waiting for the connect event or
          // the time-out.
          const failure = readErrorEvent(args, CONNECTION_ERRORS);
          if (failure) reject(new GeoComplySDKError(failure.message, failure));
        }),
      ],
      () => client.connect(this.options.key, this.options.env),
    );
    this.logger.info('Web SDK connected');
    return client;
  }

  private registerGlobalHandlers(client: WebClient): void {
    // Retries and reconnections come through here again. Registering twice on the same client
    // would deliver its events twice.
    if (this.isWired) return;
    this.isWired = true;
    const { connect, error, geolocation, ipSuccess, ipFailure } = this.callbacks;
    client.on('connect', () => connect.emit());
    client.on('error', (...args) => {
      const lost = readErrorEvent(args, [LOCAL_SERVICE_COMMUNICATION]);
      // During an installation this code is the answer to the current attempt, which has its own
      // listener and its own retries.
      if (lost && !this.installation) {
        this.logger.error(new GeoComplySDKError('Connection lost, reconnecting', lost));
        // Each attempt has logged its failure, and the next operation installs anew.
        this.installOnce().catch(() => {});
      }
      // Emitted after the reconnection has begun, so a pending packet request is rejected by the
      // loss. The new attempt has not added its listener yet, as it is still awaiting the load,
      // and so does not take this event for its own.
      error.emit(...args);
    });
    client.on('geolocation', (packet) => {
      // Anything but a non-empty text is logged and dropped, so a pending request keeps waiting
      // for a usable packet.
      if (typeof packet === 'string' && packet) geolocation.emit(packet);
      else this.logger.error(new GeoComplySDKError('Invalid geolocation event format'));
    });
    client.on('my_ip_success', () => ipSuccess.emit());
    client.on('my_ip_failure', (...args) => {
      const failure = readErrorEvent(args, Object.values(IPChangeDetectionErrorCodes));
      if (failure) ipFailure.emit(failure.code, failure.message);
    });
  }
}
