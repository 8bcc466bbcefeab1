export { useOpenFeatureClient, useOpenFeatureClientStatus } from '@openfeature/react-sdk';
export { OpenFeature, ProviderStatus } from '@openfeature/web-sdk';

export { FeatureFlagProvider } from './FeatureFlagProvider';
export { initializeFeatureFlags } from './initializeFeatureFlags';
export { refreshFeatureFlags } from './refreshFeatureFlags';

export { whenFlagsKnown } from './whenFlagsKnown';
export { getFlag, useFlag } from './useFlag';
export { useFlagsKnown } from './useFlagsKnown';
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
