/** The origin names the place that asked, for the cashier's reports. */
type OpenDeposit = (origin?: string) => void;

let openDeposit: OpenDeposit | undefined;

/** Start-up hands over the cashier's way in. */
export function registerDepositOpener(open: OpenDeposit | undefined): void {
  openDeposit = open;
}

export const getDepositOpener = (): OpenDeposit | undefined => openDeposit;
