/*
 * Carries the app's subscriptions over push sessions that may break. subscribe() makes a record,
 * which is bound to the session of now by a value stream and a count for each of its topics;
 * arriving values pass through one queue that is drained frame by frame. When a ping fails, the
 * adapter pauses, tries again after growing waits and binds the records that have not ended to the
 * new session. Counts, streams and selections belong to one session, while a record and its ended
 * flag outlive it. After an await, the connection is compared with the one remembered before, to
 * notice that a disconnect or another connect came in between.
 */
import { createNetworkDetector } from '../network/createNetworkDetector';
import type { NetworkDetector } from '../network/NetworkDetector';
import { ConnectionState } from '../stream/ConnectionState';
import { ReferenceCounter } from '../stream/ReferenceCounter';
import {
  StreamAdapter,
  type StreamConnectOptions,
  type StreamHandler,
  type StreamSubscription,
  type Unsubscribe,
} from '../stream/StreamAdapter';
import {
  DEFAULT_MAX_RECONNECT_ATTEMPTS,
  DEFAULT_PING_INTERVAL_MS,
  DEFAULT_PING_TIMEOUT_MS,
} from '../stream/streamDefaults';
import { StreamNotConnectedError } from '../stream/streamErrors';
import { buildConnectionOptions } from './buildConnectionOptions';
import { openSession } from './client/openSession';
import { PushSessionClosedError, type OpenSession, type PushSession, type ValueStream } from './client/PushSession';
import { ConnectionHealthMonitor } from './ConnectionHealthMonitor';
import { inNextFrame } from './inNextFrame';
import { MessageQueue } from './MessageQueue';
import { reconnectDelay } from './reconnectDelay';

interface StreamRecord extends StreamSubscription {
  id: number;
  /** Set by whoever ends the subscription; nothing is delivered or restored after that. */
  ended: boolean;
  /**
   * Belongs to the session the record was last bound to; a reconnection puts a new one here.
   */
  stream?: ValueStream;
}

const quietly = (work: () => void) => {
  try {
    work();
  } catch {
    // What is being closed may be gone already.
  }
};

/** The app's push subscriptions over sessions of the push service, one session at a time. */
export class DiffusionAdapter extends StreamAdapter {
  /** A burst of prices must not block a frame. */
  static readonly MAX_MESSAGES_PER_FRAME = 8;

  protected session: PushSession | undefined;
  protected readonly refCounter = new ReferenceCounter();
  protected readonly messageQueue = new MessageQueue();
  /**
   * True while a drain is planned or running, so that a burst of messages shares one.
   */
  protected rafScheduled = false;
  protected healthMonitor: ConnectionHealthMonitor | undefined;
  protected networkDetector: NetworkDetector | undefined;
  protected networkCleanup: (() => void) | undefined;
  /**
   * Failed tries in a row; a session that opens, or a reconnect() after giving up, sets it back to
   * 0.
   */
  protected reconnectAttempts = 0;
  /**
   * Zero or less means no limit.
   */
  protected maxReconnectAttempts = DEFAULT_MAX_RECONNECT_ATTEMPTS;
  protected reconnectTimer: ReturnType<typeof setTimeout> | undefined;
  /**
   * The records bound to the present session, by id.
   */
  protected readonly streams = new Map<number, StreamRecord>();
  protected streamId = 0;
  /**
   * Records between two sessions: doDisconnect() puts them here and restoreStreams() takes them
   * out.
   */
  protected preservedStreams: StreamRecord[] | undefined;
  private autoReconnect = false;
  private stopSessionListeners: (() => void) | undefined;
  /** Selections under way: whoever joins a topic meanwhile shares their outcome. */
  private readonly selecting = new Map<string, Promise<void>>();

  /**
   * The way to open a session can be handed in, as the bench does with one that needs no server.
   */
  constructor(private readonly openPushSession: OpenSession = openSession) {
    super();
  }

