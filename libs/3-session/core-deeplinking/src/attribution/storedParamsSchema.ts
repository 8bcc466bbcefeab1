import { z } from 'zod';

const text = z.string().min(1).optional();

/** In a file of its own, so that the start doesn't wait for the schema package. */
export const StoredParamsSchema = z.object({ promoCode: text, ar: text, invite: text, tier: text });
