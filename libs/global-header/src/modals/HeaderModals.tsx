/*
 * Keeps the modal components handed over at start-up in one module variable, and draws each while
 * its store says it is open. Opening and closing go through the stores, so this component holds no
 * state of its own.
 */
import { useValue } from '@varantis/state';
import type { ComponentType } from 'react';
import {
  accountModalInitialPath$,
  accountModalVisible$,
  closeAccountModal,
  oddsSettingsModalVisible$,
} from './modalStores';

interface RegisteredModals {
  AccountModal?: ComponentType<{ initialPath?: string; onClose: () => void }>;
  OddsSettingsModal?: ComponentType<{ onClose: () => void }>;
}

let modals: RegisteredModals = {};

/** Start-up hands over the modals that wide windows show. The phone app registers none: there both are pages. */
export function registerHeaderModals(registered: RegisteredModals): void {
  // Merges, so a second call can add one modal without losing the other; a key passed as undefined
  // still overwrites. The variable is not observable: a header already drawn picks up a late
  // registration at its next render.
  modals = { ...modals, ...registered };
}

const closeOddsSettings = () => oddsSettingsModalVisible$.set(false);

export function HeaderModals() {
  const isAccountOpen = useValue(accountModalVisible$);
  const initialPath = useValue(accountModalInitialPath$);
  const isOddsSettingsOpen = useValue(oddsSettingsModalVisible$);
  // A store that says open while no component is registered draws nothing.
  const { AccountModal, OddsSettingsModal } = modals;
  return (
    <>
      {isAccountOpen && AccountModal && <AccountModal initialPath={initialPath} onClose={closeAccountModal} />}
      {isOddsSettingsOpen && OddsSettingsModal && <OddsSettingsModal onClose={closeOddsSettings} />}
    </>
  );
}
