/*
 * Defines the settings a host hands over, checks them and fills in defaults, and derives the types
 * from the same schema so that they can't drift apart.
 */
import { z } from 'zod';

/** What a host tells every feature of the casino's promotions. */
export const PromosConfigSchema = z.object({
  region: z
    .object({ countryCode: z.string().default('us'), stateCode: z.string().min(1) })
    .describe('User region for URL path construction'),
  enabled: z.boolean().default(true).describe('Feature toggle'),
  title: z.string().default('CASINO PROMOTIONS').describe('Carousel heading text'),
  navigation: z
    .object({
      basePath: z.string().describe('Base path for promo detail routes'),
      listPath: z.string().describe('Path to the promo list screen'),
      leaderboardsListPath: z.string().optional().describe('Path to the leaderboards lobby'),
    })
    .optional()
    .describe('Host-provided navigation paths'),
  /** The tiles that turn over, and version 4 of the bonus engine. */
  useNewPromoDesign: z.boolean().default(false),
  columnLayout: z
    .enum(['three-column', 'fluid'])
    .optional()
    .describe(
      'Promo grid layout: three-column (casino, max 3 by breakpoint) or fluid (sportsbook, fits 320px cards). Defaults to three-column.',
    ),
});
/**
 * After parsing: fields with a default are present, so code that reads them needs no fallback.
 */
export type PromosConfig = z.output<typeof PromosConfigSchema>;
/**
 * Before parsing: a region with the stateCode "nj" is enough, and comes out with countryCode "us"
 * and enabled true.
 */
export type PromosConfigInput = z.input<typeof PromosConfigSchema>;
export type PromosNavigationPaths = NonNullable<PromosConfig['navigation']>;
