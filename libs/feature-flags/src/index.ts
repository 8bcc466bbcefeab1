export { useOpenFeatureClient, useOpenFeatureClientStatus } from '@openfeature/react-sdk';
export { OpenFeature, ProviderStatus } from '@openfeature/web-sdk';

export { clearProviderInstances } from './clearProviderInstances';
export { evaluateFlagForJurisdiction } from './evaluateFlagForJurisdiction';
export { FeatureFlagProvider } from './FeatureFlagProvider';
export { initializeFeatureFlags } from './initializeFeatureFlags';
export { refreshFeatureFlags } from './refreshFeatureFlags';
export { updateFeatureFlagContext } from './updateFeatureFlagContext';
export { VarantisOFREPProvider } from './provider/VarantisOFREPProvider';

export { whenFlagsKnown } from './whenFlagsKnown';
export { getFlag, useFlag } from './useFlag';
export { useFlagsKnown } from './useFlagsKnown';
export { flagCatalogue } from './catalogue/flagCatalogue';
export type { FlagKey } from './catalogue/flagCatalogue';
export {
  useAccountClosureV2Flag,
  useAutoLoginBiometricsFlag,
  useBoostedRCCapFlag,
  useVarantisRewardsFlag,
  useCasinoFlag,
  useCasinoUnifiedDesignFlag,
  useCustomerReferralEntryFlag,
  useCustomerReferralFlag,
  useVrnPamAccountWinLossEarningsFlag,
  useVrnPamAndKyoYearEndStatementFlag,
  useVrnPamBetSlipQuickDepositFlag,
  useVrnPamCashierGeoSoftCheckFlag,
  useVrnPamCashierPendingWithdrawalsMyAccountFlag,
  useVrnPamCashierUseUpdatedVenmoKeysFlag,
  useVrnPamCashierWithdrawalDetailsEnabledFlag,
  useVrnPamCashierWithdrawalFlowFlag,
  useVrnPamFirstTimeQuickDepositFlag,
  useVrnPamHideGamingLimitsEffectiveAtFlag,
  useVrnPamMfaAtRegistrationFlag,
  useVrnPamMultiStateTransferStatusFlag,
  useVrnPamNewSprinklrFlowFlag,
  useVrnPamQuickDepositCasinoGamesFlag,
  useVrnPamQuickDepositFlag,
  useVrnPamSelfServiceMergeFlag,
  useDisableDepositAndWithdrawalFlag,
  useDominaraBuilderFlag,
  useEnableRGLossLimitsFlag,
  useEnableRacebookExtensionFlag,
  useEnableSmoothAuthDeeplinkFlag,
  useEnableSprinklrChatFlag,
  useGlobalBetsFlag,
  useMDMBannersFlag,
  useMdmPromoMigrationFlag,
  useOtaForegroundUpdateFlag,
  usePasskeysEnabledFlag,
  useShowRacebookLinkFlag,
  useSportsbookPersonalizationFlag,
  useUserPrefFlag,
  useWelcomeOfferFlag,
  usePromosOptIn,
} from './flagHooks';

export {
  detectPlatform,
  expandPlatformGroup,
  getRelayPlatform,
  isPlatformEnabled,
  PLATFORM_GROUPS,
} from './targeting/platforms';
export { buildContextState, getBrandShortCode } from './targeting/contextState';
