/*
 * Describes the addresses and header values with which the leaderboards service is set up. The
 * type comes from the schema, so a new setting is added there alone. Paths are appended with their
 * own slash, so the addresses should end without one.
 */
import { z } from 'zod';

/** What a host tells every feature of the leaderboards. */
export const LeaderboardsConfigSchema = z.object({
  apiV1Url: z.string().describe('Authenticated v1 endpoints (scores, boards, opt-in/out)'),
  apiNoAuthUrl: z.string().describe('Unauthenticated endpoints (public boards, board info)'),
  apiV2Url: z.string().describe('V2 endpoints for /current (flat array response)'),
  apiInfoUrl: z.string().describe('Info endpoints (how-to-play)'),
  brand: z.string().describe('Brand identifier sent as X-AppBranding header'),
  jurisdiction: z.string().describe('Jurisdiction code sent as X-Jurisdiction header'),
});

export type LeaderboardsConfig = z.output<typeof LeaderboardsConfigSchema>;
