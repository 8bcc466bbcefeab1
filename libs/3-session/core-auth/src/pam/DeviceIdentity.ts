import { ApiGatewayClient } from '@varantis/core-networking';
import { UpdatesManager } from '@varantis/core-updates';
import { generateUUID } from '@varantis/platform';
import { readDeviceInfo } from './deviceInfo';
import { DeviceIdSchema } from './identityValues';
import type { SessionStore } from './SessionStore';

const DEVICE_ID = 'X-Unique-Device-Id';

/** Who this device is to the platform. It outlives every session on it. */
export class DeviceIdentity {
  /** Sent with every request to the players service; filled in place, since its client keeps it. */
  readonly platformHeaders: Record<string, string> = {};
  private finding: Promise<string> | undefined;

  constructor(private readonly store: SessionStore) {}

  /** Simultaneous first calls share one id. */
  async getOrCreateDeviceId(): Promise<string> {
    const known = this.platformHeaders[DEVICE_ID];
    if (known) {
      ApiGatewayClient.setDeviceId(known);
      await this.store.saveDeviceId(known);
      return known;
    }
    this.finding ??= this.findDeviceId().finally(() => {
      this.finding = undefined;
    });
    return this.finding;
  }

  async getDeviceFootprint(): Promise<object> {
    const deviceId = await this.getOrCreateDeviceId();
    let info = {};
    try {
      info = readDeviceInfo();
    } catch {
      // The platform takes a footprint without these fields.
    }
    return {
      deviceId,
      footprint: this.store.persistedDeviceFootprint,
      deviceIP: '',
      ...info,
      appVersion: UpdatesManager.shortVersion || this.platformHeaders['X-App-Version'],
      appInstallationDateTime: null,
    };
  }

  private async findDeviceId(): Promise<string> {
    const stored = DeviceIdSchema.safeParse(await this.store.readDeviceId()).data;
    const id = stored || generateUUID();
    this.platformHeaders[DEVICE_ID] = id;
    ApiGatewayClient.setDeviceId(id);
    if (!stored) await this.store.saveDeviceId(id);
    return id;
  }
}
