/*
 * Loads what the content service says about the loyalty tiers and checks its shape before a screen
 * can use it. The fetch wraps the entry it picks as `entry`, which is the form the schema expects.
 * Parsing happens inside the query, so a wrong shape ends as a query error, just like a failed
 * request.
 */
import { useQuery } from '@tanstack/react-query';
import { getSettings } from '@varantis/core-buildtime-config';
import { fetchContentEntries } from '@varantis/core-networking/content';
import { rewardCenterQueryKeys } from '@varantis/reward-center-data/growth';
import { z } from 'zod';

const BetBenefitSchema = z.object({
  /** In dollars. */
  value: z.number(),
  name: z.string(),
});

/**
 * All fields are required, so one tier that lacks one fails the whole answer. Zod drops fields
 * that aren't listed, so a new one has to be added here before code can read it.
 */
const TierBenefitSchema = z.object({
  tier: z.string(),
  /** The tier score at which the tier is reached. */
  credit_threshold: z.number(),
  additional_benefit_links: z.array(z.unknown()),
  sportsbook_benefits: z.object({ benefit_section_title: z.string(), bet_benefits: z.array(BetBenefitSchema) }),
  varantis_benefits: z.object({ benefit_section_title: z.string(), benefits: z.array(z.string()) }),
});

/** What editors write about the tiers. */
const TierBenefitsResponseSchema = z.object({
  entry: z.object({ uid: z.string(), title: z.string(), tier_benefits: z.array(TierBenefitSchema) }),
});

export type TierBenefit = z.output<typeof TierBenefitSchema>;
export type TierBenefits = z.output<typeof TierBenefitsResponseSchema>;

async function fetchTierBenefits(): Promise<{ entry: unknown }> {
  const { registrationContentKey, registrationContentToken } = getSettings();
  const response = await fetchContentEntries({
    stack: { apiKey: registrationContentKey, accessToken: registrationContentToken },
    contentType: 'vrn_loyalty_tier_benefits',
  });
  // Without this, the body of an error response would be read as if it held entries.
  if (!response.ok) throw new Error(`Contentstack tier benefits fetch failed: ${response.status}`);
  const { entries } = (await response.json()) as { entries?: unknown[] };
  // Covers a missing list and an empty one. Of several entries the first is taken and the rest are
  // ignored.
  if (!entries?.length) throw new Error('Contentstack tier benefits: no entries found');
  return { entry: entries[0] };
}

const TEN_MINUTES = 600_000;

/** The same for every player. */
export const useTierBenefits = () =>
  useQuery({
    queryKey: rewardCenterQueryKeys.varantisRewards.tierBenefits(),
    queryFn: async () => TierBenefitsResponseSchema.parse(await fetchTierBenefits()),
    staleTime: TEN_MINUTES,
    gcTime: TEN_MINUTES,
    retry: false,
  });
