import { AuthModals } from '@varantis/core-auth/modals';
import type { ComponentType } from 'react';
import { ChallengeModal } from './ChallengeModal';
import { ForegroundUpdatesBootstrap } from './ForegroundUpdatesBootstrap';
import { LatePieces } from './LatePieces';
import { NavigationPieces } from './NavigationPieces';
import { SessionPieces } from './SessionPieces';

export interface RootPiece {
  /** What the player would miss without it. */
  purpose: string;
  /** Absent while the feature behind it is still being built. */
  Piece?: ComponentType;
  /** Needed during onboarding and an outage too, where there is no navigator. */
  outsideGate?: boolean;
}

/** Everything that is mounted exactly once, beside the navigator and above every page. */
export const rootPieces: readonly RootPiece[] = [
  { purpose: 'screen views, push links, a fresh start in another state', Piece: NavigationPieces },
  { purpose: 'a session that lasts while the player is active', Piece: SessionPieces },
  { purpose: 'the reason when a session ends', Piece: AuthModals },
  { purpose: 'proof that a person is at the phone', Piece: ChallengeModal, outsideGate: true },
  { purpose: 'updates while the app is open', Piece: ForegroundUpdatesBootstrap, outsideGate: true },
  { purpose: 'live chat inside the app, and two accounts of one person that become one', Piece: LatePieces },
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
