/**
 * Names the flags that the app may read, each with the value to fall back on. The helpers `on` and
 * `off` build the entries, and the catalogue's keys serve twice: as the type FlagKey while
 * compiling, and as the list flagKeys at run time, which createProvider hands to its provider.
 * Adding or removing an entry therefore changes both together, and no second list has to be kept
 * in step.
 */
interface FlagEntry {
  /** Read until the flag service has answered, and when it doesn't know the key. */
  default: boolean;
  /**
   * Says in words what a value of true brings. For a kill switch that is what players lose: with
   * ff_disableDepositAndWithdrawal at true there are no deposits and no withdrawals.
   */
  purpose: string;
}

/**
 * For what must stay when the flag service is silent: on('Cash-out') gives { default: true,
 * purpose: 'Cash-out' }, so cash-out remains during an outage. The declared return type keeps
 * `default` a plain boolean, even under the `as const` below.
 */
const on = (purpose: string): FlagEntry => ({ default: true, purpose });
/**
 * For what waits until the service says true, and for kill switches, where false blocks nothing.
 * Were ff_registrationUnavailable built with `on`, an outage would stop new accounts from being
 * opened.
 */
const off = (purpose: string): FlagEntry => ({ default: false, purpose });

/**
 * Every flag that the app reads. What players had before a flag existed is its default, so that an
 * outage of the flag service takes nothing away; the kill switches are off for the same reason.
 */
export const flagCatalogue = {
  // Account and login.
  ff_accountClosureV2: off('Account closure, version 2, and the gate that reopens a closed account'),
  ff_autoLoginBiometrics: off('Biometric login starts by itself'),
  ff_enableSmoothAuthDeeplink: off('The route that signs a player in at a retail kiosk'),
  ff_passkeysEnabled: off('Passkeys'),
  ff_registrationOfferChoice: off('New players choose one of several welcome offers'),
  ff_registrationUnavailable: off('Kill switch: nobody can open an account'),
  ff_userPref: off("The menu entry for the player's preferences"),
  ff_vrnLoqateEmailValidation: off('E-mail addresses are checked while registering'),
  ff_vrnPamAccountWinLossEarnings: off("The player's earnings in the account"),
  ff_vrnPamAndKyoYearEndStatement: off('Year-end statements'),
  ff_vrnPamMfaAtRegistration: off('Two-step login is offered while registering'),
  ff_vrnPamMultiStateTransferStatus: off('How far the transfer of an account to several states is'),
  ff_vrnPamSelfServiceMerge: off('Players merge their accounts by themselves'),

  // Cashier.
  ff_disableDepositAndWithdrawal: off('Kill switch: no deposits, no withdrawals'),
  ff_vrnPamBetSlipQuickDeposit: on('The native cashier from the betslip'),
  ff_vrnPamCashierGeoSoftCheck: off('A soft check of the location in the cashier'),
  ff_vrnPamCashierPendingWithdrawalsMyAccount: off('Pending withdrawals show in the account menu'),
  ff_vrnPamCashierUseUpdatedVenmoKeys: off('Venmo deposits use the second key'),
  ff_vrnPamCashierWithdrawalDetailsEnabled: off('A pending withdrawal opens its details'),
  ff_vrnPamCashierWithdrawalFlow: on('The native cashier for withdrawals'),
  ff_vrnPamFirstTimeQuickDeposit: on('The native cashier for the first deposit'),
  ff_vrnPamQuickDeposit: on('The native cashier from header and account'),
  ff_vrnPamQuickDepositCasinoGames: on('The native cashier inside casino games'),

  // Responsible gaming.
  ff_enableRGLossLimits: off('Loss limits'),
  ff_vrnPamHideGamingLimitsEffectiveAt: off('No dates of effect when limits are confirmed'),
  ff_vrnPamRgMonthlyReminder: on('The monthly invitation to set limits'),

  // Sportsbook.
  ff_algoliaSearch: off('Search'),
  ff_bettingOpensSoon: off('Betting is not yet open in the state: slips can be filled, not placed'),
  ff_cannedParlays: on('Ready-made parlays'),
  ff_cashOut: on('Cash-out'),
  ff_enableBetTax: off('Tax on wagers'),
  ff_enableNflGeniusLiveStream: on('Live streams of American football'),
  ff_enablePlayerStatTracking: on("Live values of players' statistics"),
  ff_enableRacebookExtension: off('The racebook opens inside the app'),
  ff_enableShareBet: off('Bets can be shared'),
  ff_flashListCompetition: on('Lists of competitions are virtualised'),
  ff_flashListCompetitionV2: on('The virtualised list draws markets row by row, not in batches'),
  ff_globalBets: off('Bets of all locations in one list'),
  ff_homePageV5: off('The sportsbook home has tabs'),
  ff_livescores: on('Live scores'),
  ff_mlmFlowV2: on('Prices are pushed on the topics of the second version'),
  ff_showRacebookLink: off('The racebook stands in the menu of all sports'),
  ff_sportradarStreaming: on('Live video streams'),
  ff_sportsbookPersonalization: off('The sportsbook home follows the player'),

  // Casino.
  ff_casino: off('Everything about the casino'),
  ff_casinoUnifiedDesign: off('The newer design of casino promotions'),
  ff_dominaraBuilder: off('The tier-progress game'),
  ff_igamingPubNubW2G: off('Notices about the tax on casino winnings'),
  ff_igamingQuickplayV2: off('Quick play from every screen'),

  // Rewards and promotions.
  ff_boostedRCCap: off('A cap on boosted reward credits'),
  ff_customerReferral: off('Refer a friend'),
  ff_customerReferralEntry: off('The banner that leads to refer a friend'),
  ff_mdmBanners: off('Page banners on the sportsbook home'),
  ff_mdmPromoMigration: off('Promotions come from the newer service'),
  ff_promosOptIn: off('The list of promotions is asked for in the name of the player'),
  ff_rewardsRegistrationSuccessScreenWithButtons: off('Buttons on the screen after registration'),
  ff_varantisRewards: off('The loyalty programme'),
  ff_welcomeOffer: off('The welcome offer'),

  // Help and updates.
  ff_enableSprinklrChat: off('The earlier live chat'),
  ff_otaForegroundUpdate: off('Updates are looked for when the app comes to the front'),
  ff_vrnPamNewSprinklrFlow: off('The newer live chat'),
} as const satisfies Record<string, FlagEntry>;

/**
 * A union of the exact keys. It depends on `satisfies`: had the catalogue been annotated as
 * Record<string, FlagEntry>, this would be plain string, and a misspelt key would compile. As it
 * is, renaming an entry turns each use of the old name that is typed as FlagKey into a compile
 * error.
 */
export type FlagKey = keyof typeof flagCatalogue;

/**
 * Object.keys is typed as string[], whatever it is given. The cast holds because the catalogue is
 * one literal with no keys beyond those in its type. The list is made once, while the module
 * loads, so an entry has to stand in the literal to be in it.
 */
export const flagKeys = Object.keys(flagCatalogue) as FlagKey[];
