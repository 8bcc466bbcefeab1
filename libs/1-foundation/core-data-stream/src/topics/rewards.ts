/*
 * Two sticky topics keep the latest rewards state for late listeners, and a third asks for a
 * fetch. The status decides what else can be read: balance or tier with "ready", a reason with
 * "unavailable", nothing with "unknown".
 */
import { z } from 'zod';

import { createChannel } from '../bus/createChannel';

const account = createChannel('varantisRewards');

/**
 * The channel's name comes on top of this one, giving "varantisRewards.varantisRewards.state" in
 * full.
 */
export const varantisRewardsStateTopic = account.topic('varantisRewards.state', {
  sticky: true,
  schema: z.discriminatedUnion('status', [
    z.object({ status: z.literal('unknown') }),
    z.object({ status: z.literal('ready'), rewardCreditBalance: z.number(), tier: z.string() }),
    z.object({ status: z.literal('unavailable'), reason: z.string() }),
  ]),
});

export const varantisRewardsFetchRequestedTopic = account.topic('varantisRewards.fetchRequested', {
  schema: z.object({}),
});

export const rewardsTierStateTopic = createChannel('rewardsTier').topic('rewardsTier.state', {
  sticky: true,
  schema: z.discriminatedUnion('status', [
    z.object({ status: z.literal('unknown') }),
    z.object({ status: z.literal('ready'), tierName: z.string() }),
    z.object({ status: z.literal('unavailable'), reason: z.string() }),
  ]),
});
