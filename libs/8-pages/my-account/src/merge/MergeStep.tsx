import { AccountFlowLayout, useCloseFlow, type AccountFlowLayoutProps } from '@varantis/account-flow';
import { runWhenRouterReady } from '@varantis/platform';
import { useEffect, type ReactNode } from 'react';
import type { MergeFlow } from './deriveMergeFlow';
import { useMergeAccountsContext } from './MergeAccountsProvider';

/** After a reload, or when a link starts the app here, nothing is known to merge: the flow ends. */
function Ended() {
  const closeFlow = useCloseFlow();
  useEffect(() => runWhenRouterReady(closeFlow), []); // eslint-disable-line react-hooks/exhaustive-deps -- once, as the step opens
  return null;
}

export function WithMatch({ children }: { children: (derived: MergeFlow) => ReactNode }) {
  const { derived } = useMergeAccountsContext();
  return derived ? children(derived) : <Ended />;
}

/** A step that asks before it lets the player give up the merge. */
export function MergeStep(props: Omit<AccountFlowLayoutProps, 'onClose'>) {
  const { setIsLeaving } = useMergeAccountsContext();
  const askToLeave = () => setIsLeaving(true);
  return <AccountFlowLayout onBack={askToLeave} {...props} onClose={askToLeave} />;
}
