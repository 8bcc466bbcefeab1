import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { getSessionHeaders, rewardCenterQueryKeys } from '@varantis/reward-center-data/growth';
import {
  getTransferUrl,
  getVarantisRewards,
  invalidateVarantisRewards,
  VARANTIS_REWARDS_ACCOUNT_QUERY_KEY as ACCOUNT,
  type VarantisRewardsAccount,
} from '@varantis/reward-center-data/loyalty';
import { queryClient } from '@varantis/sportsbook-shared';
import { z } from 'zod';

const AnswerSchema = z.object({ remainingRewardCreditBalance: z.number() });

export interface Conversion {
  credits: number;
  remaining: number;
}

/** Sent, and never answered. The service takes each request as a new wish, so none follows before this is settled. */
let openConversion: { credits: number; balanceBefore: number } | undefined;

/** The one on its way. */
let running: Promise<Conversion> | undefined;

playerScope.register({
  name: 'conversion of credits',
  reset: () => {
    openConversion = undefined;
    running = undefined;
  },
});

async function readBalance(): Promise<number> {
  const account = await queryClient.fetchQuery({ queryKey: ACCOUNT, queryFn: getVarantisRewards, staleTime: 0 });
  if (!account) throw new Error('The player is no member of the loyalty programme');
  return account.rewardCreditBalance;
}

/** The account tells whether the credits are gone. Fails when it can't be read. */
async function settle(): Promise<Conversion | undefined> {
  if (!openConversion) return undefined;
  const { credits, balanceBefore } = openConversion;
  const remaining = await readBalance();
  openConversion = undefined;
  return remaining <= balanceBefore - credits ? { credits, remaining } : undefined;
}

/** No answer, or one that says nothing about what was carried out. */
const isOpenEnded = (error: unknown): boolean => !(error instanceof ResponseNotOKError && error.response.status < 500);

/**
 * Turns reward credits into casino bonus cash, once at a time: whoever left the page and comes back to press again
 * is told what became of the first press.
 */
export function convertCredits(credits: number): Promise<Conversion> {
  if (running) return running;
  const own = convert(credits).finally(() => {
    if (running === own) running = undefined;
  });
  running = own;
  return own;
}

async function convert(credits: number): Promise<Conversion> {
  const mark = playerScope.mark();
  const earlier = await settle();
  if (earlier) return done(earlier);
  // Asked anew: if the answer to the conversion is lost, credits that were spent on another device would pass for it.
  const balanceBefore = await readBalance();
  if (!playerScope.isCurrent(mark)) throw new Error('The player has left');
  try {
    const headers = { ...getSessionHeaders(), 'Content-Type': 'application/json' };
    const response = await ApiGatewayClient.post(
      getTransferUrl(),
      JSON.stringify({ rewardCreditAmount: credits }),
      headers,
    );
    const { remainingRewardCreditBalance: remaining } = AnswerSchema.parse(await response.json());
    return playerScope.isCurrent(mark) ? done({ credits, remaining }) : { credits, remaining };
  } catch (error) {
    if (!playerScope.isCurrent(mark)) throw error;
    if (!isOpenEnded(error)) {
      // Some of the credits may have been spent on another device.
      invalidateVarantisRewards();
      throw error;
    }
    openConversion = { credits, balanceBefore };
    const late = await settle();
    if (late) return done(late);
    throw error;
  }
}

/** Header, cards and casino follow the cached account at once. */
function done(conversion: Conversion): Conversion {
  queryClient.setQueryData<VarantisRewardsAccount>(
    ACCOUNT,
    (account) => account && { ...account, rewardCreditBalance: conversion.remaining },
  );
  void queryClient.invalidateQueries({ queryKey: rewardCenterQueryKeys.casinoBonusBalance.allCachedUsers });
  return conversion;
}
