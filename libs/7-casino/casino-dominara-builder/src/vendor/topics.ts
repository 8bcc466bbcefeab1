/*
 * Declares the messages that pass between the game and the code that holds the vendor's socket.
 * Calls go out as requests and come back as responses, broadcasts are asked for on one topic and
 * arrive on another, and pushes and connection changes have their own. Each topic has a schema for
 * what it carries.
 */
import { createChannel } from '@varantis/core-data-stream';
import { z } from 'zod';

/** The line to the game's vendor. Nothing else touches its socket. */
const channel = createChannel('ziqni');

/**
 * Sticky, so whoever subscribes later still learns the current state.
 */
export const ziqniConnectionChangedTopic = channel.topic('connection.changed', {
  sticky: true,
  schema: z.object({
    state: z.enum(['idle', 'connecting', 'connected', 'disconnecting', 'retrying', 'error']),
    error: z.string().optional(),
  }),
});

export const ziqniPushReceivedTopic = channel.topic('push.received', {
  schema: z.object({ entityType: z.string(), entityId: z.string(), data: z.unknown().optional() }),
});

export const ziqniRpcRequestTopic = channel.topic('rpc.request', {
  schema: z.object({
    correlationId: z.string(),
    apiClass: z.string(),
    method: z.string(),
    params: z.unknown().optional(),
  }),
});

/**
 * The shape lets `result` and `error` both be missing or both be there; ziqniRpc looks at `error`
 * first.
 */
const ziqniRpcResponseSchema = z.object({
  correlationId: z.string(),
  result: z.unknown().optional(),
  error: z.string().optional(),
});
export const ziqniRpcResponseTopic = channel.topic('rpc.response', { schema: ziqniRpcResponseSchema });

const ziqniBroadcastSubscribeSchema = z.object({
  api: z.string(),
  topic: z.string(),
  spaceName: z.string(),
  streams: z.array(z.string()),
});
/** Kept, so that a line which opens later listens too. */
export const ziqniBroadcastSubscribeTopic = channel.topic('broadcast.subscribe', {
  sticky: true,
  schema: ziqniBroadcastSubscribeSchema,
});

const ziqniBroadcastReceivedSchema = z.object({
  api: z.string(),
  stream: z.string(),
  data: z.unknown().optional(),
});
export const ziqniBroadcastReceivedTopic = channel.topic('broadcast.received', {
  schema: ziqniBroadcastReceivedSchema,
});
