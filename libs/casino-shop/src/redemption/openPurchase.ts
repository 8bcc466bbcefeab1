import { platformNow } from '@varantis/platform';
import { createPersistentStorage, readStoredRecord } from '@varantis/storage';
import { z } from 'zod';

const PurchaseSchema = z.object({ timestamp: z.string().min(1) });

const storage = createPersistentStorage('credit_shop_purchase_');

/** By then the player has seen what became of it. */
const FORGOTTEN_AFTER_MS = 24 * 3_600_000;

/**
 * A purchase that was sent and never answered. Its timestamp is kept until the outcome is known, also when the
 * page or the app was closed since: the same offer, confirmed again, is then the same purchase and paid once.
 */
export function openPurchase(key: string) {
  return {
    async begin(): Promise<string> {
      const read = (stored: unknown) => PurchaseSchema.nullable().parse(stored);
      const known = await readStoredRecord(storage, key, read, null);
      if (known && platformNow() - Date.parse(known.timestamp) < FORGOTTEN_AFTER_MS) return known.timestamp;
      const timestamp = new Date(platformNow()).toISOString();
      // What the device can't keep is no reason to refuse a purchase.
      await storage.set(key, JSON.stringify({ timestamp })).catch(() => undefined);
      return timestamp;
    },
    end: () => storage.remove(key).catch(() => undefined),
  };
}
