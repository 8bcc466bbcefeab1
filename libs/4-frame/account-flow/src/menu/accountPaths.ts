/**
 * The entries of the account menu that links and notices lead to, by their place in it. They stand
 * here and not in the menu, whose views lead to one another.
 */
export const ACCOUNT_PATHS = {
  varantisRewards: 'varantis-rewards',
  myAccount: {
    _self: 'my-account',
    myInformation: 'my-account.my-information',
    transactionsHistory: 'my-account.transactions-history',
    taxWinnings: 'my-account.tax-winnings',
    yearEndSummary: 'my-account.year-end-summary',
    closeAccount: 'my-account.close-account',
  },
  referAFriend: 'refer-a-friend',
  preferences: {
    _self: 'preferences',
    notifications: 'preferences.notifications',
    appAppearance: 'preferences.app-appearance',
    selectLocation: 'preferences.select-location',
    oddsSettings: 'preferences.odds-settings',
    twoFactorAuth: 'preferences.two-factor-auth',
    biometricAuthentication: 'preferences.biometric-authentication',
    paymentsAndBanking: 'preferences.payments-and-banking',
    security: 'preferences.security',
  },
  responsibleGaming: {
    _self: 'responsible-gaming',
    gamingLimits: 'responsible-gaming.gaming-limits',
    coolOff: 'responsible-gaming.cool-off',
    selfExclusion: 'responsible-gaming.self-exclusion',
    information: 'responsible-gaming.information',
    responsibleGamingHistory: 'responsible-gaming.responsible-gaming-history',
    realityCheck: 'responsible-gaming.reality-check',
  },
  support: {
    _self: 'support',
    liveChat: 'support.live-chat',
    contactUs: 'support.contact-us',
    feedback: 'support.feedback',
    betting101: 'support.betting-101',
    help: 'support.help',
  },
  logout: 'logout',
} as const;
