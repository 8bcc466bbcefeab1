/*
 * Starts a new evaluation of one domain's flags, if it has a provider, without waiting for it.
 */
import { domainKey, domains } from './domains';

export function refreshFeatureFlags(domain?: string): void {
  void domains.get(domainKey(domain))?.provider?.refresh();
}