  async doConnect(options: StreamConnectOptions): Promise<void> {
    // Remembered before the first await, since this.connection may have moved on by the time an
    // await is over.
    const { connection } = this;
    const networkDetector = options.networkDetector ?? (await createNetworkDetector());
    this.stillWanted(connection);
    this.networkDetector = networkDetector;
    this.maxReconnectAttempts = options.maxReconnectAttempts ?? DEFAULT_MAX_RECONNECT_ATTEMPTS;
    this.autoReconnect = options.autoReconnect === true;

    const session = await this.openPushSession(buildConnectionOptions(options));
    // A session that opens too late belongs to nobody, so it is closed before stillWanted() ends
    // the call.
    if (connection !== this.connection) quietly(() => session.close());
    this.stillWanted(connection);
    // Only a second connect() without a disconnect() finds one here.
    if (this.session) this.doDisconnect();

    this.session = session;
    this.setupSessionListeners(session);
    this.reconnectAttempts = 0;
    // Needs this.session, which select() reads, so it has to come after the session is set.
    this.restoreStreams();
    this.healthMonitor = new ConnectionHealthMonitor({
      pingInterval: options.pingInterval ?? DEFAULT_PING_INTERVAL_MS,
      pingTimeout: options.pingTimeout ?? DEFAULT_PING_TIMEOUT_MS,
      doPing: async () => this.session?.ping(),
      onConnectionLost: () => this.handleConnectionLost(options),
    });
    this.healthMonitor.start();
  }

  doDisconnect(): void {
    this.healthMonitor?.stop();
    this.healthMonitor = undefined;
    this.stopReconnect();
    this.networkCleanup?.();
    this.networkCleanup = undefined;
    // A failed try comes through here again with no streams left; without the check on the size it
    // would replace the preserved records with an empty list. The copy has to be made before
    // closeStreams() empties the map.
    if (this.state === ConnectionState.RECONNECTING && this.streams.size > 0) {
      this.preservedStreams = [...this.streams.values()];
    }
    const { session } = this;
    // Taken off before the session is closed, so that a close the adapter asked for is not taken
    // for a loss.
    this.stopSessionListeners?.();
    this.stopSessionListeners = undefined;
    this.session = undefined;
    if (session) quietly(() => session.close());
    this.closeStreams();
  }

  override reconnect(): Promise<void> {
    // Whoever asks after the adapter gave up starts a new series of attempts.
    if (this.state === ConnectionState.ERROR) this.reconnectAttempts = 0;
    return super.reconnect();
  }

  override disconnect(): void {
    // Comes first, so that nothing queued is still delivered and no record is preserved for a
    // later session.
    this.endAll();
    super.disconnect();
  }

  override resetState(): void {
    super.resetState();
    this.clearSubscriptions();
  }

  getSubscriptionsForRestore(): StreamSubscription[] {
    return [...this.streams.values()].map(({ topics, handler }) => ({ topics, handler }));
  }

  clearSubscriptions(): void {
    this.endAll();
    this.closeStreams();
    this.streamId = 0;
  }

  /**
   * Resolves once the server has all the topics, though values may be queued for the handler
   * before that. The returned function may be called more than once and also works after a
   * reconnection.
   */
  async subscribe(topics: string | string[], handler: StreamHandler): Promise<Unsubscribe> {
    if (!this.session) throw new StreamNotConnectedError();
    this.streamId += 1;
    // The topics are copied: if the caller changed its array later, end() would give back other
    // topics than were counted.
    const record: StreamRecord = {
      id: this.streamId,
      topics: typeof topics === 'string' ? [topics] : [...topics],
      handler,
      ended: false,
    };
    try {
      await this.select(record);
    } catch (error) {
      // If the line broke during the selection, the caller gets its unsubscribe function as usual
      // and the reconnection does the rest. On other errors the record ends, which also gives back
      // the topics that the server did accept.
      if (!this.isCarriedOver(record, error)) {
        this.end(record);
        throw error;
      }
    }
    return () => this.end(record);
  }

  protected restoreStreams(): void {
    const records = this.preservedStreams;
    if (!records || !this.session) return;
    // Taken out before the loop, so that no record is restored twice.
    this.preservedStreams = undefined;
    console.debug('[DiffusionAdapter] restoreStreams — re-subscribing', records.length, this.refCounter.size);
    for (const record of records) {
      // Its subscriber left while there was no connection.
      if (record.ended) continue;
      this.select(record).then(
        () => {
          const counts = record.topics.map((path) => `${path}:${this.refCounter.get(path)}`);
          console.debug('[DiffusionAdapter] restoreStreams — subscribed', record.topics, counts);
        },
        (error: unknown) => {
          // The line broke again: the record is in the streams map by now, so the next
          // reconnection preserves it once more.
          if (this.isCarriedOver(record, error)) return;
          console.debug('[DiffusionAdapter] restoreStreams — subscribe failed', record.topics, error);
          this.end(record);
        },
      );
    }
  }

