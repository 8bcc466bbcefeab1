/*
 * Gets packets and IP changes from the browser's client through a connection that instances share
 * by default. A packet request waits its turn, makes sure of the connection, adds its listeners,
 * fills in the request fields and only then asks. IP monitoring adds callbacks and registers as a
 * watcher, and the connection decides when the service starts or stops.
 */
import { toError, voidLogger, type Logger } from '../monitoring/logger';
import type { WebClient } from './loadWebClient';
import { awaitSdkEvent, inTurn, PACKET_TIMEOUT_MS } from './sdkClient';
import type { MonitoringContext, PacketRequest, SdkClient } from './sdkClient';
import { GeoComplyErrorCodes, GeoComplyLicenseError, GeoComplySDKError } from './sdkErrors';
import { readErrorEvent, WebConnection, type WebSdkOptions } from './WebConnection';

/**
 * Made by the first SDK client that is built without a connection of its own. Later ones reuse it,
 * and their options are not read.
 */
let pageConnection: WebConnection | undefined;

export class GeoComplyWebPluginSdk implements SdkClient {
  private logger = voidLogger;
  private ipSubscriptions: (() => void)[] = [];

  constructor(
    options: WebSdkOptions,
    private readonly connection = (pageConnection ??= new WebConnection(options)),
  ) {}

  setLogger(logger: Logger): void {
    this.logger = logger;
    // The connection holds one logger, so the client that sets it last receives the connection's
    // messages.
    this.connection.setLogger(logger);
  }

  onRequestPacket(request: PacketRequest): Promise<string> {
    return inTurn(async () => {
      // Connecting comes before the packet's time limit starts, so a slow connection takes nothing
      // from the 30 seconds for the answer. It happens within the turn, so the next request waits
      // for it too.
      const client = await this.connection.assertConnected();
      try {
        const packet = await this.awaitPacket(() => this.ask(client, request));
        this.logger.info('Packet received from web SDK');
        return packet;
      } catch (error) {
        this.logger.error(toError(error));
        throw error;
      }
    });
  }

  startIpMonitoring(onIpChange: () => void, onError: (error: Error) => void, context: MonitoringContext): void {
    const { ipSuccess, ipFailure } = this.connection.callbacks;
    // Each of these three calls returns its own undo function; the last one gives up the watch on
    // the service.
    this.ipSubscriptions.push(
      ipSuccess.add(onIpChange),
      ipFailure.add((code, message) => onError(new GeoComplySDKError(`IP monitoring error: ${message}`, { code }))),
      this.connection.watchIp(context, (cause) =>
        onError(new GeoComplySDKError('Failed to start IP monitoring', { cause })),
      ),
    );
  }

  stopIpMonitoring(): void {
    for (const unsubscribe of this.ipSubscriptions.splice(0)) unsubscribe();
  }

  acknowledgeIpChange(): void {
    // Without a connection client is undefined, and no acknowledgement is sent.
    this.connection.client?.ackMyIpSuccess();
  }

  /** In a browser the service lasts as long as the connection, and restarts with it. */
  ensureIpMonitoring(): void {}

  private ask(client: WebClient, { license, userId, reason, custom_fields = {} }: PacketRequest): void {
    // requestGeolocation takes no arguments, so everything it needs must be set on the client
    // before it is called.
    client.setLicense(license);
    client.setUserId(userId);
    client.setGeolocationReason(reason);
    for (const [key, value] of Object.entries(custom_fields)) client.customFields.set(key, value);
    client.setRequireLocationService(true);
    this.logger.info('Requesting packet from web SDK');
    client.requestGeolocation();
  }

  private awaitPacket(ask: () => void): Promise<string> {
    const { geolocation, error } = this.connection.callbacks;
    return awaitSdkEvent<string>(
      PACKET_TIMEOUT_MS,
      (resolve, reject) => [
        geolocation.add(resolve),
        error.add((...args) => {
          // Codes outside the list leave the promise open: 999 is only logged and the wait goes
          // on, 608 rejects with the licence error, and 611 rejects with an SDK error that keeps
          // its code.
          const failure = readErrorEvent(args, Object.values(GeoComplyErrorCodes));
          if (!failure) this.logger.info('Not a geolocation error');
          else if (failure.code === GeoComplyErrorCodes.LICENSE_EXPIRED)
            reject(new GeoComplyLicenseError(failure.message));
          else reject(new GeoComplySDKError(failure.message, failure));
        }),
      ],
      ask,
    );
  }
}
