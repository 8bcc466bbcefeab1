import { CASINO_STATES } from '../../world/casino/Casino';

/** What the operator has switched on. A flag that isn't known here keeps the app's own default. */
const SWITCHED_ON: readonly string[] = [
  'ff_accountClosureV2',
  'ff_algoliaSearch',
  'ff_autoLoginBiometrics',
  'ff_boostedRCCap',
  'ff_customerReferral',
  'ff_customerReferralEntry',
  'ff_dominaraBuilder',
  'ff_enableRacebookExtension',
  'ff_enableRGLossLimits',
  'ff_enableShareBet',
  'ff_enableSmoothAuthDeeplink',
  'ff_igamingPubNubW2G',
  'ff_igamingQuickplayV2',
  'ff_mdmBanners',
  'ff_otaForegroundUpdate',
  'ff_promosOptIn',
  'ff_showRacebookLink',
  'ff_sportsbookPersonalization',
  'ff_userPref',
  'ff_varantisRewards',
  'ff_vrnPamAccountWinLossEarnings',
  'ff_vrnPamAndKyoYearEndStatement',
  'ff_vrnPamCashierPendingWithdrawalsMyAccount',
  'ff_vrnPamCashierWithdrawalDetailsEnabled',
  'ff_vrnPamMultiStateTransferStatus',
  'ff_vrnPamNewSprinklrFlow',
  'ff_vrnPamSelfServiceMerge',
  'ff_welcomeOffer',
];

/** The casino is a matter of the state. Contexts say "ca-on" for Ontario, and "mi-qmk" for one brand in Michigan. */
const hasCasino = (context: string) => CASINO_STATES.includes(context.replace(/^ca-|-qmk$/g, ''));

export class FlagTable {
  /** By key and state; the state "*" stands for all. */
  private readonly changes = new Map<string, boolean>();

  set(key: string, value: boolean, state = '*'): void {
    this.changes.set(`${key} ${state}`, value);
  }

  reset(): void {
    this.changes.clear();
  }

  evaluate(key: string, state: string): boolean | undefined {
    const changed = this.changes.get(`${key} ${state}`) ?? this.changes.get(`${key} *`);
    if (changed !== undefined) return changed;
    if (key === 'ff_casino') return hasCasino(state);
    return SWITCHED_ON.includes(key) ? true : undefined;
  }

  all(state: string): { key: string; value: boolean }[] {
    const changed = [...this.changes.keys()].map((entry) => entry.split(' ')[0] ?? '');
    return [...new Set(['ff_casino', ...SWITCHED_ON, ...changed])].flatMap((key) => {
      const value = this.evaluate(key, state);
      return value === undefined ? [] : [{ key, value }];
    });
  }
}
