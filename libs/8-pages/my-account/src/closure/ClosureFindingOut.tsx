import { ViewLayout } from '@varantis/account-flow/views';
import { useAccountClosureV2Flag } from '@varantis/feature-flags';
import { FindingOut } from '@varantis/responsible-gaming/outcomes';

/** In place of the closure's controls, until it is known what became of the request. */
export function ClosureFindingOut({ isOverdue }: { isOverdue: boolean }) {
  const canReopen = useAccountClosureV2Flag();
  return (
    <ViewLayout>
      <FindingOut
        what="your account is closed"
        isOverdue={isOverdue}
        advice={
          canReopen
            ? 'Check your connection, or log out: if it is closed, you are asked at the next login whether to reopen it.'
            : 'Check your connection, or ask Customer Support.'
        }
      />
    </ViewLayout>
  );
}
