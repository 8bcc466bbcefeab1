/** The paths of all account and support flows. A flow's folder path leads to its first screen. */
export const appRoutePaths = {
  support: {
    needHelp: '/support/need-help',
    forgotPassword: '/support/forgot-password',
    forgotPasswordVerifyMfa: '/support/forgot-password/verify-mfa',
    forgotPasswordNewPassword: '/support/forgot-password/new-password',
    forgotPasswordSuccess: '/support/forgot-password/success',
    forgotEmailAddress: '/support/forgot-email-address',
    forgotEmailVerifyMfa: '/support/forgot-email-address/verify-mfa',
    forgotEmailSuccess: '/support/forgot-email-address/success',
  },
  accountFlows: {
    changeEmail: '/account-flows/change-email',
    changeEmailEnterEmail: '/account-flows/change-email/enter-email',
    changeEmailVerifyMfa: '/account-flows/change-email/verify-mfa',
    changeEmailSuccess: '/account-flows/change-email/success',
    changePassword: '/account-flows/change-password',
    changePasswordEnterPassword: '/account-flows/change-password/enter-password',
    changePasswordVerifyMfa: '/account-flows/change-password/verify-mfa',
    changePasswordSuccess: '/account-flows/change-password/success',
    changeLegalNameEnterLegalName: '/account-flows/change-legal-name/enter-legal-name',
    changeLegalNameVerifyMfa: '/account-flows/change-legal-name/verify-mfa',
    changeLegalNameSuccess: '/account-flows/change-legal-name/success',
    changeVerifiedAddress: '/account-flows/change-verified-address',
    changeVerifiedAddressEnterAddress: '/account-flows/change-verified-address/enter-address',
    changeVerifiedAddressVerifyMfa: '/account-flows/change-verified-address/verify-mfa',
    changeVerifiedAddressSuccess: '/account-flows/change-verified-address/success',
    changeMobile: '/account-flows/change-mobile',
    changeMobileEnterMobile: '/account-flows/change-mobile/enter-mobile',
    changeMobileVerifyMfa: '/account-flows/change-mobile/verify-mfa',
    changeMobileSuccess: '/account-flows/change-mobile/success',
    toggleTwoFactorVerifyMfa: '/account-flows/toggle-two-factor/verify-mfa',
    toggleTwoFactorSuccess: '/account-flows/toggle-two-factor/success',
    mergeAccounts: '/account-flows/merge-accounts',
    mergeAccountsIntro: '/account-flows/merge-accounts/intro',
    mergeAccountsConfirmEmail: '/account-flows/merge-accounts/confirm-email',
    mergeAccountsConfirmPhone: '/account-flows/merge-accounts/confirm-phone',
    mergeAccountsVerifyMfa: '/account-flows/merge-accounts/verify-mfa',
    mergeAccountsSyncSuccess: '/account-flows/merge-accounts/sync-success',
    mergeAccountsMergeProgress: '/account-flows/merge-accounts/merge-progress',
  },
} as const;

/** How the root stack presents the routes of the two lists below. */
export const ACCOUNT_FLOW_SCREEN_OPTIONS = {
  presentation: 'modal',
  animation: 'slide_from_bottom',
  headerShown: false,
} as const;

/**
 * Route names, not addresses: they have no leading slash, where `appRoutePaths` has one, so the
 * two do not compare as they stand. Each entry names the folder of a flow and not a step, so
 * "/account-flows/change-email/verify-mfa" falls under "account-flows/change-email". The list is
 * kept by hand. `appRoutePaths.accountFlows` also holds the paths of further flows, such as
 * merging accounts, so a path added there does not enter here by itself.
 */
export const ACCOUNT_FLOW_ROUTES = [
  'account-flows/change-email',
  'account-flows/change-password',
  'account-flows/change-legal-name',
] as const;

/**
 * The same form for the support flows: no leading slash, and one entry for each folder in
 * `appRoutePaths.support`. The steps below "support/forgot-password", which are verify-mfa,
 * new-password and success, have no entries of their own. Whoever renames a folder has to change
 * it in both places, as no type or code here ties them together.
 */
export const SUPPORT_FLOW_ROUTES = [
  'support/need-help',
  'support/forgot-email-address',
  'support/forgot-password',
] as const;
