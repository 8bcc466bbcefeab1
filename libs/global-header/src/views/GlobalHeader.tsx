import { useAuthState, usePlayableCashBalanceInDollars } from '@varantis/core-auth';
import { getDepositOpener } from '../auth/depositOpener';
import { HeaderModals } from '../modals/HeaderModals';
import { useActionButtons } from '../surfaces/useActionButtons';
import { GlobalHeaderStack } from './GlobalHeaderStack';

/** The header for surfaces that add nothing of their own: it finds all that it shows by itself. */
export function GlobalHeader({ showSurfaces = true }: { showSurfaces?: boolean }) {
  const { isAuthenticated } = useAuthState();
  const balanceInDollars = usePlayableCashBalanceInDollars() ?? undefined;
  const openDeposit = getDepositOpener();
  const actionButtons = useActionButtons(isAuthenticated);
  return (
    <>
      <GlobalHeaderStack
        showSurfaces={showSurfaces}
        balanceInDollars={balanceInDollars}
        onDepositButtonPress={openDeposit && (() => openDeposit('HEADER'))}
        actionButtons={actionButtons}
      />
      <HeaderModals />
    </>
  );
}
