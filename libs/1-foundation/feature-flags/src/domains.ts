import { OpenFeature, type EvaluationContext } from '@openfeature/web-sdk';
import type { VarantisOFREPProvider } from './provider/VarantisOFREPProvider';

export interface FlagDomain {
  /** None until there is a jurisdiction with a feature API. */
  provider?: VarantisOFREPProvider;
  /** Aborted when the domain is forgotten: ends everything that listens on its behalf. */
  listening: AbortController;
}

/** The initialised domains. */
export const domains = new Map<string, FlagDomain>();

export const domainKey = (domain: string | undefined): string => domain ?? 'default';

// The library tells "no domain" from a domain by the number of its arguments.
export const getContext = (domain: string | undefined): EvaluationContext =>
  domain ? OpenFeature.getContext(domain) : OpenFeature.getContext();

/** A failed evaluation is told by the provider's Error event; nobody waits for this promise. */
export function setContext(domain: string | undefined, context: EvaluationContext): void {
  const done = domain ? OpenFeature.setContext(domain, context) : OpenFeature.setContext(context);
  done.catch(() => {});
}
