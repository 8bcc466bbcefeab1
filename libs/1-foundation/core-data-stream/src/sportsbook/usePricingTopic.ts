import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useFlag } from '@varantis/feature-flags';

import { buildPricingTopic } from './topicPaths';

/** The price topic of a path in the jurisdiction of now; nothing without a path. */
export function usePricingTopic(path: string | null | undefined): string | undefined {
  const region = useCurrentJurisdiction().jurisdictionCode ?? '';
  const useMLMv2 = useFlag('ff_mlmFlowV2').value;
  return path ? buildPricingTopic(path, { region, useMLMv2 }) : undefined;
}
