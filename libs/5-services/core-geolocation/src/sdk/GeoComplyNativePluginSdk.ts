/*
 * Turns the native module's events into promises and callbacks. A packet request waits its turn,
 * subscribes to the success and failure events and then asks the module; the first of those events
 * settles it. IP monitoring keeps its subscriptions until it is stopped. Instances share one set
 * of watchers, so a client that stops ends the device's IP service only if no other is still
 * watching.
 */
import { z } from 'zod';
import { voidLogger, type Logger } from '../monitoring/logger';
import {
  GEOCOMPLY_GEOLOCATION_AVAILABLE_EVENT,
  GEOCOMPLY_GEOLOCATION_FAILED_EVENT,
  GEOCOMPLY_MYIP_FAILED_EVENT,
  GEOCOMPLY_MYIP_SUCCESS_EVENT,
} from '../nativeSdk/nativeEvents';
import type { NativeGeoEvent } from '../nativeSdk/nativeModule';
import { getNativeModule } from '../nativeSdk/nativeSdkWrapper';
import { awaitSdkEvent, inTurn, PACKET_TIMEOUT_MS } from './sdkClient';
import type { IpReassertRecord, MonitoringContext, PacketRequest, SdkClient } from './sdkClient';
import { GeoComplySDKError } from './sdkErrors';

const packetEventSchema = z.object({ packet: z.string().min(1) });
/**
 * A payload of another shape becomes 'Unknown error', so parsing never throws inside a listener
 * and the failure still reaches the caller.
 */
const errorEventSchema = z
  .object({
    code: z.union([z.number(), z.string()]).optional(),
    message: z.string(),
    isNeedRetry: z.boolean().optional(),
  })
  .catch({ message: 'Unknown error' });

/** The device has one IP service, which runs while any client watches. */
const ipWatchers = new Set<GeoComplyNativePluginSdk>();

export class GeoComplyNativePluginSdk implements SdkClient {
  private logger = voidLogger;
  private ipSubscriptions: (() => void)[] = [];

  /**
   * Kept as a function and called at each use, so building a client does not touch the native
   * module yet.
   */
  constructor(private readonly getModule = getNativeModule) {}

  setLogger(logger: Logger): void {
    this.logger = logger;
  }

  onRequestPacket(request: PacketRequest): Promise<string> {
    return inTurn(() =>
      awaitSdkEvent<string>(
        PACKET_TIMEOUT_MS,
        (resolve, reject) => [
          this.on(GEOCOMPLY_GEOLOCATION_AVAILABLE_EVENT, (payload) => {
            // An empty packet fails this schema and rejects the request at once, instead of
            // leaving it to run into the time-out.
            const event = packetEventSchema.safeParse(payload);
            if (event.success) resolve(event.data.packet);
            else reject(new GeoComplySDKError('Geolocation available event does not match schema'));
          }),
          this.on(GEOCOMPLY_GEOLOCATION_FAILED_EVENT, (payload) => {
            const event = errorEventSchema.parse(payload);
            reject(new GeoComplySDKError(event.message, event));
          }),
        ],
        () => {
          this.logger.info('Requesting packet from native SDK');
          return this.getModule().requestGeolocation(request);
        },
      ),
    );
  }

  startIpMonitoring(onIpChange: () => void, onError: (error: Error) => void, context: MonitoringContext): void {
    // Being async, this function turns a throw while subscribing or starting into a rejection,
    // which the catch below hands to onError.
    const start = async () => {
      // The listeners come before the service starts, so that its first event finds them.
      this.ipSubscriptions.push(
        this.on(GEOCOMPLY_MYIP_SUCCESS_EVENT, onIpChange),
        this.on(GEOCOMPLY_MYIP_FAILED_EVENT, (payload) => {
          const event = errorEventSchema.parse(payload);
          onError(new GeoComplySDKError(`IP monitoring error: ${event.message}`, event));
        }),
      );
      ipWatchers.add(this);
      this.logger.info('Starting IP monitoring');
      await this.getModule().startMyIpService(context);
    };
    start().catch((cause: unknown) => onError(new GeoComplySDKError('Failed to start IP monitoring', { cause })));
  }

  stopIpMonitoring(): void {
    // Taking the items out with splice leaves the list empty, so a second stop has nothing to
    // unsubscribe.
    for (const unsubscribe of this.ipSubscriptions.splice(0)) unsubscribe();
    // For a client that was not watching, delete gives false, so its stop can't end the service
    // for another. With two watchers, the first stop leaves a size of 1 and returns; the second
    // leaves 0 and goes on to stop the service.
    if (!ipWatchers.delete(this) || ipWatchers.size > 0) return;
    this.logger.info('Stopping IP monitoring');
    this.getModule().stopMyIpService();
  }

  acknowledgeIpChange(): void {
    this.getModule().ackMyIpSuccess();
  }

  /** The system may have ended the service. One that this client has stopped stays stopped. */
  async ensureIpMonitoring(record: IpReassertRecord): Promise<void> {
    if (ipWatchers.has(this)) await this.getModule().startMyIpService(record);
  }

  private on(event: NativeGeoEvent, listener: (payload: unknown) => void): () => void {
    const subscription = this.getModule().addListener(event, listener);
    return () => subscription.remove();
  }
}
