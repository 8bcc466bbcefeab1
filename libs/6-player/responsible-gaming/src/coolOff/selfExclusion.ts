import { pamDiffusionService, pamDiffusionState } from '@varantis/core-auth';
import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';

/** Of an exclusion that the player has made in this app: they read that it holds, and then leave the page. */
export const ownExclusion$ = observable<'none' | 'shown' | 'left'>('none');
playerScope.register({ name: 'self-exclusion', reset: () => ownExclusion$.set('none') });

/** The platform ends the session too, but only after a while, in which everything would invite the player to play. */
export function endExcludedSession(): void {
  pamDiffusionState.logoutReason.set('self-excluded');
  void pamDiffusionService.handleForcedLogout();
}
