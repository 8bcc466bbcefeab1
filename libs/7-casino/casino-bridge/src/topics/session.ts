import { createChannel } from '@varantis/core-data-stream';
import { z } from 'zod';

const session = createChannel('session');

const SessionStateSchema = z.discriminatedUnion('status', [
  z.object({
    status: z.literal('loggedIn'),
    playerId: z.string(),
    /** The same as the player id: the casino's services know one id. */
    accountId: z.string().optional(),
    userName: z.string(),
    fullName: z.string(),
    email: z.string().optional(),
    permissions: z.object({ grants: z.array(z.string()), denials: z.array(z.string()) }).optional(),
    sessionToken: z.string(),
    loggedInAt: z.string(),
    lastLoginDatetime: z.string().nullish(),
  }),
  z.object({ status: z.literal('loggedOut') }),
  z.object({ status: z.literal('error'), error: z.string() }),
]);

export type SessionState = z.infer<typeof SessionStateSchema>;

export const sessionStateTopic = session.topic('state', { sticky: true, schema: SessionStateSchema });
export const sessionLoginRequiredTopic = session.topic('login.required', {
  schema: z.object({ redirectTo: z.string().optional() }),
});
/** A login that the casino asked for was closed without one. */
export const sessionLoginDismissedTopic = session.topic('loginDismissed', { schema: z.object({}) });

const geo = createChannel('geo');

export const geoStatusTopic = geo.topic('status', {
  sticky: true,
  schema: z.object({ status: z.enum(['in-bounds', 'out-of-bounds', 'checking']) }),
});
export const geoCheckRequiredTopic = geo.topic('checkRequired', { schema: z.object({ reason: z.string() }) });

const kyc = createChannel('kyc');

export const kycStatusUpdatedTopic = kyc.topic('status.updated', {
  sticky: true,
  schema: z.object({
    /** "unknown": none has come for this player yet, which is no reason to refuse them. The server decides. */
    status: z.enum(['verified', 'pending', 'required', 'blocked', 'unknown']),
    hasAdHocDocRequests: z.boolean(),
  }),
});
export const kycCheckRequiredTopic = kyc.topic('check.required', { schema: z.object({}) });
