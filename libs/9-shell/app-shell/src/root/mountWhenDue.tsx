import { authState, AuthStatus } from '@varantis/core-auth';
import { fetchedOnUse, setSafeguardRunning } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Fragment, Suspense, useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { DeferredMount } from './DeferredMount';
import { Dispensable } from './Dispensable';
import { reportPageFailure } from './reportPageFailure';

interface Fetched {
  /** When the app is first idle, at the first login, or at the first use, which `useIsNeeded` tells. */
  when: 'idle' | 'login' | 'use';
  /** Holds the download back until it first returns true: a flag, or a value of a store. */
  useIsNeeded?: () => boolean;
  load: () => Promise<ComponentType>;
  /**
   * A failed download is tried again until it succeeds, unless the component is "dispensable".
   * While a "safeguard" is not mounted, `areSafeguardsRunning()` is false.
   */
  kind?: 'dispensable' | 'safeguard';
}

/** Once due, a component stays mounted: after a logout too, which some of them explain. */
export type RootComponent = {
  /** What the player would miss without it. Unique. */
  purpose: string;
  /** Needed during onboarding and an outage too, where there is no navigator. */
  outsideGate?: boolean;
} & (
  | { when: 'page'; Component: ComponentType }
  | (Fetched & { when: 'idle' | 'login' })
  | (Fetched & { useIsNeeded: () => boolean })
);

function SafeguardIsRunning({ name }: { name: string }) {
  useEffect(() => {
    setSafeguardRunning(name, true);
    return () => setSafeguardRunning(name, false);
  }, [name]);
  return null;
}

function fetchedRoot({ purpose, load, kind }: Pick<Fetched, 'load' | 'kind'> & { purpose: string }): ReactNode {
  if (kind === 'dispensable') {
    const Component = fetchedOnUse(load, null, 'throw');
    return (
      <Dispensable>
        <Component />
      </Dispensable>
    );
  }
  let isReported = false;
  const Root = fetchedOnUse(async () => {
    const Component = await load().catch((error: unknown) => {
      if (!isReported) reportPageFailure(error);
      isReported = true;
      throw error;
    });
    return () => (
      // Without a boundary here, a lazy view would hide the whole app until its code has come.
      <Suspense fallback={null}>
        <Component />
        {/* Second, so that the component's own effects have run. */}
        {kind === 'safeguard' && <SafeguardIsRunning name={purpose} />}
      </Suspense>
    );
  });
  return <Root />;
}

/** Draws its children from the first time that the hook returns true. */
function Once({ useCondition, children }: { useCondition: () => boolean; children: ReactNode }) {
  const isMet = useCondition();
  const [wasMet, setWasMet] = useState(isMet);
  if (isMet && !wasMet) setWasMet(true);
  return wasMet ? children : null;
}

const useIsLoggedIn = () => useValue(() => authState.status.get() === AuthStatus.AUTHENTICATED);

function whenDue(entry: RootComponent): ReactNode {
  if (entry.when === 'page') return <entry.Component />;
  const { purpose, when, kind, useIsNeeded } = entry;
  if (kind === 'safeguard') setSafeguardRunning(purpose, false);
  let element = fetchedRoot(entry);
  if (useIsNeeded) element = <Once useCondition={useIsNeeded}>{element}</Once>;
  if (when === 'idle') return <DeferredMount>{element}</DeferredMount>;
  return when === 'login' ? <Once useCondition={useIsLoggedIn}>{element}</Once> : element;
}

/** Call it once, before the first render: from then on the list's safeguards count as missing until they run. */
export function mountWhenDue(entries: readonly RootComponent[]): ReactNode {
  return entries.map((entry) => <Fragment key={entry.purpose}>{whenDue(entry)}</Fragment>);
}
