import type { AccountViewProps } from '@varantis/account-flow/menu';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { lazy, Suspense, useState, type ComponentType } from 'react';
import { ViewFailed, ViewLoading } from '@varantis/account-flow/views';

/** A view of the menu whose code comes when it first opens. */
export function fetchedView(load: () => Promise<ComponentType<AccountViewProps>>): ComponentType<AccountViewProps> {
  const fetchView = () => lazy(async () => ({ default: await load() }));
  // Shared by all openings, so that the second one draws at once. `lazy` remembers a failed download.
  let latest = fetchView();
  const fetchAgain = () => (latest = fetchView());

  return function FetchedView(props) {
    const [View, setView] = useState(() => latest);
    return (
      <ComponentErrorBoundary
        context="AccountView"
        resetKey={View}
        fallback={<ViewFailed onRetry={() => setView(fetchAgain())} />}
      >
        <Suspense fallback={<ViewLoading />}>
          <View {...props} />
        </Suspense>
      </ComponentErrorBoundary>
    );
  };
}
