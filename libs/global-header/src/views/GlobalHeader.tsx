import { useAuthState, usePlayableCashBalanceInDollars } from '@varantis/core-auth';
import { getDepositOpener } from '../auth/depositOpener';
import { HeaderModals } from '../modals/HeaderModals';
import { useGuardedNavigate } from '../navigation/useGuardedNavigate';
import { useActionButtons } from '../surfaces/useActionButtons';
import { GlobalHeaderStack } from './GlobalHeaderStack';

/** The header for surfaces that add nothing of their own: it finds all that it shows by itself. */
export function GlobalHeader({ showSurfaces = true }: { showSurfaces?: boolean }) {
  const { isAuthenticated } = useAuthState();
  const { guardedPush } = useGuardedNavigate();
  const balanceInDollars = usePlayableCashBalanceInDollars() ?? undefined;
  const actionButtons = useActionButtons(isAuthenticated);

  // On the phone the balance stands in this button, so it is there before the cashier is.
  const deposit = () => {
    const openDeposit = getDepositOpener();
    if (openDeposit) openDeposit('HEADER');
    else guardedPush('/deposit');
  };

  return (
    <>
      <GlobalHeaderStack
        showSurfaces={showSurfaces}
        balanceInDollars={balanceInDollars}
        onDepositButtonPress={deposit}
        actionButtons={actionButtons}
      />
      <HeaderModals />
    </>
  );
}
