/*
 * Shows the conflict dialogs in the component gallery, one state for each pairing of conflict and
 * design. A press fills the shared opt-in store with sample details and then mounts the dialog,
 * which reads them from there. Dismissal comes back over the message bus, where the row empties
 * the store and takes its dialog away.
 */
import { messageBus } from '@varantis/core-data-stream';
import { Button } from '@varantis/ui/Button';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { useEffect, useState } from 'react';

import type { BonusConflictDetails } from '../records';
import { optInDismissed } from '../topics';
import {
  LegacyDepositLimitModal,
  LegacyLossbackOverlapModal,
  RevampedDepositLimitModal,
  RevampedLossbackOverlapModal,
} from './ConflictDialogs';
import { initOptInStore } from './store';

/**
 * The store works out amounts from the old bonus: 20 of balance and 5 of wins make 25 forfeited,
 * and 50 are returned.
 */
const details: BonusConflictDetails = {
  errorCode: 'DEPOSIT_BONUS_LIMIT_REACHED',
  errorMessage: '',
  oldBonus: {
    bonusInstanceId: 'held',
    bannerImage: '',
    cardData: { bannerHeader: 'BONUS BACK', bannerTitle: 'Up to $100 on slots' },
    committedFunds: 50,
    bonusFunds: 20,
    bonusFundsBalance: 20,
    bonusWins: 5,
    committedFundsBalance: 50,
  },
  newBonus: {
    bonusConfigurationId: 'wanted',
    bannerImage: '',
    cardData: { bannerHeader: 'WEEKEND', bannerTitle: 'Up to $250 on all games' },
  },
};

const DIALOGS = {
  'deposit-limit': { legacy: LegacyDepositLimitModal, revamped: RevampedDepositLimitModal },
  'lossback-overlap': { legacy: LegacyLossbackOverlapModal, revamped: RevampedLossbackOverlapModal },
};

interface ConflictProps {
  conflict: keyof typeof DIALOGS;
  design: 'legacy' | 'revamped';
}

/** All rows read one store, so the dialog is there only in the row whose button was pressed. */
function Conflict({ conflict, design }: ConflictProps) {
  const [isOpen, setIsOpen] = useState(false);
  const Dialog = DIALOGS[conflict][design];
  // The dialogs only announce that they were dismissed, so the row itself has to do the closing.
  // Every mounted row hears it.
  useEffect(
    () =>
      messageBus.on(optInDismissed, () => {
        initOptInStore().reset();
        setIsOpen(false);
      }),
    [],
  );
  const open = () => {
    // This must run before a dialog is rendered, because the dialogs fetch the store with
    // `getOptInStore`, which throws while there is none.
    const store = initOptInStore();
    if (conflict === 'deposit-limit') store.showDepositLimit(details);
    else store.showLossbackOverlap(details);
    setIsOpen(true);
  };
  return (
    <>
      <Button text="Open" onPress={open} />
      {isOpen && <Dialog />}
    </>
  );
}

export const gallery: GalleryEntry = {
  name: 'PromoConflict',
  component: Conflict,
  props: { conflict: 'deposit-limit', design: 'legacy' },
  states: {
    'newer design': { design: 'revamped' },
    'overlapping games': { conflict: 'lossback-overlap' },
    'overlapping games, newer design': { conflict: 'lossback-overlap', design: 'revamped' },
  },
};
