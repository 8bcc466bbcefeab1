import { AuthModals } from '@varantis/core-auth/modals';
import type { ComponentType } from 'react';
import { ChallengeModal } from './ChallengeModal';
import { ForegroundUpdatesBootstrap } from './ForegroundUpdatesBootstrap';
import { IdleRootComponents } from './IdleRootComponents';
import { NavigationEffects } from './NavigationEffects';
import { SessionKeepalive } from './SessionKeepalive';

export interface RootComponent {
  /** What the player would miss without it. */
  purpose: string;
  /** Absent while the feature behind it is still being built. */
  Component?: ComponentType;
  /** Needed during onboarding and an outage too, where there is no navigator. */
  outsideGate?: boolean;
}

/** Everything that is mounted exactly once, beside the navigator and above every page. */
export const rootComponents: readonly RootComponent[] = [
  { purpose: 'screen views, push links, a fresh start in another state', Component: NavigationEffects },
  { purpose: 'a session that lasts while the player is active', Component: SessionKeepalive },
  { purpose: 'the reason when a session ends', Component: AuthModals },
  { purpose: 'proof that a person is at the phone', Component: ChallengeModal, outsideGate: true },
  { purpose: 'updates while the app is open', Component: ForegroundUpdatesBootstrap, outsideGate: true },
  {
    purpose: 'live chat inside the app, and two accounts of one person that become one',
    Component: IdleRootComponents,
  },
  { purpose: 'location check' },
  { purpose: 'identity status' },
  { purpose: 'accounts in another state' },
  { purpose: 'new terms and details to confirm' },
  { purpose: 'reality checks, limit notices, cool-off' },
  { purpose: 'cashier' },
  { purpose: 'betslip: no update while a bet is being made' },
  { purpose: 'casino bridge, game launcher, winnings tax' },
  { purpose: 'tier game' },
];
