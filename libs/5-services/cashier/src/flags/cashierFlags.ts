import { getBrand } from '@varantis/core-buildtime-config';
import {
  flagCatalogue,
  getFlag,
  OpenFeature,
  useDisableDepositAndWithdrawalFlag,
  useFlag,
  type FlagKey,
} from '@varantis/feature-flags';
import { useMemo } from 'react';
import type { CashierOrigin } from '../store/types';

const FLAG_BY_ORIGIN = {
  HEADER: 'ff_vrnPamQuickDeposit',
  ACCOUNT: 'ff_vrnPamQuickDeposit',
  BETSLIP: 'ff_vrnPamBetSlipQuickDeposit',
  IGAME: 'ff_vrnPamQuickDepositCasinoGames',
  FTQD: 'ff_vrnPamFirstTimeQuickDeposit',
  REGISTRATION: 'ff_vrnPamFirstTimeQuickDeposit',
  WITHDRAWAL: 'ff_vrnPamCashierWithdrawalFlow',
} as const satisfies Record<CashierOrigin, FlagKey>;

/** While a flag is unknown: the Nevada edition has the hosted cashier only. */
const defaultOf = (key: FlagKey): boolean => flagCatalogue[key].default && getBrand() !== 'brockfield-nevada';

/** The kill switch. It comes before every payment, the hosted cashier's included. */
export const isCashierDisabled = (): boolean => getFlag('ff_disableDepositAndWithdrawal');

/** Whether the native cashier serves the place, or the hosted one does. Ask `isCashierDisabled` first. */
export function isVrnCashierEnabled(origin: CashierOrigin): boolean {
  const key = FLAG_BY_ORIGIN[origin];
  return OpenFeature.getClient().getBooleanValue(key, defaultOf(key));
}

const useOriginFlag = (origin: CashierOrigin): boolean => {
  const key = FLAG_BY_ORIGIN[origin];
  return useFlag(key, defaultOf(key)).value;
};

/** The same for views. Its `isVrnCashierEnabled` is false for every origin while the kill switch is on. */
export function useCashierFlags() {
  const quickDepositFlagIsOn = useOriginFlag('HEADER');
  const betslipQuickDepositFlagIsOn = useOriginFlag('BETSLIP');
  const casinoGamesFlagIsOn = useOriginFlag('IGAME');
  const ftqdFlagIsOn = useOriginFlag('FTQD');
  const withdrawalFlowFlagIsOn = useOriginFlag('WITHDRAWAL');
  const disableCashierFlagIsOn = useDisableDepositAndWithdrawalFlag();

  return useMemo(() => {
    const isOn: Record<CashierOrigin, boolean> = {
      HEADER: quickDepositFlagIsOn,
      ACCOUNT: quickDepositFlagIsOn,
      BETSLIP: betslipQuickDepositFlagIsOn,
      IGAME: casinoGamesFlagIsOn,
      FTQD: ftqdFlagIsOn,
      REGISTRATION: ftqdFlagIsOn,
      WITHDRAWAL: withdrawalFlowFlagIsOn,
    };
    return {
      quickDepositFlagIsOn,
      betslipQuickDepositFlagIsOn,
      casinoGamesFlagIsOn,
      ftqdFlagIsOn,
      withdrawalFlowFlagIsOn,
      disableCashierFlagIsOn,
      isVrnCashierEnabled: (origin: CashierOrigin): boolean => !disableCashierFlagIsOn && isOn[origin],
    };
  }, [
    quickDepositFlagIsOn,
    betslipQuickDepositFlagIsOn,
    casinoGamesFlagIsOn,
    ftqdFlagIsOn,
    withdrawalFlowFlagIsOn,
    disableCashierFlagIsOn,
  ]);
}
