import { useBetConfigQuery } from '@varantis/betslip-data/bets';
import {
  askToCashOut,
  cancelCashOut,
  cashOuts$,
  cashoutStore$,
  confirmCashOut,
  isCashoutEligible,
  offeredCashouts$,
  openCashOuts$,
  type CashOutBet,
} from '@varantis/betslip-data/cashout';
import { useGeoCompliance } from '@varantis/core-geolocation/store';
import { useValue } from '@varantis/state';
import { useEffect, useRef } from 'react';

import {
  buildCashoutDisplayProps,
  resolveCashoutButtonState,
  resolveCashoutValue,
  type CashoutDisplayProps,
  type CashOutButtonState,
} from './cashoutButtonState';

export interface CashoutButtonBet extends CashOutBet {
  /** Of its card in a list, whose cards move up when another one goes. */
  position?: number;
  universe?: string | null;
  retailVenueName?: string | null;
  /** Whether the list offers cash-outs at all. */
  isEnabled?: boolean;
}

export interface CashoutButtonHook {
  state: CashOutButtonState;
  displayProps: CashoutDisplayProps;
  /** No answer came: whether the bet was cashed out is still being found out. */
  lostAnswer?: 'findingOut' | 'overdue';
  onCashout: () => void;
  onConfirm: () => void;
  onCancel: () => void;
}

const UNREAD_MS = 400;

/** What the card showed 0.4 s ago: a value that is newer can't have been read. */
function useReadValue(place: string, cashoutValue: number | null) {
  const read = useRef<{ place: string; cashoutValue: number | null }>(undefined);
  useEffect(() => {
    // No newer value stops it: while they come fast, each still has its turn.
    setTimeout(() => (read.current = { place, cashoutValue }), UNREAD_MS);
  }, [place, cashoutValue]);
  return read;
}

/** Everything about the cash-out of one bet. Where it stands is kept with the bet, so a card may be reused for another. */
export function useCashoutButton({
  position,
  universe,
  retailVenueName,
  isEnabled = true,
  ...bet
}: CashoutButtonBet): CashoutButtonHook {
  const { betId } = bet;
  const live = useValue(() => cashoutStore$[betId]!.get());
  const progress = useValue(() => cashOuts$[betId]!.get()) ?? { state: 'idle' };
  const open = useValue(() => openCashOuts$[betId]!.get())?.state;
  const wasOffered = useValue(() => offeredCashouts$[betId]!.get());
  const geoStatus = useGeoCompliance().state.status;
  const mappings = useBetConfigQuery().data?.cashoutMappings;

  const { cashoutValue, isOverridden } = resolveCashoutValue(live, progress.override);
  const errorClass = live?.error?.errorClass;
  const isEligible = isEnabled && isCashoutEligible(universe, retailVenueName);
  const resolved = resolveCashoutButtonState({
    cashoutValue,
    hasError: Boolean(live?.error),
    errorIsMapped: Boolean(errorClass && mappings?.mappings?.[errorClass]),
    geoStatus,
    // What was refused may be offered again with the next value.
    internalState: progress.state === 'suspended' && !isOverridden ? 'idle' : progress.state,
    isUpdating: live?.isMoving === true,
    isCashoutEligible: isEligible,
    hasBeenDisplayed: wasOffered === true,
  });
  // Until the first value the button has its place already, or what stands below would move down under a finger.
  const state = resolved === 'hidden' && isEligible && wasOffered === undefined ? 'loading' : resolved;
  const displayProps = buildCashoutDisplayProps({
    state,
    cashoutValue,
    priceDirection: live?.priceDirection ?? null,
    geoStatus,
    universe,
    errorClass,
    mappings,
    progress,
  });

  const place = `${position} ${betId}`;
  const read = useReadValue(place, cashoutValue);
  const confirm = () => {
    // A press that was meant for the bet that was here before sells no other.
    if (cashoutValue === null || read.current?.place !== place) return;
    // When it has just fallen, the back-end refuses the one that was read, and offers the new one.
    void confirmCashOut(bet, Math.max(cashoutValue, read.current.cashoutValue ?? 0));
  };

  return {
    state,
    displayProps,
    lostAnswer: open === 'sending' ? undefined : open,
    onCashout: () => askToCashOut(betId),
    onConfirm: confirm,
    onCancel: () => cancelCashOut(betId),
  };
}
