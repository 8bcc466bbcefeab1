/*
 * Reads the transfer status of a player through a query and derives from it the warning for the
 * balance. Callers with the same player and jurisdiction share one cache entry, so the banner
 * logic and the modal see the same record.
 */
import { useQuery } from '@tanstack/react-query';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useVrnPamMultiStateTransferStatusFlag } from '@varantis/feature-flags';
import { playerScope } from '@varantis/platform';
import { fetchGlobalLedgerTransferStatus, type TransferRecord } from './transferApi';

const KEY = ['multi-state-transfer'];
playerScope.register({ name: 'transfer between states', keys: [KEY] });

const POLL_MS = 30_000;

const isUnderWay = (record: TransferRecord | undefined) =>
  record?.status === 'IN_PROGRESS' || record?.status === 'RETRYING';

/** Only a player with accounts in several states can have a transfer; it is asked for until it has ended. */
export function useMultiStateTransferStatus(globalId: string | undefined, hasSeveralStates: boolean) {
  const isOn = useVrnPamMultiStateTransferStatusFlag();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { data } = useQuery({
    queryKey: [...KEY, jurisdictionCode, globalId],
    // The empty strings only satisfy the types: `enabled` holds the query back until both values
    // are there.
    queryFn: () => fetchGlobalLedgerTransferStatus(jurisdictionCode ?? '', globalId ?? ''),
    enabled: Boolean(isOn && hasSeveralStates && globalId && jurisdictionCode),
    staleTime: POLL_MS,
    // IN_PROGRESS, RETRYING or an error leads to another request after 30 seconds; NONE or
    // COMPLETED without an error ends the polling.
    refetchInterval: ({ state }) => (isUnderWay(state.data) || state.error ? POLL_MS : false),
  });
  return {
    status: data?.status,
    error: data?.error ?? undefined,
    balanceStatus: isUnderWay(data) ? ('multistate_warning' as const) : undefined,
  };
}
