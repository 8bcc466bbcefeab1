/*
 * Stores values as JSON text together with an expiry and gives them back only while that lies in
 * the future. A read passes through two checks: get verifies the entry and its expiry, then
 * getChecked verifies the data against the schema of its kind. Reading turns failures into a
 * logged miss, while writing throws, so callers of the setters must handle a rejection.
 */
import { platformNow } from '@varantis/platform';
import { z } from 'zod';
import { voidLogger, type Logger } from '../monitoring/logger';
import { GeoComplianceError } from '../store/errors';
import { dateTimeSchema, licenseSchema, type License } from './schemas';

export interface CacheStorage {
  get(key: string): Promise<string | null | undefined>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

/**
 * The data stays unknown here, because one entry format serves every kind of value; getChecked
 * applies the specific schema.
 */
const entrySchema = z.object({ data: z.unknown().optional(), expiry: dateTimeSchema });
const packetSchema = z.object({ packet: z.string().min(1) });

/** One player's licence and last accepted packet, each until the back-end's expiry. What can't be read is a miss. */
export class GeoComplyCache {
  private logger = voidLogger;

  constructor(
    private readonly storage: CacheStorage,
    private readonly keyPrefix: string,
  ) {}

  setLogger(logger: Logger): void {
    this.logger = logger;
  }

  getLicense = () => this.getChecked('license', 'License', licenseSchema);
  /**
   * A licence brings its own expiry, whereas setPacket needs one from its caller.
   */
  setLicense = (license: License) => this.set('license', license, license.expiration);
  removeLicense = () => this.remove('license');

  getPacket = () => this.getChecked('packet', 'Packet', packetSchema);
  setPacket = (packet: z.infer<typeof packetSchema>, expiry: string) => this.set('packet', packet, expiry);
  removePacket = () => this.remove('packet');

  async get(name: string): Promise<z.infer<typeof entrySchema> | undefined> {
    try {
      // The prefix keeps entries apart: with the prefix 'a', the licence is stored under
      // 'a_license'.
      const text = await this.storage.get(`${this.keyPrefix}_${name}`);
      if (!text) return undefined;
      const entry = entrySchema.safeParse(JSON.parse(text));
      if (!entry.success) throw new GeoComplianceError('UNKNOWN', `Cache entry validation failed for ${name}`);
      // An entry that expires exactly now is already a miss. The result is the whole entry with
      // its expiry, not just the data, and an expired one stays in storage until it is overwritten
      // or removed.
      if (Date.parse(entry.data.expiry) > platformNow()) return entry.data;
      this.logger.info(`Cache expired for ${name}`);
    } catch (error) {
      // Failed storage reads, broken JSON and entries of the wrong shape all end up here, and the
      // caller sees a miss.
      this.logger.error(
        error instanceof Error ? error : new GeoComplianceError('UNKNOWN', `Cache read failed for ${name}`, error),
      );
    }
    return undefined;
  }

  async set(name: string, data: unknown, expiry: string): Promise<void> {
    // Checked before writing, so an expiry that the schema refuses throws here and leaves the
    // stored entry as it was.
    const entry = entrySchema.safeParse({ data, expiry });
    if (entry.success) return this.storage.set(`${this.keyPrefix}_${name}`, JSON.stringify(entry.data));
    const error = new GeoComplianceError('UNKNOWN', `Could not save cache for ${name}`, entry.error);
    this.logger.error(error);
    throw error;
  }

  remove(name: string): Promise<void> {
    return this.storage.remove(`${this.keyPrefix}_${name}`);
  }

  private async getChecked<Data>(name: string, label: string, schema: z.ZodType<Data>): Promise<Data | undefined> {
    const entry = await this.get(name);
    const data = entry && schema.safeParse(entry.data);
    // Data that fails its schema is logged as an error, not as a miss, though the caller gets
    // undefined in both cases.
    if (data?.error) this.logger.error(new GeoComplianceError('UNKNOWN', `${label} validation failed`, data.error));
    else this.logger.info(`${label} cache ${data ? 'hit' : 'miss'}`);
    return data?.data;
  }
}
