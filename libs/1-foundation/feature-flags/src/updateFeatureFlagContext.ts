/*
 * Merges new values into the evaluation context of one domain, and does nothing for a domain that
 * `domains` lacks.
 */
import type { EvaluationContext } from '@openfeature/web-sdk';
import { domainKey, domains, getContext, setContext } from './domains';

interface FeatureFlagContextUpdate {
  targetingKey?: string;
  additionalContext?: EvaluationContext;
  domain?: string;
}

export function updateFeatureFlagContext({ targetingKey, additionalContext, domain }: FeatureFlagContextUpdate): void {
  if (!domains.has(domainKey(domain))) return;
  // Later spreads win: a `targetingKey` inside `additionalContext` replaces the one beside it.
  setContext(domain, {
    ...getContext(domain),
    ...(targetingKey !== undefined && { targetingKey }),
    ...additionalContext,
  });
}
