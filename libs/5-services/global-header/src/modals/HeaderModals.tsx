/*
 * Draws the account and odds settings modals from shared stores, so they open when a store is set,
 * without props for it. The components are handed in, and each gets an onClose that resets its
 * store, which unmounts it.
 */
import { useValue } from '@varantis/state';
import type { ComponentType } from 'react';
import {
  accountModalInitialPath$,
  accountModalVisible$,
  closeAccountModal,
  oddsSettingsModalVisible$,
} from './modalStores';

interface HeaderModalsProps {
  /**
   * Where a component is left out, nothing is drawn even while its store says open.
   */
  AccountModal?: ComponentType<{ initialPath?: string; onClose: () => void }>;
  OddsSettingsModal?: ComponentType<{ onClose: () => void }>;
}

const closeOddsSettings = () => oddsSettingsModalVisible$.set(false);

/** Mounts each of the given modals while its store says that it is open. */
export function HeaderModals({ AccountModal, OddsSettingsModal }: HeaderModalsProps) {
  const isAccountOpen = useValue(accountModalVisible$);
  const initialPath = useValue(accountModalInitialPath$);
  const isOddsSettingsOpen = useValue(oddsSettingsModalVisible$);
  return (
    <>
      {isAccountOpen && AccountModal && <AccountModal initialPath={initialPath} onClose={closeAccountModal} />}
      {isOddsSettingsOpen && OddsSettingsModal && <OddsSettingsModal onClose={closeOddsSettings} />}
    </>
  );
}
