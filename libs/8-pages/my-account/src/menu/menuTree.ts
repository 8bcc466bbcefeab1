/*
 * Builds the account menu as a tree of entries: sections have `children`, and the rest open a
 * view, a route or an action. Views are imported when first opened, so building the tree loads
 * none of their modules. The sections' entries are made once with this module, but the rewards
 * view is made anew by each call of `createDefaultMenuConfig`, so a caller should hold on to the
 * config: a rebuilt one has another component type, and React would remount the open view.
 * `useMenuNavigation` walks the finished tree and hands its context to `onPress`.
 */
import type { AccountMenuItem } from '@varantis/account-flow/menu';
import { getBetting101Url, getHelpTopicUrl, getHelpUrl } from '@varantis/account-flow/support';
import { openInAppBrowser } from '@varantis/account-flow/links';
import { isWeb } from '@varantis/core-auth';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import liveChatService from '@varantis/live-chat';
import { FeedbackService, feedbackSurveyConfig } from '@varantis/live-chat/feedback';
import { ROUTES } from '@varantis/sportsbook-shared';
import { fetchedView } from './fetchedView';

/**
 * What `useMenuNavigation` works on. It reads `items` at each render, but takes the starting place
 * from the first config it gets, so entries that are injected later can't change where a link has
 * led.
 */
export interface AccountMenuConfig {
  version: string;
  /**
   * The root level, in the order shown. An id must be unique in the whole tree, not just in its
   * section: `findMenuItem` and `pathOf` search depth-first and stop at the first match, so a
   * second entry with the same id would never be reached through them.
   */
  items: readonly AccountMenuItem[];
  /** Handed to every view that the menu opens. */
  accountLinks?: Readonly<Record<string, string>>;
}

/**
 * The code is absent as long as no jurisdiction is known, so a page has to cope with null and
 * undefined.
 */
type PageOfHelp = (code?: string | null) => string;
/**
 * Returns the press handler and reads the jurisdiction only when it runs. Read while the menu is
 * built, the code would stay the one of that moment, since the support entries are made once.
 */
const openHelp = (pageOf: PageOfHelp) => () => openInAppBrowser(pageOf(getCurrentJurisdiction()?.jurisdictionCode));

// Each entry is a line. Its id is part of the links that lead to it: `ACCOUNT_PATHS` of account-flow holds them all.
// oxfmt-ignore
const myAccount: AccountMenuItem[] = [
  { id: 'my-information', label: 'My Information', component: fetchedView(async () => (await import('../information')).MyInformationView) },
  { id: 'transactions-history', label: 'Transaction History', component: fetchedView(async () => (await import('../history')).TransactionHistoryView) },
  { id: 'tax-winnings', label: 'Tax Reportable Winnings', component: fetchedView(async () => (await import('../winnings')).TaxWinningsView) },
  { id: 'year-end-summary', label: 'Year-End Summary', component: fetchedView(async () => (await import('../yearEnd')).YearEndSummaryView) },
  { id: 'close-account', label: 'Close Account', component: fetchedView(async () => (await import('../closure')).CloseAccountEntry) },
];

// oxfmt-ignore
const preferences: AccountMenuItem[] = [
  { id: 'notifications', label: 'Notifications', component: fetchedView(async () => (await import('../notifications')).NotificationPreferencesView) },
  { id: 'app-appearance', label: 'Appearance', component: fetchedView(async () => (await import('../settings')).AppearanceView) },
  { id: 'select-location', label: 'Location', component: fetchedView(async () => (await import('../settings')).SelectLocationView) },
  { id: 'odds-settings', label: 'Odds Settings', component: fetchedView(async () => (await import('../settings')).OddsSettings) },
  { id: 'two-factor-auth', label: 'Two-Factor Authentication', component: fetchedView(async () => (await import('../twoFactor')).TwoFactorView) },
  { id: 'biometric-authentication', label: 'Biometric Login', component: fetchedView(async () => (await import('../settings')).BiometricAuthenticationView) },
  { id: 'security', label: 'Passkeys', component: fetchedView(async () => (await import('../passkeys')).PasskeyView) },
  { id: 'payments-and-banking', label: 'Payments and Banking', component: fetchedView(async () => (await import('../settings')).PaymentsAndBankingView) },
];

