/*
 * Fetches the referral campaign, status and banner, each checked by its own schema. A body that
 * doesn't fit makes the promise reject, so the hooks report an error instead of partial data. The
 * campaign and status requests are timed, the banner is not.
 */
import { sportsbookConfig } from '@varantis/core-buildtime-config';
import { ApiGatewayClient, buildGrowthUrl, type HeaderMap } from '@varantis/core-networking';
import type { z } from 'zod';

import { getSessionHeaders } from '../growth/requests';
import { trackGrowthTiming } from '../growth/timing';
import { CampaignResponseSchema, ReferralBannerResponseSchema, ReferralStatusResponseSchema } from './records';

/** Strict: a referral that is told wrongly would promise money. */
async function read<T>(schema: z.ZodType<T>, url: string, headers?: HeaderMap): Promise<T> {
  const response = await ApiGatewayClient.get(url, headers);
  return schema.parse(await response.json());
}

/**
 * Takes a function and not a promise, so the request hasn't started before the timing gets hold of
 * it.
 */
const timed = <T>(metric: string, operation: () => Promise<T>) =>
  trackGrowthTiming(metric, 'refer_a_friend', operation);

export const getReferralCampaign = () =>
  timed('RAFCampaignData', () => read(CampaignResponseSchema, buildGrowthUrl('v3/raf/campaign'), getSessionHeaders()));

/** One service knows the referrals of all brands. */
export const getReferralStatus = () =>
  timed('ViewReferralStatus', () =>
    read(ReferralStatusResponseSchema, `${sportsbookConfig.nonCriticalApiUrl}rfp/api/v3/vrn/referrer/status`),
  );

export const getReferralBanner = () =>
  read(ReferralBannerResponseSchema, buildGrowthUrl('v3/raf/contentstack/banner'), getSessionHeaders());
