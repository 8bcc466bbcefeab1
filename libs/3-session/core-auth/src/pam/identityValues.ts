import { z } from 'zod';

/*
 * What names the session, the player and the device goes into the headers and URLs of every later
 * request. A damaged value would fail them all, so it is checked wherever it enters: in a response,
 * from storage, from a hand-off.
 */

/** Visible ASCII: a header can carry nothing else. */
export const SessionTokenSchema = z.string().regex(/^[!-~]+$/);

/** One segment of a path. Some universes send a number. */
export const PlayerIdSchema = z
  .union([z.string(), z.number().int().transform(String)])
  .pipe(z.string().regex(/^\w[\w.:@-]*$/));

export const DeviceIdSchema = z.string().regex(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i);

export const isUsableSession = (token: unknown, playerId: unknown): boolean =>
  SessionTokenSchema.safeParse(token).success && PlayerIdSchema.safeParse(playerId).success;