// oxfmt-ignore
const responsibleGaming: AccountMenuItem[] = [
  { id: 'gaming-limits', label: 'Gaming Limits', component: fetchedView(async () => (await import('@varantis/responsible-gaming/limits')).GamingLimitsAccountMenuView) },
  { id: 'cool-off', label: 'Cool Off', component: fetchedView(async () => (await import('@varantis/responsible-gaming/coolOff/view')).CoolOffView) },
  { id: 'self-exclusion', label: 'Self Exclusion', component: fetchedView(async () => (await import('@varantis/responsible-gaming/exclusion')).SelfExclusionView) },
  { id: 'reality-check', label: 'Reality Check', component: fetchedView(async () => (await import('@varantis/responsible-gaming/realityCheck')).RealityCheckView) },
  { id: 'responsible-gaming-history', label: 'History', component: fetchedView(async () => (await import('@varantis/responsible-gaming/history')).ResponsibleGamingHistoryView) },
  { id: 'information', label: 'Information', component: fetchedView(async () => (await import('@varantis/responsible-gaming/footers/disclaimer')).InformationView) },
];

/** Browsers block a new tab that no press has asked for. */
const pressed = (button: string, message = 'This opens in a new tab.') =>
  isWeb() ? { linkPage: { message, button } } : undefined;

// oxfmt-ignore
const support: AccountMenuItem[] = [
  { id: 'live-chat', label: 'Live Chat', ...pressed('Start Live Chat', 'Chat with our support team.'), onPress: () => void liveChatService.open('account-menu') },
  { id: 'contact-us', label: 'Contact Us', ...pressed('Open Contact Page'), onPress: openHelp((code) => getHelpTopicUrl('about-us', code)) },
  { id: 'feedback', label: 'Give Feedback', ...pressed('Open Feedback Form'), onPress: () => void FeedbackService.openFeedbackForm(feedbackSurveyConfig.passiveFeedbackFormId) },
  { id: 'betting-101', label: 'Betting 101', ...pressed('Open Betting 101'), onPress: openHelp(getBetting101Url) },
  { id: 'help', label: 'Help Center', ...pressed('Open Help Center'), onPress: openHelp(getHelpUrl) },
];

/** What only a sportsbook needs. */
const FOR_BETS = ['odds-settings', 'betting-101'];
/**
 * Keeps everything unless the build is casino only. Then `preferences` goes from eight entries to
 * seven, without `odds-settings`, and `support` from five to four, without `betting-101`. The
 * result is a new array, so the shared lists above stay whole.
 */
const offered = (items: AccountMenuItem[]) => items.filter(({ id }) => !(isCasinoOnly && FOR_BETS.includes(id)));

/** The menu of every edition. What only some of them offer is injected into it, or taken out. */
export const createDefaultMenuConfig = (): AccountMenuConfig => ({
  version: '1.0',
  items: [
    {
      id: 'varantis-rewards',
      label: 'Varantis Rewards',
      component: fetchedView(async () => (await import('../loyalty')).VarantisRewardsView),
    },
    { id: 'my-account', label: 'Account Details', children: myAccount },
    { id: 'refer-a-friend', label: 'Refer a Friend', route: ROUTES.PROMOS_REFER.path() },
    { id: 'preferences', label: 'Preferences', children: offered(preferences) },
    { id: 'responsible-gaming', label: 'Responsible Gaming', children: responsibleGaming },
    { id: 'support', label: 'Support', children: offered(support) },
    {
      id: 'logout',
      label: 'Log Out',
      linkPage: { message: 'Do you want to log out?', button: 'Log Out' },
      // `logout` is the option given to `useMenuNavigation`, passed on through its context;
      // without it a press does nothing. A press in the list comes straight here, while a link to
      // `logout` shows the `linkPage` question first, because `placeOf` treats an entry with a
      // `linkPage` as a detail to show.
      onPress: ({ logout }: { logout?: () => void }) => logout?.(),
    },
    // A section comes with its first entry.
  ].filter(({ children }) => children?.length !== 0),
});
