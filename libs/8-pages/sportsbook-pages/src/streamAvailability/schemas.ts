/*
 * Describes the JSON bodies that the stream queries receive, as zod schemas from which the shared
 * TypeScript types are inferred. Fields marked nullish may be left out or null, while a missing
 * value in the others makes the parse fail.
 */
import { z } from 'zod';

const StreamInfoSchema = z.object({ provider: z.string(), id: z.string() });
export type StreamInfo = z.infer<typeof StreamInfoSchema>;

/**
 * The id here belongs to the top-level provider; each entry in streams carries its own pair of
 * provider and id.
 */
const LiveScoreboardProviderResponseSchema = z.object({
  provider: z.string().nullish(),
  id: z.string().nullish(),
  streams: z.array(StreamInfoSchema).nullish(),
});
export type LiveScoreboardProviderResponse = z.infer<typeof LiveScoreboardProviderResponseSchema>;

export const GeniusFixtureResponseSchema = LiveScoreboardProviderResponseSchema;

/** Handed to the vendor's player unread. */
export const GeniusStreamTokenResponseSchema = z.record(z.string(), z.unknown());
export const BetRadarHlsResponseSchema = z.object({ url: z.string() });
export const IMGAuthTokenResponseSchema = z.object({ token: z.string(), timestamp: z.string() });
export const IMGStreamResponseSchema = z.object({ hlsUrl: z.string() });
export const DMALocationResponseSchema = z.object({
  dma: z.string(),
  device: z.string().nullish(),
  region: z.string().nullish(),
});
export const DMAValidationResponseSchema = z.object({ streamingAvailable: z.boolean() });
/** What a provider sends in place of a token that it refuses. */
export const StreamingErrorResponseSchema = z.object({
  ErrorMessage: z.string().nullish(),
  ErrorCode: z.string().nullish(),
});