  protected enqueueMessage(handler: StreamHandler, path: string, value: unknown, subscription?: StreamRecord): void {
    // The record goes along with the message, so that the queue can tell which messages belong to
    // a subscription that has ended.
    this.messageQueue.push({ handler, path, value, subscription });
    if (!this.rafScheduled) this.scheduleDrain();
  }

  protected drainQueue(most: number = DiffusionAdapter.MAX_MESSAGES_PER_FRAME): void {
    for (const { handler, path, value } of this.messageQueue.take(most)) {
      try {
        handler(path, value);
      } catch (error) {
        console.warn('[DiffusionAdapter] a message handler threw:', error);
      }
    }
    // Cleared only after the loop: messages that a handler causes meanwhile join the queue without
    // planning a second drain, and the next line plans one for whatever is left. Of 20 messages, 8
    // go now, 8 in the next frame and 4 in the one after.
    this.rafScheduled = false;
    if (this.messageQueue.length > 0) this.scheduleDrain();
  }

  private scheduleDrain(): void {
    this.rafScheduled = true;
    // While the app is seen, undefined picks the default of 8. Otherwise the whole queue goes at
    // once, with its length read when the callback runs, so later arrivals are included.
    inNextFrame((isSeen) => this.drainQueue(isSeen ? undefined : this.messageQueue.length));
  }

  /**
   * DISCONNECTED is let through as well, because an event of the session may have set it before
   * the ping failed.
   */
  protected handleConnectionLost(options: StreamConnectOptions): void {
    // A second report while a reconnection runs must not start another.
    if (this.state !== ConnectionState.CONNECTED && this.state !== ConnectionState.DISCONNECTED) return;
    this.setState(ConnectionState.PAUSED);
    if (options.autoReconnect) void this.attemptReconnect();
  }

  protected async attemptReconnect(): Promise<void> {
    // Checked before a try and not after a failure: with a limit of 3, counts 0 to 2 lead to a
    // try, and 3 ends the series once the last wait is over.
    if (this.maxReconnectAttempts > 0 && this.reconnectAttempts >= this.maxReconnectAttempts) {
      this.setState(ConnectionState.ERROR);
      return;
    }
    const { connection, networkDetector } = this;
    // A detector that fails says nothing about the network: trying is the better guess.
    const online = networkDetector ? await networkDetector.isOnline().catch(() => true) : true;
    // Somebody connected or disconnected while the detector was asked; this series is no longer
    // wanted.
    if (connection !== this.connection) return;
    // Being offline is no failure, so the count stays as it is and no timer runs.
    if (networkDetector && !online) this.waitForNetwork(networkDetector);
    // A failure is counted and followed up in connectionFailed().
    else await this.reconnect().catch(() => {});
  }

  protected override connectionFailed(error: unknown, triesAgain: boolean): void {
    if (triesAgain) {
      console.warn('[DiffusionAdapter] Reconnect failed:', error);
      // Raised before the delay is worked out from it, so the first failure asks for the delay of
      // 1. With the random part at zero the waits are 1, 2, 4 s and so on, up to 30.
      this.reconnectAttempts += 1;
      this.stopReconnect();
      this.reconnectTimer = setTimeout(() => {
        this.reconnectTimer = undefined;
        // The state is looked at again when the timer fires, since a reconnect() from outside may
        // have succeeded or be under way.
        if (this.state === ConnectionState.PAUSED || this.state === ConnectionState.ERROR) void this.attemptReconnect();
      }, reconnectDelay(this.reconnectAttempts));
    }
    super.connectionFailed(error, triesAgain);
  }

  protected stopReconnect(): void {
    clearTimeout(this.reconnectTimer);
    this.reconnectTimer = undefined;
  }

