/*
 * Gives components hooks that read one catalogue flag each as a plain boolean, all through
 * `useFlag`. All but the casino hook come from one factory, which binds a key and passes an
 * optional default on. The casino hook is written out because its answer also depends on the
 * current jurisdiction.
 */
import { isCasinoSupportedState } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { FlagKey } from './catalogue/flagCatalogue';
import { useFlag } from './useFlag';

/**
 * Whether the player has a casino here and now. Whatever offers, opens or runs games asks this and nothing else: the
 * flag counts only where the edition has a casino.
 */
export function useCasinoFlag(): boolean {
  // Read into a variable first and not behind the `&&`: hooks must run in the same order on each
  // render, and a short circuit would skip this one in a place without a casino. With the flag on,
  // a player in `ny` in the varantis-sportsbook edition still gets false.
  const isOn = useFlag('ff_casino').value;
  return isCasinoSupportedState(useCurrentJurisdiction().jurisdictionCode) && isOn;
}

/** A hook for one row of the catalogue, whose default counts unless an edition hands in its own. */
const flagHook = (key: FlagKey) =>
  function useCatalogueFlag(byDefault?: boolean): boolean {
    // Without an argument `byDefault` is undefined, which leaves the default to `useFlag`. As this
    // calls a hook, the constants made from it have to be called unconditionally, at the top level
    // of a component or another hook.
    return useFlag(key, byDefault).value;
  };

/**
 * Made once when the module loads, so a hook's identity stays the same between renders. The naming
 * test expects `use`, then the key without `ff_`, then an optional `Flag`. A new hook also needs
 * its line in the export list of index.ts.
 */
export const useAccountClosureV2Flag = flagHook('ff_accountClosureV2');
export const useAutoLoginBiometricsFlag = flagHook('ff_autoLoginBiometrics');
export const useBoostedRCCapFlag = flagHook('ff_boostedRCCap');
export const useVarantisRewardsFlag = flagHook('ff_varantisRewards');
export const useCasinoUnifiedDesignFlag = flagHook('ff_casinoUnifiedDesign');
/**
 * This row and the next are read independently: one being on says nothing about the other.
 */
export const useCustomerReferralEntryFlag = flagHook('ff_customerReferralEntry');
export const useCustomerReferralFlag = flagHook('ff_customerReferral');
export const useVrnPamAccountWinLossEarningsFlag = flagHook('ff_vrnPamAccountWinLossEarnings');
export const useVrnPamAndKyoYearEndStatementFlag = flagHook('ff_vrnPamAndKyoYearEndStatement');
export const useVrnPamBetSlipQuickDepositFlag = flagHook('ff_vrnPamBetSlipQuickDeposit');
export const useVrnPamCashierGeoSoftCheckFlag = flagHook('ff_vrnPamCashierGeoSoftCheck');
export const useVrnPamCashierPendingWithdrawalsMyAccountFlag = flagHook('ff_vrnPamCashierPendingWithdrawalsMyAccount');
export const useVrnPamCashierUseUpdatedVenmoKeysFlag = flagHook('ff_vrnPamCashierUseUpdatedVenmoKeys');
export const useVrnPamCashierWithdrawalDetailsEnabledFlag = flagHook('ff_vrnPamCashierWithdrawalDetailsEnabled');
export const useVrnPamCashierWithdrawalFlowFlag = flagHook('ff_vrnPamCashierWithdrawalFlow');
export const useVrnPamFirstTimeQuickDepositFlag = flagHook('ff_vrnPamFirstTimeQuickDeposit');
export const useVrnPamHideGamingLimitsEffectiveAtFlag = flagHook('ff_vrnPamHideGamingLimitsEffectiveAt');
export const useVrnPamMfaAtRegistrationFlag = flagHook('ff_vrnPamMfaAtRegistration');
export const useVrnPamMultiStateTransferStatusFlag = flagHook('ff_vrnPamMultiStateTransferStatus');
export const useVrnPamNewSprinklrFlowFlag = flagHook('ff_vrnPamNewSprinklrFlow');
export const useVrnPamQuickDepositCasinoGamesFlag = flagHook('ff_vrnPamQuickDepositCasinoGames');
export const useVrnPamQuickDepositFlag = flagHook('ff_vrnPamQuickDeposit');
export const useVrnPamSelfServiceMergeFlag = flagHook('ff_vrnPamSelfServiceMerge');
export const useDisableDepositAndWithdrawalFlag = flagHook('ff_disableDepositAndWithdrawal');
export const useDominaraBuilderFlag = flagHook('ff_dominaraBuilder');
export const useEnableRGLossLimitsFlag = flagHook('ff_enableRGLossLimits');
export const useEnableRacebookExtensionFlag = flagHook('ff_enableRacebookExtension');
export const useEnableSmoothAuthDeeplinkFlag = flagHook('ff_enableSmoothAuthDeeplink');
export const useEnableSprinklrChatFlag = flagHook('ff_enableSprinklrChat');
export const useGlobalBetsFlag = flagHook('ff_globalBets');
/**
 * Capitals may differ from the key, since the naming test lowers both sides: `MDMBanners` and
 * `mdmBanners` both become `mdmbanners`.
 */
export const useMDMBannersFlag = flagHook('ff_mdmBanners');
export const useMdmPromoMigrationFlag = flagHook('ff_mdmPromoMigration');
export const useOtaForegroundUpdateFlag = flagHook('ff_otaForegroundUpdate');
export const usePasskeysEnabledFlag = flagHook('ff_passkeysEnabled');
export const useShowRacebookLinkFlag = flagHook('ff_showRacebookLink');
export const useSportsbookPersonalizationFlag = flagHook('ff_sportsbookPersonalization');
export const useUserPrefFlag = flagHook('ff_userPref');
export const useWelcomeOfferFlag = flagHook('ff_welcomeOffer');
export const usePromosOptIn = flagHook('ff_promosOptIn');
