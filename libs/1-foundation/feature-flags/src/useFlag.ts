import { OpenFeature, ProviderEvents } from '@openfeature/web-sdk';
import { useCallback, useContext, useSyncExternalStore } from 'react';
import { flagCatalogue, type FlagKey } from './catalogue/flagCatalogue';
import { FlagDomainContext } from './FlagDomainContext';

const EVENTS = [
  ProviderEvents.Ready,
  ProviderEvents.Error,
  ProviderEvents.ConfigurationChanged,
  ProviderEvents.ContextChanged,
  ProviderEvents.Reconciling,
] as const;

interface Readers {
  readers: Set<() => void>;
  listening: AbortController;
}
const listenedTo = new Map<string | undefined, Readers>();

/** One listener for each domain, however many views read its flags. */
function subscribe(domain: string | undefined, reader: () => void): () => void {
  let entry = listenedTo.get(domain);
  if (!entry) {
    const created: Readers = { readers: new Set(), listening: new AbortController() };
    const tell = (): void => created.readers.forEach((each) => each());
    const client = OpenFeature.getClient(domain);
    for (const event of EVENTS) client.addHandler(event, tell, { signal: created.listening.signal });
    listenedTo.set(domain, created);
    entry = created;
  }
  const { readers, listening } = entry;
  readers.add(reader);
  return () => {
    readers.delete(reader);
    if (readers.size > 0) return;
    listening.abort();
    listenedTo.delete(domain);
  };
}

/**
 * The value of a boolean flag, the default until it is known. Works outside a provider too, on the
 * default domain, so that a small view can be drawn by itself.
 */
export function useFlag(key: FlagKey, fallback: boolean = flagCatalogue[key].default): { value: boolean } {
  const domain = useContext(FlagDomainContext);
  const value = useSyncExternalStore(
    useCallback((reader: () => void) => subscribe(domain, reader), [domain]),
    () => OpenFeature.getClient(domain).getBooleanValue(key, fallback),
  );
  return { value };
}

/** The value of this moment, for code outside a view. */
export const getFlag = (key: FlagKey): boolean =>
  OpenFeature.getClient().getBooleanValue(key, flagCatalogue[key].default);
