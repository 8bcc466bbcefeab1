import { OpenFeature } from '@openfeature/web-sdk';
import { domains } from './domains';

/** Back to the state before the first initialisation. */
export async function clearProviderInstances(): Promise<void> {
  for (const { listening } of domains.values()) listening.abort();
  domains.clear();
  await OpenFeature.clearProviders();
}
