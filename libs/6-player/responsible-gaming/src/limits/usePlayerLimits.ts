/*
 * Gives components the amounts on offer and the player's current limits as queries, keyed by
 * jurisdiction and, for the limits, by player. fetchPlayerLimits reads three sources and brings
 * them into one shape; the saving code calls it directly too, to find out what holds. That code
 * also shares the query keys, the retry rule and the error report from here. Amounts on offer stay
 * fresh for good, while a player's limits are read again on each mount.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useUser } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { useEffect } from 'react';

import {
  fetchDepositLimitOptions,
  fetchDepositLimits,
  fetchLoginLimits,
  fetchWagerLimitOptions,
  fetchWagerLimits,
} from './limitsApi';
import {
  standardizeDepositLimits,
  standardizeLoginLimits,
  standardizeWagerOrLossLimits,
  type PlayerLimits,
} from './limitState';

export const GAMING_LIMITS_QUERY_KEYS = {
  wagerLimitOptions: ['gaming-limits', 'wager-options'],
  depositLimitOptions: ['gaming-limits', 'deposit-options'],
  playerLimits: ['gaming-limits', 'player-limits'],
} as const;

playerScope.register({ name: 'gaming-limits', keys: [GAMING_LIMITS_QUERY_KEYS.playerLimits] });

/** Another change of the limits is still being written: it passes. */
export const conflictRetry = {
  // The count starts at 0, so a conflict is tried three times in all, two seconds apart. Any other
  // error fails at once. The saving code also calls this with 0 to ask whether an error is such a
  // conflict.
  retry: (failures: number, error: unknown) =>
    failures < 2 && error instanceof ResponseNotOKError && error.response.status === 409,
  retryDelay: 2000,
};

export const reportLimitError = (error: unknown, what: string): void =>
  monitoring.captureError(error instanceof Error ? error : new Error(String(error)), {
    domain: DOMAIN.RESPONSIBLE_GAMING,
    metric: `gaming_limits.${what}_error`,
  });

/**
 * The queries are disabled without a jurisdiction, but a manual refetch ignores that, so the check
 * stays in the query function. It also narrows the type to a string.
 */
const required = (jurisdictionCode: string | null, purpose: string): string => {
  if (!jurisdictionCode) throw new Error(`Jurisdiction is required ${purpose}`);
  return jurisdictionCode;
};

export function useDepositLimitOptions() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  return useQuery({
    queryKey: [...GAMING_LIMITS_QUERY_KEYS.depositLimitOptions, jurisdictionCode],
    queryFn: () => fetchDepositLimitOptions(required(jurisdictionCode, 'for deposit limit options')),
    enabled: Boolean(jurisdictionCode),
    placeholderData: { daily: [], weekly: [], monthly: [] },
    staleTime: Infinity,
  });
}

const NO_AMOUNTS = { daily: [], weekly: [], monthly: [] };

export function useWagerLimitOptions(isWalletLimitsV2 = false) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  // The flag belongs to the key, because the two versions are fetched and parsed differently and
  // must not share a cache entry.
  return useQuery({
    queryKey: [...GAMING_LIMITS_QUERY_KEYS.wagerLimitOptions, isWalletLimitsV2, jurisdictionCode],
    queryFn: () => fetchWagerLimitOptions(required(jurisdictionCode, 'for wager limit options'), isWalletLimitsV2),
    enabled: Boolean(jurisdictionCode),
    placeholderData: { wagering: { ...NO_AMOUNTS, perwager: { min: 0, max: 0 } }, loss: NO_AMOUNTS },
    staleTime: Infinity,
  });
}

export async function fetchPlayerLimits(
  jurisdictionCode: string,
  playerId: string,
  isWalletLimitsV2: boolean,
  isLossLimitsEnabled: boolean,
): Promise<PlayerLimits> {
  // One failed read rejects the whole, so limits that could not be read are never mistaken for
  // limits that are not set.
  const [deposits, wallet, { limits }] = await Promise.all([
    fetchDepositLimits(jurisdictionCode, playerId),
    fetchWagerLimits(jurisdictionCode, playerId, isWalletLimitsV2),
    fetchLoginLimits(jurisdictionCode, playerId),
  ]);
  // Loss limits come with the version 2 body alone, so the feature flag by itself still gives an
  // empty group.
  const hasLossLimits = isLossLimitsEnabled && isWalletLimitsV2;
  return {
    depositLimits: standardizeDepositLimits(deposits.filter(({ limit }) => limit.type === 'player')),
    wagerLimits: standardizeWagerOrLossLimits(wallet, 'wagering'),
    lossLimits: hasLossLimits ? standardizeWagerOrLossLimits(wallet, 'loss') : {},
    loginLimits: standardizeLoginLimits(limits.filter(({ type }) => type === 'player')),
  };
}

/** Read anew at every visit, and dropped after it: what a form starts from must hold now. */
export function usePlayerLimits(isWalletLimitsV2 = false, isLossLimitsEnabled = false) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const playerId = useUser().user?.id ?? '';
  // Without a jurisdiction or a player id the query stays disabled and nothing is requested.
  const query = useQuery({
    queryKey: [...GAMING_LIMITS_QUERY_KEYS.playerLimits, jurisdictionCode, playerId],
    queryFn: async () => {
      const code = required(jurisdictionCode, 'for player limits');
      return fetchPlayerLimits(code, playerId, isWalletLimitsV2, isLossLimitsEnabled);
    },
    enabled: Boolean(jurisdictionCode && playerId),
    staleTime: 0,
    gcTime: 0,
    refetchOnMount: 'always',
    ...conflictRetry,
  });
  const { error } = query;
  // Depending on the error reports it once and not at every render. The query sets it after the
  // retries have run out, so a conflict that passes is not reported.
  useEffect(() => {
    if (error) reportLimitError(error, 'fetch');
  }, [error]);
  return query;
}

export function useInvalidatePlayerLimits(): () => Promise<void> {
  const queryClient = useQueryClient();
  // The key is a prefix and matches every jurisdiction and player. The promise settles once
  // mounted queries have been read again, and it does not reject when that read fails, so a caller
  // has to check the query's state before using its data.
  return () => queryClient.invalidateQueries({ queryKey: GAMING_LIMITS_QUERY_KEYS.playerLimits });
}
