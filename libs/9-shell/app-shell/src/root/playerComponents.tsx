import { CashierDownload, isCashierWanted$ } from '@varantis/cashier/open';
import { AuthModals } from '@varantis/core-auth/modals';
import { useValue } from '@varantis/state';
import { ChallengeModal } from './ChallengeModal';
import type { RootComponent } from './mountWhenDue';
import { SessionKeepalive } from './SessionKeepalive';

/** What a player needs who is logged in: in the whole app, and on the site that holds the sign-up alone. */
// oxfmt-ignore
export const playerComponents: readonly RootComponent[] = [
  { purpose: 'a session that lasts while the player is active', when: 'page', Component: SessionKeepalive },
  { purpose: 'the reason when a session ends', when: 'page', Component: AuthModals },
  { purpose: "the wait for the cashier's code", when: 'page', Component: CashierDownload },
  { purpose: 'proof that a person is at the phone', when: 'page', outsideGate: true, Component: ChallengeModal },

  { purpose: 'short messages in passing', when: 'idle', load: async () => (await import('@varantis/ui/Toast')).ToastHost },
  { purpose: 'accounts in another state', when: 'idle', load: async () => (await import('@varantis/post-login/activation')).AccountsInOtherStates },
  { purpose: 'location check', when: 'login', kind: 'safeguard', load: async () => (await import('./LocationCheck')).loadLocationCheck() },
  { purpose: 'identity status', when: 'login', kind: 'safeguard', load: async () => (await import('./IdentityCheck')).IdentityCheck },
  { purpose: 'a break from betting', when: 'login', kind: 'safeguard', load: async () => (await import('./CoolOffBridge')).CoolOffBridge },
  { purpose: 'reality checks, limit notices', when: 'login', kind: 'safeguard', load: async () => (await import('./GamingNotices')).GamingNotices },
  { purpose: 'cashier', when: 'use', useIsNeeded: () => useValue(isCashierWanted$), load: async () => (await import('@varantis/cashier/root')).CashierRoot },
];
