/*
 * Loads the self-exclusion options of the current jurisdiction through a query that is cached by
 * its code, and reports a failed load to monitoring.
 */
import { useQuery } from '@tanstack/react-query';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { fetchAndParseSelfExclusionOptions } from '../coolOff';

/** Followed by the jurisdiction's code. */
const SELF_EXCLUSION_QUERY_KEYS = { config: ['self-exclusion-config'] } as const;

/** The periods that the state or province offers. */
export function useSelfExclusionConfig() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  return useQuery({
    queryKey: [...SELF_EXCLUSION_QUERY_KEYS.config, jurisdictionCode],
    queryFn: async () => {
      try {
        // The await matters: a bare returned promise would reject outside this try and go
        // unreported.
        return await fetchAndParseSelfExclusionOptions(jurisdictionCode ?? '');
      } catch (error) {
        const metric = 'self_exclusion.config_error';
        monitoring.captureError(error, { domain: DOMAIN.RESPONSIBLE_GAMING, metric });
        // Thrown on so that the query ends in its error state. With retries off, one failed load
        // makes one report.
        throw error;
      }
    },
    enabled: Boolean(jurisdictionCode),
    retry: false,
    staleTime: Infinity,
  });
}
