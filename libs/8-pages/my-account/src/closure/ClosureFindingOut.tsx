import { ViewLayout } from '@varantis/account-flow/views';
import { FindingOut } from '@varantis/responsible-gaming/outcomes';

/** In place of the closure's controls, until it is known what became of the request. */
export const ClosureFindingOut = ({ isOverdue }: { isOverdue: boolean }) => (
  <ViewLayout>
    <FindingOut
      what="your account is closed"
      isOverdue={isOverdue}
      advice="Check your connection, or log out: if it is closed, you are asked at the next login whether to reopen it."
    />
  </ViewLayout>
);
