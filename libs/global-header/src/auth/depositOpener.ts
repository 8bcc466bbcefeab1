import { useGuardedNavigate } from '../navigation/useGuardedNavigate';

/** The origin names the place that asked, for the cashier's reports. */
type OpenDeposit = (origin?: string) => void;

let openDeposit: OpenDeposit | undefined;

/** Start-up hands over the cashier's way in. */
export function registerDepositOpener(open: OpenDeposit | undefined): void {
  openDeposit = open;
}

export const getDepositOpener = (): OpenDeposit | undefined => openDeposit;

/** The header's deposit button. On the phone the balance stands in it, so it is there before the cashier is. */
export function useOpenDeposit(): () => void {
  const { guardedPush } = useGuardedNavigate();
  return () => (openDeposit ? openDeposit('HEADER') : guardedPush('/deposit'));
}
