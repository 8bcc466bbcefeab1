import { isCoolingOff$, openDepositImperative } from '@varantis/cashier/open';
import { useAuthState, usePlayableCashBalanceInDollars } from '@varantis/core-auth';
import { useValue } from '@varantis/state';
import { useActionButtons } from '../surfaces/useActionButtons';
import { GlobalHeaderStack } from './GlobalHeaderStack';

/** The header for surfaces that add nothing of their own: it finds all that it shows by itself. */
export function GlobalHeader({ showSurfaces = true }: { showSurfaces?: boolean }) {
  const { isAuthenticated } = useAuthState();
  return (
    <GlobalHeaderStack
      showSurfaces={showSurfaces}
      balanceInDollars={usePlayableCashBalanceInDollars() ?? undefined}
      onDepositButtonPress={() => void openDepositImperative('HEADER')}
      depositButtonDisabled={useValue(isCoolingOff$)}
      actionButtons={useActionButtons(isAuthenticated)}
    />
  );
}