  private waitForNetwork(detector: NetworkDetector): void {
    this.networkCleanup?.();
    const stop = detector.onOnline(() => {
      // Only the listener in force may start a try; one that was replaced or cleaned up is
      // ignored.
      if (this.networkCleanup !== stop) return;
      this.networkCleanup = undefined;
      stop();
      // Goes through the same checks as a timed try and asks the detector once more.
      void this.attemptReconnect();
    });
    this.networkCleanup = stop;
  }

  private setupSessionListeners(session: PushSession): void {
    const lost = () => {
      // Once the health check has spoken, the reconnection owns the state.
      if (this.state === ConnectionState.CONNECTED) this.setState(ConnectionState.DISCONNECTED);
    };
    const back = () => this.setState(ConnectionState.CONNECTED);
    session.on('disconnect', lost);
    session.on('close', lost);
    session.on('reconnect', back);
    // Holds this very session and the same functions, so the listeners come off the right one even
    // after this.session has changed.
    this.stopSessionListeners = () => {
      session.off('disconnect', lost);
      session.off('close', lost);
      session.off('reconnect', back);
    };
  }

  /** Adds a record to the session of now and waits until the server has its topics. */
  private async select(record: StreamRecord): Promise<void> {
    const { session } = this;
    if (!session) throw new StreamNotConnectedError();
    // Checked at delivery and not on arrival, because the subscription may end while its message
    // waits for a frame.
    const deliver: StreamHandler = (path, value) => {
      if (!record.ended) record.handler(path, value);
    };
    // Everything from here to the last line runs without an await, so end() and doDisconnect()
    // find the record either not yet added or complete with its count and stream.
    const added = this.refCounter.increment(record.topics);
    const stream = session.addValueStream(record.topics);
    record.stream = stream;
    this.streams.set(record.id, record);
    stream.on('value', (path, value) => this.enqueueMessage(deliver, path, value, record));
    // Only topics that no other record held are selected: with 'a' in use, a subscription to 'a'
    // and 'b' asks the server for 'b' alone.
    for (const path of added) {
      const selection = session.select(path);
      const settled = () => {
        // The topic may have been released and selected again meanwhile; that newer selection must
        // stay.
        if (this.selecting.get(path) === selection) this.selecting.delete(path);
      };
      this.selecting.set(path, selection);
      selection.then(settled, settled);
    }
    // A topic that was selected long ago has no entry here and does not hold up the others. One
    // refused topic rejects the whole subscription.
    await Promise.all(record.topics.map((path) => this.selecting.get(path)));
  }

  /** A selection cut off by a lost connection is made again by the reconnection. */
  private isCarriedOver(record: StreamRecord, error: unknown): boolean {
    // Without autoReconnect nobody would make the selection again, so the error has to reach the
    // subscriber.
    return error instanceof PushSessionClosedError && this.autoReconnect && !record.ended;
  }

  /** Refers to the record, not to a session: it also ends what a reconnection has restored or will. */
  private end(record: StreamRecord): void {
    if (record.ended) return;
    record.ended = true;
    const { stream } = record;
    // A record between two sessions is not in the map. The flag alone ends it, as its counts went
    // with the old session and must not be taken from others.
    if (this.streams.get(record.id) !== record || !stream) return;
    this.streams.delete(record.id);
    quietly(() => stream.close());
    // Gives the topics whose last subscriber has just left: with 'a' held twice and 'b' once,
    // ending a subscription to both releases only 'b'.
    const released = this.refCounter.decrement(record.topics);
    for (const path of released) this.selecting.delete(path);
    if (released.length > 0) this.session?.unsubscribe(released).catch(() => {});
  }

  /** Whatever is still queued or preserved belongs to somebody who has left. */
  private endAll(): void {
    for (const record of [...this.streams.values(), ...(this.preservedStreams ?? [])]) record.ended = true;
    this.preservedStreams = undefined;
    this.messageQueue.clear();
  }

  private closeStreams(): void {
    // The records are not marked as ended here, which is what lets the preserved ones live on.
    for (const { stream } of this.streams.values()) if (stream) quietly(() => stream.close());
    this.streams.clear();
    // Counts start from zero with each session, so the first record restored for a topic selects
    // it again on the new one.
    this.refCounter.clear();
    this.selecting.clear();
  }
}
