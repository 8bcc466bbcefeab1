import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';

interface MultiStateTransfer {
  /** The bar that tells of a finished transfer. */
  bannerVisible: boolean;
  /** Its details. */
  modalOpen: boolean;
  /** While the balance may be incomplete. */
  balanceStatus: 'multistate_warning' | undefined;
}

const atRest = (): MultiStateTransfer => ({ bannerVisible: false, modalOpen: false, balanceStatus: undefined });

/** The move of a player's money between their states, as far as the header shows it. */
export const multiStateTransfer$ = observable(atRest());

playerScope.register({ name: 'transfer notices', reset: () => multiStateTransfer$.set(atRest()) });

export const showMultiStateTransferBanner = () => multiStateTransfer$.bannerVisible.set(true);
const hideMultiStateTransferBanner = () => multiStateTransfer$.bannerVisible.set(false);
const openMultiStateTransferModal = () => multiStateTransfer$.modalOpen.set(true);
export const closeMultiStateTransferModal = () => multiStateTransfer$.modalOpen.set(false);

export function openMultiStateTransferModalFromBanner(): void {
  openMultiStateTransferModal();
  hideMultiStateTransferBanner();
}
