/*
 * Holds a stream adapter open and mirrors its state into the store of its stream. `open` makes the
 * first attempt; the adapter's state changes run through `follow`, which registers the adapter,
 * publishes `isConnected` and sets a timer when the adapter fails. That timer, a returning network
 * and a foregrounded app all lead to `comeBack`, which reconnects unless the adapter is connected,
 * connecting or not yet opened. `end` disconnects and undoes the constructor's wiring.
 */
import { monitoring } from '@varantis/core-monitoring';
import type { Observable } from '@varantis/state';

import { DiffusionAdapter } from '../diffusion/DiffusionAdapter';
import { setupStreamMonitoring } from '../monitoring/setupStreamMonitoring';
import { reconnectDelay } from '../diffusion/reconnectDelay';
import { onChanceToReconnect } from '../network/onChanceToReconnect';
import { ConnectionState } from '../stream/ConnectionState';
import type { StreamAdapter } from '../stream/StreamAdapter';
import { setStreamAdapter } from '../stream/streamManagers';
import type { StreamLogger, StreamState } from './streams';

export interface StreamConnectionOptions {
  state$: Observable<StreamState>;
  manager: string;
  log: StreamLogger;
  createAdapter?: () => StreamAdapter;
}

/** One adapter of a sportsbook stream with everything that follows its state. */
export class StreamConnection {
  private readonly adapter: StreamAdapter;
  private readonly stops: (() => void)[];
  private registered = false;
  private isOpening = false;
  private nextTry: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly options: StreamConnectionOptions) {
    this.adapter = options.createAdapter?.() ?? new DiffusionAdapter();
    this.stops = [
      setupStreamMonitoring(this.adapter, monitoring, options.manager),
      this.adapter.onConnectionChange((state) => this.follow(state)),
      onChanceToReconnect((cause) =>
        this.comeBack(cause, cause === 'online' ? 'network returned' : 'app foregrounded'),
      ),
    ];
  }

  async open(url: string): Promise<void> {
    const { state$, log } = this.options;
    // Set before connecting, because `follow` reads the address for its log.
    state$.connectionUrl.set(url);
    log('adapter connecting…', { url });
    this.isOpening = true;
    try {
      await this.adapter.connect({ url, autoReconnect: true });
      log('adapter connected');
    } catch (err) {
      // The error stops here: `open` resolves even after a failure, and its callers keep the
      // connection, whose later tries come from `follow` and `comeBack`.
      log('error establishing connection', { err, url });
    } finally {
      this.isOpening = false;
    }
  }

  end(): void {
    // The adapter goes first, while `follow` still listens: a state reported on disconnecting
    // still clears a waiting retry and lowers `isConnected`.
    this.adapter.disconnect();
    for (const stop of this.stops) stop();
    this.options.state$.connectionUrl.set(null);
  }

  private follow(state: ConnectionState): void {
    const { state$, log, manager } = this.options;
    clearTimeout(this.nextTry);
    // The adapter tries no more by itself. Left there, a restart of the push service would freeze the
    // prices of everybody who opened the app meanwhile.
    if (state === ConnectionState.ERROR) {
      // A failure during `open` asks for the delay of attempt 1, a later one for that of an
      // infinite count.
      const wait = reconnectDelay(this.isOpening ? 1 : Infinity);
      this.nextTry = setTimeout(() => this.comeBack('retry', 'adapter had given up'), wait);
    }
    if (state === ConnectionState.CONNECTED && !this.registered) {
      // Whoever waits for `isConnected` subscribes at once: the manager must know its adapter by
      // then, whichever attempt succeeded first.
      this.registered = true;
      setStreamAdapter(this.adapter, manager);
      log('stream adapter registered', { manager });
    }
    state$.isConnected.set(state === ConnectionState.CONNECTED);
    log('connection state changed', { state, url: String(state$.connectionUrl.peek()) });
  }

  private comeBack(cause: string, reason: string): void {
    const { log } = this.options;
    // Read afresh, as several causes may come together: once one has set the adapter connecting,
    // the others return.
    const currentState = this.adapter.getConnectionState();
    const resting: ConnectionState[] = [
      ConnectionState.CONNECTED,
      ConnectionState.CONNECTING,
      // Nothing was opened yet that could be opened again.
      ConnectionState.UNINITIALISED,
    ];
    if (resting.includes(currentState)) return;
    log(`${reason}; attempting reconnect…`, { currentState });
    // A rejection is only logged; the next timer starts when the adapter reports ERROR again.
    this.adapter.reconnect().then(
      () => log('adapter connected'),
      (err: unknown) => log(`${cause} reconnect rejected`, { err }),
    );
  }
}
