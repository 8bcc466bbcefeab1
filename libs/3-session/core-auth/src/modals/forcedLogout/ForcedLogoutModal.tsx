import { useValue } from '@varantis/state';
import { pamDiffusionState } from '../../push/pamDiffusionState';
import { useIsCurrentAuthModal } from '../currentAuthModal';
import { ForcedLogoutNotice } from './ForcedLogoutNotice';
import { PlayerCover } from './PlayerCover';

/** Tells why a session ended that the player did not end. */
export function ForcedLogoutModal() {
  const isCurrent = useIsCurrentAuthModal('forced-logout');
  const reason = useValue(pamDiffusionState.logoutReason);
  return <PlayerCover active={isCurrent}>{reason ? <ForcedLogoutNotice reason={reason} /> : null}</PlayerCover>;
}
