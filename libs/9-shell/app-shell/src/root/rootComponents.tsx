/*
 * Lists what is mounted once beside the navigator, for `mountWhenDue` to turn into elements. An
 * entry with `Component` is part of the first code, while one with `load` imports its module only
 * when it is due: at idle, at the first login or when its hook first returns true. The player's
 * entries are shared with another list, and those for bets drop out of a build that is a casino
 * alone. Purposes become React keys, so they must be unique across the lists joined here.
 */
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { useCasinoFlag, useDominaraBuilderFlag, useFlag } from '@varantis/feature-flags';
import type { RootComponent } from './mountWhenDue';
import { NavigationEffects } from './NavigationEffects';
import { playerComponents } from './playerComponents';
import { useHasSelections } from './useHasSelections';

/** The tier game needs to know the player, in states without a casino too. */
function useHasCasinoLine(): boolean {
  // Read on a line of its own, because `||` skips its right side: with the builder flag on, a hook
  // called there would not run, and React needs the same hooks in each render.
  const isCasinoOn = useCasinoFlag();
  // Either flag is enough. With the casino off and the builder on, the line is still fetched. Once
  // it has been true, `Once` keeps the component mounted, even if both flags go off later.
  return useDominaraBuilderFlag() || isCasinoOn;
}

/**
 * Serves as `useIsNeeded`, so it is called as a hook while drawing and must follow the rules of
 * hooks. Until it first returns true, the code of `CasinoNotices` is not fetched.
 */
function useHasCasinoNotices(): boolean {
  const isCasinoOn = useCasinoFlag();
  // Both flags have to be on: with the notices' flag on and the casino off, nothing is loaded.
  // `useFlag` stands on the left so that it runs in each render. Behind `isCasinoOn &&` it would
  // be skipped while the casino is off.
  return useFlag('ff_igamingPubNubW2G').value && isCasinoOn;
}

/** What an app that is a casino alone does without. */
// oxfmt-ignore
const forBets: readonly RootComponent[] = [
  { purpose: 'the limits and texts for bets in this state', when: 'idle', load: async () => (await import('@varantis/betslip-data/bets')).BetRules },
  { purpose: 'a betslip that survives a restart', when: 'idle', load: async () => (await import('@varantis/betslip-data/sharing')).BetslipPersistence },
  { purpose: 'live prices on the betslip', when: 'use', useIsNeeded: useHasSelections, load: async () => (await import('./BetslipSubscriptions')).BetslipSubscriptions },
  { purpose: 'betslip: no update while a bet is being made', when: 'idle', load: async () => (await import('./BetslipUpdateHold')).BetslipUpdateHold },
  { purpose: 'word on bets that were on their way when the app was closed', when: 'login', load: async () => (await import('@varantis/betslip-data/placement')).LostBets },
  { purpose: "a new player's offer for the first bet", when: 'login', load: async () => (await import('@varantis/betslip-data/welcomeOffer')).WelcomeOfferSync },
];

/** Everything that is mounted exactly once, beside the navigator and above every page. One line each. */
// oxfmt-ignore
export const rootComponents: readonly RootComponent[] = [
  { purpose: 'screen views, push links, a fresh start in another state', when: 'page', Component: NavigationEffects },
  ...playerComponents,
  ...(isCasinoOnly ? [] : forBets),

  { purpose: 'updates while the app is open', when: 'idle', outsideGate: true, load: async () => (await import('./ForegroundUpdatesBootstrap')).ForegroundUpdatesBootstrap },
  { purpose: 'live chat inside the app', when: 'idle', kind: 'dispensable', load: async () => (await import('@varantis/live-chat')).LiveChatOverlay },
  { purpose: 'structured data for search engines', when: 'idle', kind: 'dispensable', load: async () => (await import('./useSiteJsonLd')).SiteSeoJsonLd },
  { purpose: 'a daily time limit that was reached, before a restart too', when: 'idle', load: async () => (await import('@varantis/responsible-gaming/notices')).GamingLimitsLogoutModal },
  { purpose: "the casino's line to the app", when: 'use', useIsNeeded: useHasCasinoLine, load: async () => (await import('@varantis/casino-bridge/bridge')).SbkCasinoBridgeInit },
  { purpose: 'casino games', when: 'use', useIsNeeded: useCasinoFlag, load: async () => (await import('./CasinoGames')).CasinoGames },
  { purpose: 'tax forms for winnings in the casino', when: 'use', useIsNeeded: useHasCasinoNotices, load: async () => (await import('./CasinoNotices')).CasinoNotices },
  { purpose: 'tier game', when: 'use', useIsNeeded: useDominaraBuilderFlag, load: async () => (await import('@varantis/casino-dominara-builder/root')).TierGame },

  { purpose: 'the offer to merge accounts', when: 'login', kind: 'dispensable', load: async () => (await import('@varantis/post-login/merge')).SelfServiceMergePrompt },
  { purpose: 'news of accounts that were merged', when: 'login', kind: 'dispensable', load: async () => (await import('@varantis/my-account/merge')).AccountsMergeModal },
  { purpose: 'how a merge ended', when: 'login', kind: 'dispensable', load: async () => (await import('@varantis/post-login/merge')).MergeResultToast },
  { purpose: 'money on its way between states', when: 'login', kind: 'dispensable', load: async () => (await import('@varantis/my-account/transfer')).MultiStateTransferWatch },
  { purpose: 'the loyalty account, for header, betslip and casino', when: 'login', kind: 'dispensable', load: async () => (await import('./LoyaltyAccount')).LoyaltyAccount },
  { purpose: 'the way back into a closed account', when: 'login', load: async () => (await import('@varantis/my-account/closure')).ReactivateAccountGate },
  { purpose: 'word on a welcome offer whose claim was open when the app was closed', when: 'login', kind: 'dispensable', load: async () => (await import('@varantis/registration/signUp')).OpenClaims },
  { purpose: 'how long the session has lasted, every half hour', when: 'login', load: async () => (await import('@varantis/responsible-gaming/footers/session')).SessionToast },
  { purpose: 'new terms and details to confirm', when: 'login', load: async () => (await import('@varantis/post-login/afterLogin')).AfterLoginSheets },
];
