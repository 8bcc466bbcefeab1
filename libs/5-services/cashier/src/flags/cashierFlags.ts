import { getBrand } from '@varantis/core-buildtime-config';
import {
  getFlag,
  OpenFeature,
  useDisableDepositAndWithdrawalFlag,
  useVrnPamBetSlipQuickDepositFlag,
  useVrnPamCashierWithdrawalFlowFlag,
  useVrnPamFirstTimeQuickDepositFlag,
  useVrnPamQuickDepositCasinoGamesFlag,
  useVrnPamQuickDepositFlag,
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
const isNativeByDefault = (): boolean => getBrand() !== 'brockfield-nevada';

/** The kill switch. It comes before every payment, the hosted cashier's included. */
export const isCashierDisabled = (): boolean => getFlag('ff_disableDepositAndWithdrawal');

/** Whether the native cashier serves the place, or the hosted one does. Ask `isCashierDisabled` first. */
export const isVrnCashierEnabled = (origin: CashierOrigin): boolean =>
  OpenFeature.getClient().getBooleanValue(FLAG_BY_ORIGIN[origin], isNativeByDefault());

/** The same for views. Its `isVrnCashierEnabled` is false for every origin while the kill switch is on. */
export function useCashierFlags() {
  const byDefault = isNativeByDefault();
  const quickDepositFlagIsOn = useVrnPamQuickDepositFlag(byDefault);
  const betslipQuickDepositFlagIsOn = useVrnPamBetSlipQuickDepositFlag(byDefault);
  const casinoGamesFlagIsOn = useVrnPamQuickDepositCasinoGamesFlag(byDefault);
  const ftqdFlagIsOn = useVrnPamFirstTimeQuickDepositFlag(byDefault);
  const withdrawalFlowFlagIsOn = useVrnPamCashierWithdrawalFlowFlag(byDefault);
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
