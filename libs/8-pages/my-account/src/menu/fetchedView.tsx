/*
 * Turns a loader of a menu view into a component that the menu can hold at once. The boundary
 * swaps in a failure notice whose retry raises `resetKey`.
 */
import type { AccountViewProps } from '@varantis/account-flow/menu';
import { ViewFailed, ViewLoading } from '@varantis/account-flow/views';
import { fetchedOnUse } from '@varantis/platform';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { useState, type ComponentType } from 'react';

/** A view of the menu whose code comes when it first opens. */
export function fetchedView(load: () => Promise<ComponentType<AccountViewProps>>): ComponentType<AccountViewProps> {
  // Made once per call, outside the component: made at each render, it would be a new type to
  // React and remount.
  const View = fetchedOnUse(load, <ViewLoading />, 'throw');
  return function FetchedView(props) {
    const [retries, setRetries] = useState(0);
    return (
      <ComponentErrorBoundary
        context="AccountView"
        resetKey={retries}
        fallback={<ViewFailed onRetry={() => setRetries(retries + 1)} />}
      >
        <View {...props} />
      </ComponentErrorBoundary>
    );
  };
}
